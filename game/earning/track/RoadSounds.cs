namespace Game;

/// <summary>Plays the sounds of the road, but only while the main screen is open.</summary>
static class RoadSounds
{
    public static void Play(Func<SoundModel, SoundClip?> find, float pitch = 1)
    {
        if (UnitorGame.ScreenMgr?.ActiveSceneController is not MainScreenController) return;
        if (GameMode.Current is { } mode) Sound.Play(find(mode.GameModeSkin.SoundModel), pitch: pitch);
    }
}
