namespace Engine;

/// <summary>A list of songs that starts over, fading from one to the next.</summary>
public static class Music
{
    sealed class State
    {
        public SoundClip[] Songs = [];
        public float Volume = 1, FadeSeconds = 0.5f;
        public bool Muted;
    }

    static readonly PerRun<State> Here = new(() => new());

    public static float Volume
    {
        get => Here.Value.Volume;
        set => Here.Value.Volume = value;
    }

    public static float FadeSeconds
    {
        get => Here.Value.FadeSeconds;
        set => Here.Value.FadeSeconds = value;
    }

    public static bool Muted
    {
        get => Here.Value.Muted;
        set => Here.Value.Muted = value;
    }

    /// <summary>The one that plays or fades in.</summary>
    public static SoundClip? Song => Here.Value.Songs.FirstOrDefault();

    /// <summary>Fades to the first of these songs; without any the music ends. A song that is on the new list too plays on.</summary>
    public static void Play(IEnumerable<SoundClip> songs) => Here.Value.Songs = [.. songs];
}
