namespace Game;

/// <summary>Plays a sound and vibrates at each click on any button.</summary>
public sealed class PlayClickSFXOnClick : Component
{
    protected override void OnEnabled() => Button.AnyClicked += Play;

    protected override void OnDisabled() => Button.AnyClicked -= Play;

    static void Play()
    {
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.ButtonClick);
    }
}
