using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Tests;

/// <summary>
/// A virtual sound card for one game, which must be started with the environment variables <see cref="Variables"/>. The sound arrives
/// through a pipe.
/// </summary>
sealed class VirtualSoundCard : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("unitor-sound").FullName;
    readonly Thread _listener;
    volatile bool _isOpen, _isHeard, _isStuck, _isEnding;

    public VirtualSoundCard()
    {
        Assert.SkipUnless(NativeLibrary.TryLoad("libasound.so.2", out _), "There is no libasound.so.2.");
        CreatePipe();
        File.WriteAllText(Settings, $$"""pcm.default { type file, file "{{Pipe}}", format raw, slave.pcm { type null } }""");
        _listener = new Thread(Listen) { IsBackground = true };
        _listener.Start();
    }

    /// <summary>Environment variables that let a program find this virtual sound card, and no real one.</summary>
    public string[] Variables => [$"ALSA_CONFIG_PATH={Settings}", "PULSE_SERVER=none"];

    /// <summary>Whether a program is using the virtual sound card at the moment.</summary>
    public bool IsOpen => _isOpen;

    /// <summary>Whether a program is playing sound on the virtual sound card. Silence does not count.</summary>
    public bool IsHeard => _isHeard;

    /// <summary>
    /// Whether the virtual sound card has stopped accepting sound. Afterwards, it can only be heard if a program opens it again.
    /// </summary>
    public bool IsStuck { set => _isStuck = value; }

    string Pipe => Path.Combine(_folder, "pipe");
    string Settings => Path.Combine(_folder, "asound.conf");

    void CreatePipe()
    {
        using var maker = Process.Start("mkfifo", [Pipe]);
        maker.WaitForExit();
    }

    void Listen()
    {
        byte[] sound = new byte[16384];
        while (!_isEnding)
        {
            using var pipe = Open(FileAccess.Read); // waits until a program opens the virtual sound card
            _isOpen = true;
            for (int count; !_isEnding && !_isStuck && (count = pipe.Read(sound)) > 0; Thread.Sleep(20))
                _isHeard = sound.AsSpan(0, count).ContainsAnyExcept((byte)0);
            _isOpen = _isHeard = false;
            if (!_isStuck) continue;
            File.Delete(Pipe);
            CreatePipe();
            while (_isStuck && !_isEnding) Thread.Sleep(20);
        }
    }

    FileStream Open(FileAccess access) => File.Open(Pipe, FileMode.Open, access, FileShare.ReadWrite);

    /// <summary>Must be called after the game has exited.</summary>
    public void Dispose()
    {
        _isEnding = true;
        using (var pipe = Open(FileAccess.ReadWrite)) // wakes the listening thread, so that it can end
        {
            pipe.WriteByte(0);
            pipe.Flush();
            _listener.Join();
        }
        Directory.Delete(_folder, recursive: true);
    }
}
