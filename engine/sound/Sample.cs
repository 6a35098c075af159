using Raylib_cs;

namespace Engine;

/// <summary>
/// A short sound in memory. It gets another <see cref="Voice"/> if it has to be played while all of its voices are playing.
/// </summary>
sealed class Sample(SoundFile file)
{
    readonly List<(Raylib_cs.Sound Sound, Voice Voice)> _voices = [];
    readonly Task<Wave> _decoding = Resource.Read(() => Decode(file));

    public Task Decoding => _decoding;

    static Wave Decode(SoundFile file)
    {
        var wave = Raylib.LoadWaveFromMemory(SoundFile.Extension, file.ReadAll());
        if (wave.SampleCount == 0) file.ReportDecodingError();
        return wave;
    }

    /// <summary>Returns a voice that is not playing, or null if the sound is not decoded yet or cannot be decoded.</summary>
    public Voice? GetFreeVoice()
    {
        if (!_decoding.IsCompletedSuccessfully || _decoding.Result.SampleCount == 0) return null;
        foreach (var (_, voice) in _voices)
            if (!voice.IsPlaying) return voice;
        var sound = _voices.Count == 0 ? Raylib.LoadSoundFromWave(_decoding.Result) : Raylib.LoadSoundAlias(_voices[0].Sound);
        var added = new Voice(sound.Stream);
        _voices.Add((sound, added));
        return added;
    }

    /// <summary>
    /// Unloads each <see cref="Voice"/> of this sound, but keeps the decoded sound data in memory. To be called before the sound device
    /// closes, because the next device may have another sample rate.
    /// </summary>
    public void UnloadVoices()
    {
        foreach (var (alias, _) in _voices.Skip(1)) Raylib.UnloadSoundAlias(alias);
        if (_voices.Count > 0) Raylib.UnloadSound(_voices[0].Sound);
        _voices.Clear();
    }
}
