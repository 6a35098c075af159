using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The machine's sound device, if it has one. Only a thread of its own opens it, decodes songs, and closes it.</summary>
sealed unsafe partial class Speaker : IDisposable
{
    /// <summary>A fifth of a second is decoded ahead, and topped up more often than that.</summary>
    const int FramesAhead = 8192, FeedMilliseconds = 50;

    const int LongestFarewellMilliseconds = 300;

    /// <summary>A headset may be switched on later. Each try that fails costs the library some memory for good, so they become rarer.</summary>
    const int MillisecondsToSecondTry = 5000, MaxMillisecondsBetweenTries = 300_000;

    enum State { Closed, Opening, Open, Ended }

    readonly Thread _thread;
    readonly Dictionary<SoundFile, Sample> _samples = [];
    readonly List<StreamedVoice> _streams = [];
    readonly AutoResetEvent _stateChanged = new(false);

    /// <summary>Only the game's thread changes this, except from <see cref="State.Opening"/> to <see cref="State.Open"/>.</summary>
    volatile State _state = State.Opening;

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
        while (_state != State.Ended)
        {
            if (_state == State.Closed)
            {
                _stateChanged.WaitOne();
                continue;
            }
            Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady())
            {
                FeedWhileOpen();
                Raylib.CloseAudioDevice();
            }
            else
            {
                _stateChanged.WaitOne(wait);
                wait = Math.Min(2 * wait, MaxMillisecondsBetweenTries);
            }
        }
    }

    void FeedWhileOpen()
    {
        Raylib.SetAudioStreamBufferSizeDefault(FramesAhead);
        Interlocked.CompareExchange(ref _state, State.Open, State.Opening); // unless the game was paused or has ended meanwhile
        while (_state == State.Open)
        {
            _stateChanged.WaitOne(FeedMilliseconds);
            lock (_streams)
                foreach (var stream in _streams) stream.Feed();
        }
    }

    /// <summary>Opens the device again after <see cref="Close"/>. It may be another one.</summary>
    public void Open()
    {
        if (_state == State.Closed) Change(State.Opening);
    }

    /// <summary>Closes the device, which would keep the processor awake. All voices must have been stopped, and are of no use afterwards.</summary>
    public void Close()
    {
        if (_state == State.Open)
            foreach (var sample in _samples.Values) sample.UnloadVoices();
        Change(State.Closed);
    }

    void Change(State state)
    {
        _state = state;
        _stateChanged.Set();
    }

    /// <summary>Decodes a short sound on a worker.</summary>
    public Task Load(SoundFile file) => SampleOf(file).Decoding;

    /// <summary>Plays a short sound once. Null while it cannot be heard yet: the caller may ask again.</summary>
    public Voice? Play(SoundFile file, float pitch)
    {
        if (_state != State.Open) return null;
        var voice = SampleOf(file).FreeVoice();
        voice?.Begin(pitch);
        return voice;
    }

    /// <summary>Plays a sound or song over and over. Null while it cannot be heard yet: the caller may ask again.</summary>
    /// <param name="start">The position in the file at which it begins, in seconds. A negative one counts from the end.</param>
    public Voice? Repeat(SoundFile file, double start, float pitch = 1)
    {
        if (_state != State.Open) return null;
        byte[] content = file.ReadAll();
        var song = Raylib.LoadMusicStreamFromMemory(SoundFile.Ending, content);
        Raylib.SeekMusicStream(song, (float)((start + file.Seconds) % file.Seconds));
        var voice = new StreamedVoice(song, content, _streams);
        lock (_streams) _streams.Add(voice);
        voice.Begin(pitch);
        return voice;
    }

    Sample SampleOf(SoundFile file)
    {
        if (!_samples.TryGetValue(file, out var sample)) _samples.Add(file, sample = new Sample(file));
        return sample;
    }

    /// <summary>A driver that hangs does not keep the player waiting.</summary>
    public void Dispose()
    {
        Change(State.Ended);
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
