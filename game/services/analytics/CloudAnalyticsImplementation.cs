using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Game;

/// <summary>
/// Sends analytics events to the server every few seconds, and less often while the server does not accept them. Unsent events are stored
/// in a file. All events are numbered, so that the server can ignore those that it receives twice.
/// </summary>
public sealed class CloudAnalyticsImplementation : ALineAnalytics
{
    const double MinInterval = 10, MaxInterval = 3600;
    const int MaxUnsentBytes = 1_000_000;

    /// <summary>The unsent events as UTF-8 text, one per line, as they are sent to the server.</summary>
    readonly List<byte> _unsent = [];

    /// <summary>The number of the oldest unsent event. The events are counted from the player's consent.</summary>
    int _firstNumber;
    double _nextSend, _interval = MinInterval;
    bool _isSending;

    static string FilePath => Path.Combine(Folder, "unsent.jsonl");

    /// <summary>
    /// The first line of the file with the unsent events: the number by which the server identifies the player, and the number of the
    /// oldest event. If the address of the server has changed, the player has a new number, and the events in the file are discarded.
    /// </summary>
    string Header => string.Create(CultureInfo.InvariantCulture, $"{ConsentManager.PlayerNumber} {_firstNumber}");

    ReadOnlySpan<byte> UnsentBytes => CollectionsMarshal.AsSpan(_unsent);

    /// <summary>Initialized if the player has accepted the terms, otherwise failed.</summary>
    public override AvailabilityState Availability { get; } =
        ConsentManager.PlayerNumber == null ? AvailabilityState.Failed : AvailabilityState.Initialized;

    protected override void OnCreated()
    {
        if (Availability == AvailabilityState.Initialized) AccessDisk(Read);
    }

    public override void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters)
    {
        if (IsReadyFor("Event", eventName)) base.LogEvent(eventName, parameters);
    }

    public override void SetUserProperty(string propertyName, string value)
    {
        if (IsReadyFor("UserProperty", propertyName)) base.SetUserProperty(propertyName, value);
    }

    public override void SetCurrentScreen(string screenName, string screenClass)
    {
        if (IsReadyFor("ScreenName", screenName)) base.SetCurrentScreen(screenName, screenClass);
    }

    bool IsReadyFor(string kind, string name)
    {
        if (Availability == AvailabilityState.Initialized) return true;
        GameLog.Error($"[{nameof(CloudAnalyticsImplementation)}] Server not initialized! {kind} '{name}' will not be logged");
        return false;
    }

    void Read()
    {
        if (File.Exists(FilePath) && File.ReadAllLines(FilePath) is [var head, .. var lines] && head.Split(' ') is [var player, var first]
            && player == ConsentManager.PlayerNumber && int.TryParse(first, CultureInfo.InvariantCulture, out _firstNumber))
            foreach (string line in lines) _unsent.AddRange([.. Encoding.UTF8.GetBytes(line), LineEnd]);
        Directory.CreateDirectory(Folder);
        RemoveOldest(0);
    }

    protected override void SaveLines(ReadOnlySpan<byte> lines)
    {
        _unsent.AddRange(lines);
        File.AppendAllBytes(FilePath, lines);
        if (_unsent.Count > MaxUnsentBytes) RemoveOldest(UnsentBytes.Count(LineEnd) / 4);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!_isSending && _unsent.Count > 0 && Run.Clock.RealNow >= _nextSend) Send();
    }

    void Send()
    {
        _isSending = true;
        int end = _firstNumber + UnsentBytes.Count(LineEnd);
        GameServer.Post($"events?player={ConsentManager.PlayerNumber}&first={_firstNumber}", Encoding.UTF8.GetString(UnsentBytes), answer =>
        {
            _isSending = false;
            _interval = answer.IsDone ? MinInterval : Math.Min(2 * _interval, MaxInterval);
            _nextSend = Run.Clock.RealNow + _interval;
            if (answer.IsDone) AccessDisk(() => RemoveOldest(Math.Max(0, end - _firstNumber)));
        });
    }

    /// <summary>Removes the oldest unsent events, and writes the remaining ones to the file.</summary>
    void RemoveOldest(int count)
    {
        int length = 0;
        for (int i = 0; i < count; i++) length += UnsentBytes[length..].IndexOf(LineEnd) + 1;
        _unsent.RemoveRange(0, length);
        _firstNumber += count;
        SafeFile.Write(FilePath, stream =>
        {
            stream.Write(Encoding.UTF8.GetBytes($"{Header}\n"));
            stream.Write(UnsentBytes);
        });
    }
}
