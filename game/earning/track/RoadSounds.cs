namespace Game;

/// <summary>Who looks at another screen does not hear the road.</summary>
static class RoadSounds
{
    public static void Play(Func<SoundModel, SoundClip?> find, float pitch = 1)
    {
        if (UnitorGame.ScreenMgr?.ActiveSceneController is not MainScreenController) return;
        if (GameMode.Current is { } mode) Sound.Play(find(mode.GameModeSkin.SoundModel), pitch: pitch);
    }
}
