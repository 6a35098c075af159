using Raylib_cs;

namespace Engine;

/// <summary>A short sound in memory, with as many voices as have ever been heard at once.</summary>
sealed class Sample(SoundFile file)
{
    readonly List<Voice> _voices = [];
    readonly Task<Wave> _decoding = Resource.Read(() => Decode(file));
    Raylib_cs.Sound _sound;

    public Task Decoding => _decoding;

    static Wave Decode(SoundFile file)
    {
        var wave = Raylib.LoadWaveFromMemory(SoundFile.Ending, file.ReadAll());
        if (wave.SampleCount == 0) GameLog.Error($"the sound {Path.GetFileName(file.FullName)} cannot be decoded");
        return wave;
    }

    /// <summary>None while it is being decoded.</summary>
    public Voice? FreeVoice()
    {
        if (!_decoding.IsCompletedSuccessfully || _decoding.Result.SampleCount == 0) return null;
        foreach (var voice in _voices)
            if (!voice.IsPlaying) return voice;
        _sound = _voices.Count == 0 ? Raylib.LoadSoundFromWave(_decoding.Result) : Raylib.LoadSoundAlias(_sound);
        var added = new Voice(_sound.Stream);
        _voices.Add(added);
        return added;
    }
}
