namespace Game;

public enum TimeSpanDisplayFormat
{
    /// <summary>Only the largest unit of time, such as "1m" for 65 seconds.</summary>
    HighestOne,

    /// <summary>The two largest units of time, such as "1m05s" for 65 seconds.</summary>
    HighestTwo,

    /// <summary>The format of a digital clock, such as "01:05" for 65 seconds.</summary>
    Digital,
}

public sealed class TimeSpanDisplay : Component
{
    public required Label Text { get; init; }
    public TimeSpanDisplayFormat DisplayFormat { get; init; }
    public string Prefix { get; init; } = "";
    public string Suffix { get; init; } = "";

    /// <summary>The text between two units of time. Null for a colon in the digital format, and for no text in the other formats.</summary>
    public string? Divider { get; init; }

    public TimeSpan CurrentTimeSpan
    {
        get;
        set
        {
            field = value;
            Text.Text = Prefix + Format(value) + Suffix;
        }
    }

    string Format(TimeSpan time) => DisplayFormat switch
    {
        TimeSpanDisplayFormat.HighestOne => DateTimeHelper.TimeSpanToStringHighestOne(time),
        TimeSpanDisplayFormat.HighestTwo => DateTimeHelper.TimeSpanToStringHighest2(time, Divider),
        TimeSpanDisplayFormat.Digital => DateTimeHelper.TimeSpanToIntervalDigital(time, Divider ?? ":"),
    };
}
