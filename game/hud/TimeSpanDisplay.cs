namespace Game;

public enum TimeSpanDisplayFormat
{
    /// <summary>1m.</summary>
    HighestOne,

    /// <summary>1m05s.</summary>
    HighestTwo,

    /// <summary>01:05.</summary>
    Digital,
}

/// <summary>Writes how long something takes.</summary>
public sealed class TimeSpanDisplay : Component
{
    public required Label Text { get; init; }
    public TimeSpanDisplayFormat DisplayFormat { get; init; }
    public string Prefix { get; init; } = "";
    public string Suffix { get; init; } = "";

    /// <summary>Between two units; none leaves the usual one.</summary>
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
