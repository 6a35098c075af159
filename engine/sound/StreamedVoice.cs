using Raylib_cs;

namespace Engine;

/// <summary>Decodes its file while it plays, and begins anew at the end of it.</summary>
/// <param name="content">Of the file: the library reads it until the end.</param>
/// <param name="fed">All that need decoding, which a thread of its own does.</param>
sealed class StreamedVoice(Raylib_cs.Music song, byte[] content, List<StreamedVoice> fed) : Voice(song.Stream)
{
    public void Feed() => Raylib.UpdateMusicStream(song);

    public override void Stop()
    {
        lock (fed)
        {
            fed.Remove(this);
            Raylib.UnloadMusicStream(song);
            GC.KeepAlive(content);
        }
    }
}
