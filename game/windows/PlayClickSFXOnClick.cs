namespace Game;

/// <summary>Lets every button be heard and felt.</summary>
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
