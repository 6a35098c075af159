using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The machine's way to be heard, if it has one. A thread of its own opens it, decodes songs, and closes it.</summary>
sealed unsafe partial class Speaker : IDisposable
{
    /// <summary>A fifth of a second is decoded ahead, and topped up more often than that.</summary>
    const int FramesAhead = 8192, FeedMilliseconds = 50;

    const int LongestFarewellMilliseconds = 300;

    /// <summary>A headset may be switched on later. Each try that fails costs the library some memory for good, so they become rarer.</summary>
    const int MillisecondsToSecondTry = 5000, MaxMillisecondsBetweenTries = 300_000;

    readonly Thread _thread;
    readonly Dictionary<SoundFile, Sample> _samples = [];
    readonly List<StreamedVoice> _streams = [];
    readonly ManualResetEventSlim _end = new();
    volatile bool _isOpen;

    public Speaker()
    {
        _thread = new Thread(Live) { Name = "Sound", IsBackground = true };
        _thread.Start();
    }

    void Live()
    {
        LibraryMessages.Catch();
        SilenceAlsa();
        int wait = MillisecondsToSecondTry;
        for (Raylib.InitAudioDevice(); !Raylib.IsAudioDeviceReady(); Raylib.InitAudioDevice())
        {
            if (_end.Wait(wait)) return;
            wait = Math.Min(2 * wait, MaxMillisecondsBetweenTries);
        }
        Raylib.SetAudioStreamBufferSizeDefault(FramesAhead);
        _isOpen = true;
        while (!_end.Wait(FeedMilliseconds))
        {
            lock (_streams)
                foreach (var stream in _streams) stream.Feed();
        }
        Raylib.CloseAudioDevice();
    }

    /// <summary>Decodes a short sound on a worker.</summary>
    public Task Load(SoundFile file) => SampleOf(file).Decoding;

    /// <summary>None while it cannot be heard yet: the caller may ask again.</summary>
    public Voice? Play(SoundFile file, float pitch, bool loops)
    {
        if (!_isOpen) return null;
        var voice = loops ? Stream(file) : SampleOf(file).FreeVoice();
        voice?.Begin(pitch);
        return voice;
    }

    Sample SampleOf(SoundFile file)
    {
        if (!_samples.TryGetValue(file, out var sample)) _samples.Add(file, sample = new Sample(file));
        return sample;
    }

    StreamedVoice Stream(SoundFile file)
    {
        byte[] content = file.ReadAll();
        var voice = new StreamedVoice(Raylib.LoadMusicStreamFromMemory(SoundFile.Ending, content), content, _streams);
        lock (_streams) _streams.Add(voice);
        return voice;
    }

    /// <summary>A driver that hangs does not keep the player waiting.</summary>
    public void Dispose()
    {
        _end.Set();
        _thread.Join(LongestFarewellMilliseconds);
    }

    /// <summary>Its messages would fill the terminal of every machine without a sound card.</summary>
    static void SilenceAlsa()
    {
        try
        {
            SetAlsaErrorHandler(&Ignore);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // There is nothing to silence.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<sbyte*, int, sbyte*, int, sbyte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(sbyte* file, int line, sbyte* function, int error, sbyte* format) { }
}
