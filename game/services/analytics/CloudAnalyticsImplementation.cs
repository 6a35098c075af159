using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Game;

/// <summary>
/// Sends the notes to the server, every few seconds, and less often while it takes none. What has not arrived is kept, also while the
/// game is closed. They are numbered since the player agreed, so that the server takes each once, even if its answer is lost.
/// </summary>
public sealed class CloudAnalyticsImplementation : ALineAnalytics
{
    const double Seconds = 10, MaxSeconds = 3600;
    const int MaxKept = 1_000_000;

    /// <summary>Lines, as they are sent.</summary>
    readonly List<byte> _waiting = [];

    /// <summary>The number of the first that waits.</summary>
    int _first;
    double _next, _pause = Seconds;
    bool _isSending;

    static string FilePath => Path.Combine(Folder, "unsent.jsonl");

    /// <summary>Above the notes in the file. Those for another server are not for this one.</summary>
    string Head => string.Create(CultureInfo.InvariantCulture, $"{ConsentManager.PlayerNumber} {_first}");

    ReadOnlySpan<byte> Text => CollectionsMarshal.AsSpan(_waiting);

    /// <summary>Never without the player's consent.</summary>
    public override AvailabilityState Availability { get; } =
        ConsentManager.PlayerNumber == null ? AvailabilityState.Failed : AvailabilityState.Initialized;

    protected override void OnCreated()
    {
        if (Availability == AvailabilityState.Initialized) OnDisk(Read);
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
            && player == ConsentManager.PlayerNumber && int.TryParse(first, CultureInfo.InvariantCulture, out _first))
            foreach (string line in lines) _waiting.AddRange([.. Encoding.UTF8.GetBytes(line), LineEnd]);
        Directory.CreateDirectory(Folder);
        Forget(0);
    }

    protected override void Keep(ReadOnlySpan<byte> lines)
    {
        _waiting.AddRange(lines);
        File.AppendAllBytes(FilePath, lines);
        if (_waiting.Count > MaxKept) Forget(Text.Count(LineEnd) / 4);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!_isSending && _waiting.Count > 0 && Run.Clock.RealNow >= _next) Send();
    }

    void Send()
    {
        _isSending = true;
        int end = _first + Text.Count(LineEnd);
        GameServer.Post($"events?player={ConsentManager.PlayerNumber}&first={_first}", Encoding.UTF8.GetString(Text), answer =>
        {
            _isSending = false;
            _pause = answer.IsDone ? Seconds : Math.Min(2 * _pause, MaxSeconds);
            _next = Run.Clock.RealNow + _pause;
            if (answer.IsDone) OnDisk(() => Forget(Math.Max(0, end - _first)));
        });
    }

    /// <summary>Drops the oldest notes.</summary>
    void Forget(int count)
    {
        int length = 0;
        for (int i = 0; i < count; i++) length += Text[length..].IndexOf(LineEnd) + 1;
        _waiting.RemoveRange(0, length);
        _first += count;
        SafeFile.Write(FilePath, stream =>
        {
            stream.Write(Encoding.UTF8.GetBytes($"{Head}\n"));
            stream.Write(Text);
        });
    }
}
