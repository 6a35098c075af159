/*
 * Plays sounds and playlists through Sound and Music, advances simulated time with Frame and then
 * checks what is playing and how loudly. A frame lasts 0.1 seconds unless a test passes another
 * length, so the expected states follow from the clip lengths and the number of frames. Heard
 * lists the playbacks in the order in which they were started. The last two tests write unusable
 * files into the test folder and expect an error report while the music moves on to the next song.
 */
namespace Tests;

/// <summary>Tests sounds and music in a game without a sound device.</summary>
public class SoundTests : GameTest
{
    static readonly SoundClip Coin = new("coin-splash"), Star = new("level-up-star");
    static readonly SoundClip Calm = new("music-calm"), Turbo = new("music-turbo"), Cave = new("music-gems");

    [Fact]
    public void A_sound_plays_as_long_as_its_file_and_can_play_several_times_at_once()
    {
        var usual = Sound.Play(Coin)!; // at the normal speed, the sound lasts 0.2 seconds
        var slow = Sound.Play(Coin, pitch: 0.5f)!;
        var late = Sound.Play(Coin, delay: 0.35f)!;
        var endless = Sound.Play(Coin, loop: true)!;
        Assert.Null(Sound.Play(null));
        // One character per playback in starting order, '#' while it is playing. A sound that
        // waits for its delay counts as playing.
        string Playing() => string.Concat(Heard.Select(playback => playback.IsPlaying ? '#' : '-'));

        Assert.Equal([usual, slow, late, endless], Heard);
        Assert.Equal("####", Playing());
        Frame(count: 3);
        // After 0.3 seconds the usual sound is over. The slow one lasts 0.2 / 0.5 = 0.4 seconds,
        // and the late one runs from 0.35 to 0.55.
        Assert.Equal("-###", Playing());
        Frame(count: 2);
        Assert.Equal("--##", Playing());
        Frame(count: 100);
        Assert.Equal("---#", Playing());
        endless.Stop();
        Assert.Equal("----", Playing());
    }

    [Fact]
    public void Equal_sounds_that_start_in_the_same_frame_are_heard_once_at_the_highest_volume()
    {
        Sound.Play(Coin, volume: 0.5f);
        Sound.Play(Coin, volume: 0.8f, pitch: 1.2f);
        Sound.Play(Coin, volume: 0.6f);
        // The first playback takes over the highest volume and the later ones become silent, even
        // the one that asked for 0.8. A different pitch does not make a sound a different one.
        Assert.Equal([0.8f, 0, 0], Heard.Select(static playback => playback.Volume));
    }

    [Fact]
    public void Sounds_with_another_clip_delay_or_frame_are_heard_separately_and_so_are_loops()
    {
        Sound.Play(Coin, loop: true);
        // A stopped sound must not swallow the equal sound that follows it in the same frame.
        Sound.Play(Coin)!.Stop();
        Sound.Play(Coin);
        Sound.Play(Coin, loop: true);
        Sound.Play(Coin, delay: 0.1f);
        Sound.Play(Star);
        Frame();
        Sound.Play(Coin);
        Assert.All(Heard, static playback => Assert.Equal(1, playback.Volume));
    }

    [Fact]
    public void A_pause_of_the_game_ends_short_sounds_but_neither_loops_nor_delayed_sounds_nor_the_music()
    {
        Playback begun = Sound.Play(Star)!;
        Playback delayed = Sound.Play(Star, delay: 1)!;
        Playback loop = Sound.Play(Coin, loop: true)!;
        Playback stopped = Sound.Play(Coin, loop: true)!;
        Music.Play([Calm]);
        stopped.Stop();
        // Only 0.2 seconds pass in this step and the next frame. The star sound lasts 1.8 seconds,
        // so it is the pause that ends it.
        Run.Step(0.1f, minimised: true);
        Frame();
        Assert.Equal((false, true, true, false), (begun.IsPlaying, delayed.IsPlaying, loop.IsPlaying, stopped.IsPlaying));
        Assert.Equal(Calm, Music.Song);
    }

    [Fact]
    public void The_songs_of_a_playlist_play_one_after_another_and_start_over_after_the_last_one()
    {
        Music.Play([Calm, Turbo]); // the songs last 100 and 75 seconds
        Assert.Equal(Calm, Music.Song);
        Frame(count: 99, seconds: 1);
        Assert.Equal(Calm, Music.Song);
        // 101 seconds have passed, so the second song has been playing for one. After 75 more, at
        // 176, both songs are over (100 + 75 = 175) and the list starts again.
        Frame(count: 2, seconds: 1);
        Assert.Equal(Turbo, Music.Song);
        Frame(count: 75, seconds: 1);
        Assert.Equal(Calm, Music.Song);
    }

    [Fact]
    public void The_music_continues_without_a_break_if_a_new_playlist_contains_the_song_that_is_playing()
    {
        Music.Play([Calm, Turbo]);
        Music.Play([Cave, Calm]);
        Assert.Equal(Calm, Music.Song);
        // Calm goes on from where it was and ends after 100 seconds. It is the last song of the
        // new list, so Cave follows.
        Frame(count: 101, seconds: 1);
        Assert.Equal(Cave, Music.Song);
        // The playing song is not in this list, so the change happens at once.
        Music.Play([Turbo]);
        Assert.Equal(Turbo, Music.Song);
        Music.Play([]);
        Assert.Null(Music.Song);
    }

    [Fact]
    public void Music_is_silent_during_a_sound_that_asks_for_silence_and_returns_afterwards()
    {
        Music.Play([Calm]);
        Music.Volume = 0.8f;
        Sound.Play(Star, music: 0, delay: 0.5f); // begins after 0.5 seconds, lasts 1.8 seconds, and silences the music for this time
        Frame(count: 4);
        // At 0.4 seconds the sound is still waiting, and a waiting sound does not silence the
        // music. The silence lasts from 0.5 to 2.3 seconds, so the checks at 0.8 and 2.8 fall
        // inside and after it.
        Assert.Equal(0.8f, Music.Loudness);
        Frame(count: 4);
        Assert.Equal(0, Music.Loudness);
        Frame(count: 20);
        Assert.Equal(0.8f, Music.Loudness);
        // Muting the sounds leaves the music as loud as before; Loudness drops to 0 only when the
        // music itself is muted.
        Sound.Muted = true;
        Assert.Equal(0.8f, Music.Loudness);
        Music.Muted = true;
        Assert.Equal(0, Music.Loudness);
    }

    [Fact]
    public void The_sound_device_is_needed_until_both_sounds_and_music_have_been_muted_for_a_minute()
    {
        // Sets both switches, lets one frame of the given length pass and returns whether the
        // device is needed then.
        bool IsNeededAfter(float seconds, bool soundsMuted, bool musicMuted)
        {
            (Sound.Muted, Music.Muted) = (soundsMuted, musicMuted);
            Frame(seconds: seconds);
            return Sound.NeedsDevice;
        }

        Assert.True(IsNeededAfter(50, soundsMuted: true, musicMuted: false));
        // Only 50 seconds count here, because the music was on during the 50 before. The second
        // with both switched on restarts the count, so the limit of 60 is first passed at 50 + 20
        // = 70.
        Assert.True(IsNeededAfter(50, soundsMuted: true, musicMuted: true));
        Assert.True(IsNeededAfter(1, soundsMuted: false, musicMuted: false));
        Assert.True(IsNeededAfter(50, soundsMuted: true, musicMuted: true));
        Assert.False(IsNeededAfter(20, soundsMuted: true, musicMuted: true));
        Assert.True(IsNeededAfter(1, soundsMuted: true, musicMuted: false));
    }

    [Fact]
    public void Sounds_that_were_started_while_no_sound_device_was_needed_do_not_begin_later()
    {
        Sound.Muted = Music.Muted = true;
        // 100 seconds of silence are more than the minute after which the device is no longer
        // needed.
        Frame(count: 2, seconds: 50);
        var old = Sound.Play(Star)!;
        Frame();
        Sound.Muted = false;
        var click = Sound.Play(Coin)!;
        Frame();
        // Just 0.2 seconds have passed since the star sound was started, less than its 1.8, so it
        // was dropped and did not run out.
        Assert.Equal((false, true), (old.IsPlaying, click.IsPlaying));
    }

    /// <summary>
    /// With null no file is written, so this case covers a missing file and the other one a file
    /// with the wrong content.
    /// </summary>
    [Theory, InlineData(null), InlineData("OggS and then nothing that makes sense")]
    public void An_unreadable_sound_file_is_reported_as_an_error_and_skipped_by_the_music(string? content)
    {
        string broken = Path.Combine(Directory.CreateDirectory(Folder).FullName, "broken");
        if (content != null) File.WriteAllText(broken + ".ogg", content);
        Assert.Null(Sound.Play(new SoundClip(broken)));
        Music.Play([new SoundClip(broken), Calm]);
        Assert.Equal(Calm, Music.Song);
        ExpectFault("broken");
    }

    /// <summary>
    /// The first case spoils a long stretch near the start, the second a single byte far inside the
    /// song. The song file must be longer than 500,000 bytes, or AsSpan throws.
    /// </summary>
    [Theory, InlineData(200, 5800), InlineData(500_000, 1)]
    public void A_damaged_song_is_reported_and_skipped_because_Raylib_could_crash(int start, int length)
    {
        string damaged = Path.Combine(Directory.CreateDirectory(Folder).FullName, "damaged");
        byte[] song = File.ReadAllBytes(PathUtility.GetAbsolutePath("sound/music-calm.ogg"));
        // Inverting all bits makes sure that each byte in the range really changes.
        foreach (ref byte value in song.AsSpan(start, length)) value ^= 0xFF;
        File.WriteAllBytes(damaged + ".ogg", song);
        Assert.Null(Sound.Play(new SoundClip(damaged), loop: true));
        Music.Play([new SoundClip(damaged), Calm]);
        Assert.Equal(Calm, Music.Song);
        ExpectFault("damaged");
    }
}
