using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game;

/// <summary>A place that the notes go to.</summary>
public abstract class AAnalyticsImplementation : Component, IAnalytics
{
    /// <summary>It can be used, or never will be.</summary>
    public event Action? OnAvailabilityStateChange;

    public virtual AvailabilityState Availability => AvailabilityState.Initialized;

    protected void TellAvailability() => OnAvailabilityStateChange?.Invoke();

    public abstract void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters);
    public abstract void SetUserProperty(string propertyName, string value);
    public abstract void SetCurrentScreen(string screenName, string screenClass);
}

/// <summary>For a player who wants nothing noted.</summary>
public sealed class MockAnalyticsImplementation : AAnalyticsImplementation
{
    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters) { }
    public override void SetUserProperty(string propertyName, string value) { }
    public override void SetCurrentScreen(string screenName, string screenClass) { }
}

/// <summary>Hands everything on to several.</summary>
public sealed class MultiAnalyticsManager : AAnalyticsImplementation
{
    public required IReadOnlyList<AAnalyticsImplementation> Implementations { get; init; }

    /// <summary>One that can be used is enough.</summary>
    public override AvailabilityState Availability =>
        Implementations.Any(static part => part.Availability == AvailabilityState.Initialized) ? AvailabilityState.Initialized
        : Implementations.Any(static part => part.Availability == AvailabilityState.Uninitialized) ? AvailabilityState.Uninitialized
        : AvailabilityState.Failed;

    protected override void OnCreated()
    {
        foreach (var part in Implementations) part.OnAvailabilityStateChange += TellAvailability;
    }

    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters)
    {
        foreach (var part in Implementations) part.LogEvent(eventName, parameters);
    }

    public override void SetUserProperty(string propertyName, string value)
    {
        foreach (var part in Implementations) part.SetUserProperty(propertyName, value);
    }

    public override void SetCurrentScreen(string screenName, string screenClass)
    {
        foreach (var part in Implementations) part.SetCurrentScreen(screenName, screenClass);
    }
}

/// <summary>Makes a line of JSON of each note.</summary>
public abstract class ALineAnalytics : AAnalyticsImplementation
{
    protected const byte LineEnd = (byte)'\n';

    /// <summary>The lines of this frame.</summary>
    readonly ArrayBufferWriter<byte> _lines = new();
    readonly Utf8JsonWriter _line;

    /// <summary>When the first of them was made.</summary>
    string _at = "";

    protected ALineAnalytics() => _line = new(_lines, new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // people read it
        SkipValidation = true,
    });

    protected static string Folder => Path.Combine(StandardPaths.SaveDataDirectory, "services");

    /// <summary>Takes the lines of a frame, with their ends.</summary>
    protected abstract void Keep(ReadOnlySpan<byte> lines);

    protected override void OnLateFrame() => Flush();
    protected override void OnQuit() => Flush();

    void Flush()
    {
        if (_lines.WrittenCount == 0) return;
        OnDisk(() => Keep(_lines.WrittenSpan));
        _lines.ResetWrittenCount();
    }

    /// <summary>A full disk costs the notes, and the game no more than a line in its log.</summary>
    protected void OnDisk(Action write)
    {
        try
        {
            write();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"what is played is not noted any more: {e.Message}");
            Enabled = false;
        }
    }

    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters)
    {
        if (!Begin("event", eventName)) return;
        foreach (var parameter in parameters)
            switch (parameter?.Value)
            {
                case null: break;
                case string text: _line.WriteString(parameter.ParameterName, text); break;
                case double number when number == (long)number: _line.WriteNumber(parameter.ParameterName, (long)number); break; // in half the time
                case double number: _line.WriteNumber(parameter.ParameterName, number); break;
                case var whole: _line.WriteNumber(parameter.ParameterName, Convert.ToInt64(whole, CultureInfo.InvariantCulture)); break;
            }
        End();
    }

    public override void SetUserProperty(string propertyName, string value)
    {
        if (!Begin("property", propertyName)) return;
        _line.WriteString("value", value);
        End();
    }

    public override void SetCurrentScreen(string screenName, string screenClass) =>
        LogEvent("screenView", new("name", screenName), new("class", screenClass));

    bool Begin(string kind, string name)
    {
        if (!Enabled) return false;
        if (_lines.WrittenCount == 0) _at = Run.Clock.UtcNow.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture);
        _line.Reset();
        _line.WriteStartObject();
        _line.WriteString("at", _at);
        _line.WriteString(kind, name);
        return true;
    }

    void End()
    {
        _line.WriteEndObject();
        _line.Flush();
        _lines.Write([LineEnd]);
    }
}

/// <summary>A file for each day, which the player can read. It stays on his computer.</summary>
public sealed class FileAnalyticsImplementation : ALineAnalytics
{
    const int KeptDays = 30;

    protected override void Keep(ReadOnlySpan<byte> lines)
    {
        string folder = Path.Combine(Folder, "activity");
        string today = Path.Combine(folder, $"{Run.Clock.UtcNow:yyyy-MM-dd}.jsonl");
        if (!File.Exists(today))
        {
            var days = Directory.CreateDirectory(folder).GetFiles("*.jsonl").Select(static file => file.FullName).OrderDescending(StringComparer.Ordinal);
            foreach (string old in days.Skip(KeptDays - 1)) File.Delete(old);
        }
        File.AppendAllBytes(today, lines);
    }
}
