using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Services.Analytics;

/// <summary>Where the notes go.</summary>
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
    public required IReadOnlyList<AAnalyticsImplementation> Implementations { private get; init; }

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

/// <summary>Writes a line of JSON for each note.</summary>
public abstract class ALineAnalytics : AAnalyticsImplementation
{
    protected abstract void Write(string line);

    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters)
    {
        var line = Begin("event", eventName);
        foreach (var parameter in parameters)
            if (parameter != null) line[parameter.ParameterName] = JsonSerializer.SerializeToNode(parameter.Value, parameter.Value.GetType());
        Write(line.ToJsonString());
    }

    public override void SetUserProperty(string propertyName, string value)
    {
        var line = Begin("property", propertyName);
        line["value"] = value;
        Write(line.ToJsonString());
    }

    public override void SetCurrentScreen(string screenName, string screenClass) =>
        LogEvent("screenView", new("name", screenName), new("class", screenClass));

    static JsonObject Begin(string kind, string name) => new() { ["at"] = Run.Clock.UtcNow.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture), [kind] = name };
}

/// <summary>A file for each day, which the player can read. It stays on his computer.</summary>
public sealed class FileAnalyticsImplementation : ALineAnalytics
{
    const int KeptDays = 30;

    readonly List<string> _lines = [];

    protected override void Write(string line) => _lines.Add(line);

    protected override void OnLateFrame() => Flush();
    protected override void OnQuit() => Flush();

    void Flush()
    {
        if (_lines.Count == 0) return;
        string folder = Path.Combine(Device.DataFolder, "services", "activity");
        string today = Path.Combine(folder, $"{Run.Clock.UtcNow:yyyy-MM-dd}.jsonl");
        try
        {
            Directory.CreateDirectory(folder);
            if (!File.Exists(today))
                foreach (string old in Directory.GetFiles(folder, "*.jsonl").OrderDescending(StringComparer.Ordinal).Skip(KeptDays - 1)) File.Delete(old);
            File.AppendAllLines(today, _lines);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"the record of what is played cannot be written: {e.Message}");
            Enabled = false;
        }
        _lines.Clear();
    }
}
