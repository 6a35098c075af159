using System.Globalization;
using Game.Services.Ads;

namespace Game.Services.Analytics;

/// <summary>
/// Sends the notes to the server, every few seconds. What has not arrived is kept, also while the game is closed. They are numbered since
/// the player agreed, so that the server takes each once, even if its answer is lost.
/// </summary>
public sealed class CloudAnalyticsImplementation : ALineAnalytics
{
    const double Seconds = 10;
    const int MostKept = 1_000_000;

    readonly List<string> _waiting = [];

    /// <summary>The number of the first that waits.</summary>
    int _first;
    double _next;
    bool _isSending;

    static string FilePath => Path.Combine(Folder, "unsent.jsonl");

    /// <summary>Above the notes in the file. Those for another server are not for this one.</summary>
    string Head => string.Create(CultureInfo.InvariantCulture, $"{ConsentManager.PlayerNumber} {_first}");

    /// <summary>Never without the player's consent.</summary>
    public override AvailabilityState Availability =>
        ConsentManager.PlayerNumber == null ? AvailabilityState.Failed : AvailabilityState.Initialized;

    protected override void OnCreated()
    {
        if (Availability == AvailabilityState.Initialized) OnDisk(Read);
        else GameLog.Write("there is no server: what is played is told to nobody");
    }

    void Read()
    {
        if (File.Exists(FilePath) && File.ReadAllLines(FilePath) is [var head, .. var lines] && head.Split(' ') is [var player, var first]
            && player == ConsentManager.PlayerNumber && int.TryParse(first, CultureInfo.InvariantCulture, out _first)) _waiting.AddRange(lines);
        Directory.CreateDirectory(Folder);
        Forget(0);
    }

    protected override void Keep(IReadOnlyList<string> lines)
    {
        _waiting.AddRange(lines);
        File.AppendAllLines(FilePath, lines);
        if (_waiting.Sum(static line => line.Length + 1) > MostKept) Forget(_waiting.Count / 4);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!_isSending && _waiting.Count > 0 && Run.Clock.RealNow >= _next) Send();
    }

    void Send()
    {
        (_isSending, _next) = (true, Run.Clock.RealNow + Seconds);
        int end = _first + _waiting.Count;
        GameServer.Post($"events?player={ConsentManager.PlayerNumber}&first={_first}", string.Join('\n', _waiting), answer =>
        {
            _isSending = false;
            if (answer.IsDone) OnDisk(() => Forget(Math.Max(0, end - _first)));
        });
    }

    /// <summary>The oldest.</summary>
    void Forget(int count)
    {
        _waiting.RemoveRange(0, count);
        _first += count;
        SafeFile.Write(FilePath, stream =>
        {
            using var file = new StreamWriter(stream, leaveOpen: true);
            file.WriteLine(Head);
            foreach (string line in _waiting) file.WriteLine(line);
        });
    }
}
