using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The computer's sound device, if it has one. A separate thread opens and closes the device, and decodes the songs.</summary>
sealed unsafe partial class Speaker : IDisposable
{
    /// <summary>How far songs are decoded in advance, about a fifth of a second, and how often the next part is decoded.</summary>
    const int SamplesAhead = 8192, MillisecondsBetweenFeeds = 50;

    const int MaxMillisecondsToClose = 300;

    /// <summary>The limits of <see cref="_millisecondsToNextTry"/>.</summary>
    const int MinMillisecondsToNextTry = 5000, MaxMillisecondsToNextTry = 60_000;

    enum State { Closed, Opening, Open, Ended }

    /// <summary>
    /// Held while a speaker uses the sound device, because Raylib has only one for the whole process. Tests can create the next speaker before
    /// the last one has closed the device.
    /// </summary>
    static readonly Lock DeviceLock = new();

    readonly Thread _thread;
    readonly Dictionary<SoundFile, Sample> _samples = [];
    readonly List<StreamedVoice> _streams = [];
    readonly AutoResetEvent _stateChanged = new(false);

    /// <summary>Only the game's thread changes the state, except from <see cref="State.Opening"/> to <see cref="State.Open"/>.</summary>
    volatile State _state = State.Opening;

    /// <summary>
    /// How long to wait before the game tries to open a device again, because there was none or it has stopped playing. A headset may have
    /// been connected since then. Doubles after each failure, because each leaks some memory in Raylib, and decreases while a device plays.
    /// </summary>
    int _millisecondsToNextTry = MinMillisecondsToNextTry;

    /// <summary>Whether there is no device, or the device has not played for <see cref="_millisecondsToNextTry"/>.</summary>
    volatile bool _hasFailed;

    public Speaker()
    {
        _thread = new Thread(RunThread) { Name = "Sound", IsBackground = true };
        _thread.Start();
    }

    void RunThread()
    {
        LibraryMessages.Catch();
        SilenceAlsa();
        while (_state != State.Ended)
        {
            if (_state == State.Closed)
            {
                _stateChanged.WaitOne();
                continue;
            }
            lock (DeviceLock)
            {
                if (_state == State.Opening) UseDevice(); // unless the game was paused or ended while another speaker used the device
            }
        }
    }

    void UseDevice()
    {
        Raylib.InitAudioDevice();
        _hasFailed = !Raylib.IsAudioDeviceReady();
        if (_hasFailed)
        {
            _stateChanged.WaitOne(_millisecondsToNextTry);
        }
        else
        {
            FeedWhileOpen();
            if (_hasFailed) GameLog.Warn("the sound device has stopped playing");
            Raylib.CloseAudioDevice();
        }
        if (_hasFailed) _millisecondsToNextTry = Math.Min(2 * _millisecondsToNextTry, MaxMillisecondsToNextTry);
    }

    void FeedWhileOpen()
    {
        Raylib.SetAudioStreamBufferSizeDefault(SamplesAhead);
        Interlocked.CompareExchange(ref _state, State.Open, State.Opening); // unless the game was paused or ended while the sound device was opening
        int silentMilliseconds = 0; // counted in steps and not with a clock, which would include the time for which the computer slept
        while (_state == State.Open)
        {
            _stateChanged.WaitOne(MillisecondsBetweenFeeds);
            bool plays = false;
            lock (_streams)
            {
                if (_streams.Count == 0) continue; // only songs and loops show whether the device plays
                foreach (var stream in _streams) plays |= stream.Feed();
            }
            silentMilliseconds = plays ? 0 : silentMilliseconds + MillisecondsBetweenFeeds;
            if (plays) _millisecondsToNextTry = Math.Max(_millisecondsToNextTry - MillisecondsBetweenFeeds, MinMillisecondsToNextTry);
            _hasFailed = silentMilliseconds >= _millisecondsToNextTry;
        }
    }

    /// <summary>
    /// Whether the open device has stopped playing, for example because Windows has reset it after the computer slept. It has to be closed
    /// and opened again.
    /// </summary>
    public bool IsStuck => _state == State.Open && _hasFailed;

    /// <summary>Opens the sound device again after <see cref="Close"/>. It may be another device than before.</summary>
    public void Open()
    {
        if (_state == State.Closed) Change(State.Opening);
    }

    /// <summary>
    /// Closes the sound device, because an open one keeps the computer awake. All sounds must be stopped before, and each
    /// <see cref="Voice"/> is invalid afterwards.
    /// </summary>
    public void Close()
    {
        if (_state == State.Open)
            foreach (var sample in _samples.Values) sample.UnloadVoices();
        if (_state != State.Closed) Change(State.Closed);
    }

    void Change(State state)
    {
        _state = state;
        _stateChanged.Set();
    }

    /// <summary>Decodes a short sound on another thread.</summary>
    public Task Load(SoundFile file) => SampleOf(file).Decoding;

    /// <summary>
    /// Plays a short sound once. Returns null if the sound or the device is not ready yet: the caller may then try again. Also returns null
    /// if the sound cannot be decoded.
    /// </summary>
    public Voice? Play(SoundFile file, float pitch)
    {
        if (_state != State.Open) return null;
        var voice = SampleOf(file).GetFreeVoice();
        voice?.Begin(pitch);
        return voice;
    }

    /// <summary>
    /// Plays a sound or song again and again. Returns null if the device is not ready yet: the caller may then try again. Returns a silent
    /// voice if the file cannot be decoded.
    /// </summary>
    /// <param name="start">The position in the file at which to begin, in seconds. A negative one counts from the end.</param>
    public Voice? Repeat(SoundFile file, double start, float pitch = 1)
    {
        if (_state != State.Open) return null;
        byte[] content = file.ReadAll();
        var song = Raylib.LoadMusicStreamFromMemory(SoundFile.Extension, content);
        if (!Raylib.IsMusicValid(song)) // for example an intact file that also contains a picture
        {
            file.ReportDecodingError();
            Raylib.UnloadMusicStream(song);
            return new Voice(default);
        }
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

    /// <summary>Closes the sound device, but does not wait long: a driver that hangs must not keep the game from ending.</summary>
    public void Dispose()
    {
        Change(State.Ended);
        _thread.Join(MaxMillisecondsToClose);
    }

    /// <summary>Turns off the messages of Linux's sound library, which would fill the terminal on computers without a sound card.</summary>
    static void SilenceAlsa()
    {
        try
        {
            SetAlsaErrorHandler(&Ignore);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // The sound library ALSA is missing, so there are no messages to turn off.
        }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<sbyte*, int, sbyte*, int, sbyte*, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(sbyte* file, int line, sbyte* function, int error, sbyte* format) { }
}
