using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Game;

/// <summary>A destination for analytics events, such as a file or the server.</summary>
public abstract class AAnalyticsImplementation : Component, IAnalytics
{
    /// <summary>Raised when <see cref="Availability"/> has changed.</summary>
    public event Action? OnAvailabilityStateChange;

    public virtual AvailabilityState Availability => AvailabilityState.Initialized;

    protected void NotifyAvailabilityChange() => OnAvailabilityStateChange?.Invoke();

    public abstract void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters);
    public abstract void SetUserProperty(string propertyName, string value);
    public abstract void SetCurrentScreen(string screenName, string screenClass);
}

/// <summary>Records nothing, for players who have turned the recording off.</summary>
public sealed class MockAnalyticsImplementation : AAnalyticsImplementation
{
    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters) { }
    public override void SetUserProperty(string propertyName, string value) { }
    public override void SetCurrentScreen(string screenName, string screenClass) { }
}

/// <summary>Passes all analytics events on to several implementations.</summary>
public sealed class MultiAnalyticsManager : AAnalyticsImplementation
{
    public required IReadOnlyList<AAnalyticsImplementation> Implementations { get; init; }

    /// <summary>Initialized if at least one implementation is, and failed if all have failed.</summary>
    public override AvailabilityState Availability =>
        Implementations.Any(static part => part.Availability == AvailabilityState.Initialized) ? AvailabilityState.Initialized
        : Implementations.Any(static part => part.Availability == AvailabilityState.Uninitialized) ? AvailabilityState.Uninitialized
        : AvailabilityState.Failed;

    protected override void OnCreated()
    {
        foreach (var part in Implementations) part.OnAvailabilityStateChange += NotifyAvailabilityChange;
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

/// <summary>Writes each analytics event as one line of JSON.</summary>
public abstract class ALineAnalytics : AAnalyticsImplementation
{
    protected const byte LineEnd = (byte)'\n';

    /// <summary>The analytics events of the current frame, as lines of JSON.</summary>
    readonly ArrayBufferWriter<byte> _lines = new();
    readonly Utf8JsonWriter _line;

    /// <summary>The time of the first event in the current frame. All events of the frame are recorded with this time.</summary>
    string _frameTime = "";

    protected ALineAnalytics() => _line = new(_lines, new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // leaves letters such as "é" unescaped, so that players can read the text
        SkipValidation = true,
    });

    protected static string Folder => Path.Combine(StandardPaths.SaveDataDirectory, "services");

    /// <summary>Stores the analytics events of one frame. Each event is one line that ends with a line break.</summary>
    protected abstract void SaveLines(ReadOnlySpan<byte> lines);

    protected override void OnLateFrame() => Flush();
    protected override void OnQuit() => Flush();

    void Flush()
    {
        if (_lines.WrittenCount == 0) return;
        AccessDisk(() => SaveLines(_lines.WrittenSpan));
        _lines.ResetWrittenCount();
    }

    /// <summary>
    /// Runs an action that reads or writes files. If it fails, for example because the disk is full, no more analytics events are recorded,
    /// but the game continues.
    /// </summary>
    protected void AccessDisk(Action access)
    {
        try
        {
            access();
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
                // Whole numbers are written as integers, because this is twice as fast.
                case double number when number == (long)number: _line.WriteNumber(parameter.ParameterName, (long)number); break;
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
        if (_lines.WrittenCount == 0) _frameTime = Run.Clock.UtcNow.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture);
        _line.Reset();
        _line.WriteStartObject();
        _line.WriteString("at", _frameTime);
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

/// <summary>Writes the analytics events of each day to a file that the player can read. The files are never sent anywhere.</summary>
public sealed class FileAnalyticsImplementation : ALineAnalytics
{
    const int KeptDays = 30;

    protected override void SaveLines(ReadOnlySpan<byte> lines)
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
