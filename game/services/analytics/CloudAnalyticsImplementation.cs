using Game.Services.Ads;

namespace Game.Services.Analytics;

/// <summary>Sends the notes to the server, every few seconds. What has not arrived is kept, also while the game is closed.</summary>
public sealed class CloudAnalyticsImplementation : ALineAnalytics
{
    const double Seconds = 10;
    const int MostKept = 1_000_000;

    readonly List<string> _waiting = [];
    double _next;
    bool _isSending, _hasChanged;

    static string FilePath => Path.Combine(Device.DataFolder, "services", "unsent.jsonl");

    /// <summary>Never without the player's consent.</summary>
    public override AvailabilityState Availability =>
        ConsentManager.PlayerNumber == null ? AvailabilityState.Failed : AvailabilityState.Initialized;

    protected override void OnCreated()
    {
        if (Availability == AvailabilityState.Initialized && File.Exists(FilePath)) _waiting.AddRange(File.ReadAllLines(FilePath));
    }

    protected override void Write(string line)
    {
        if (Availability != AvailabilityState.Initialized) return;
        _waiting.Add(line);
        _hasChanged = true;
    }

    protected override void OnLateFrame()
    {
        if (_hasChanged) Keep();
        if (!_isSending && _waiting.Count > 0 && Run.Clock.RealNow >= _next) Send();
    }

    void Send()
    {
        (_isSending, _next) = (true, Run.Clock.RealNow + Seconds);
        int count = _waiting.Count;
        GameServer.Post($"events?player={ConsentManager.PlayerNumber}", string.Join('\n', _waiting), answer =>
        {
            _isSending = false;
            if (!answer.IsDone) return;
            _waiting.RemoveRange(0, Math.Min(count, _waiting.Count));
            Keep();
        });
    }

    /// <summary>The newest, if there are too many.</summary>
    void Keep()
    {
        _hasChanged = false;
        int size = _waiting.Sum(static line => line.Length + 1);
        while (size > MostKept && !_isSending)
        {
            size -= _waiting[0].Length + 1;
            _waiting.RemoveAt(0);
        }
        try
        {
            File.WriteAllLines(FilePath, _waiting);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"notes for the server cannot be kept: {e.Message}");
        }
    }
}
