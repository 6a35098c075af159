using Raylib_cs;

namespace Engine;

/// <summary>Plays a sound or song again and again, and decodes it while it plays.</summary>
/// <param name="content">The content of the sound file. Raylib reads from it until the song is unloaded.</param>
/// <param name="playing">All <see cref="StreamedVoice"/> objects that are playing. Another thread decodes their sounds, so this list has to
/// be locked.</param>
sealed class StreamedVoice(Raylib_cs.Music song, byte[] content, List<StreamedVoice> playing) : Voice(song.Stream)
{
    public void Feed() => Raylib.UpdateMusicStream(song);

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
