using Raylib_cs;

namespace Engine;

/// <summary>Plays a sound or song again and again, and decodes it while it plays.</summary>
/// <param name="content">The content of the sound file. Raylib reads from it until the song is unloaded.</param>
/// <param name="playing">All <see cref="StreamedVoice"/> objects that are playing. Another thread decodes their sounds, so this list has to
/// be locked.</param>
sealed class StreamedVoice(Raylib_cs.Music song, byte[] content, List<StreamedVoice> playing) : Voice(song.Stream)
{
    float _secondsPlayed = Raylib.GetMusicTimePlayed(song);

    /// <summary>Decodes the next part. Returns whether the sound device has played anything since the last call.</summary>
    public bool Feed()
    {
        Raylib.UpdateMusicStream(song);
        float before = _secondsPlayed;
        _secondsPlayed = Raylib.GetMusicTimePlayed(song);
        return _secondsPlayed != before;
    }

    public override void Stop()
    {
        lock (playing)
        {
            playing.Remove(this);
            Raylib.UnloadMusicStream(song);
            GC.KeepAlive(content);
        }
    }
}
