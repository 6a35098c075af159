namespace Game;

/// <summary>A switch for one of the player's settings, which counts at once and is kept.</summary>
public abstract class ASettingsToggleButton : ToggleObserverButton
{
    protected ASettingsToggleButton() => ValueHolder = new(() => SavedValue, value =>
    {
        SavedValue = value;
        ApplyValue(value);
    });

    /// <summary>The setting itself. Whoever changes it turns the switch.</summary>
    public OPBool ValueHolder { get; }

    protected static AppDataSO Settings => SaveData.AppData;

    protected abstract bool SavedValue { get; set; }

    /// <summary>The setting counts from now on; no other one changes.</summary>
    protected abstract void ApplyValue(bool value);

    protected override void OnStarted()
    {
        base.OnStarted();
        Observe(ValueHolder);
        SaveData.DoWhenLoaded(() => ToggleableBehaviour.State = SavedValue);
    }
}

public sealed class MusicToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.MusicEnabled; set => Settings.MusicEnabled = value; }

    protected override void ApplyValue(bool value) => Music.Muted = !value;
}

public sealed class SoundToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.SoundsEnabled; set => Settings.SoundsEnabled = value; }

    protected override void ApplyValue(bool value) => Sound.Muted = !value;
}

public sealed class VibrationsToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Vibrations.VibrationsEnabled; set => Vibrations.VibrationsEnabled = value; }

    /// <summary>Whoever vibrates asks for it.</summary>
    protected override void ApplyValue(bool value) { }
}

public sealed class LowFPSToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.LowFPSModeEnabled; set => Settings.LowFPSModeEnabled = value; }

    protected override void ApplyValue(bool value) => Settings.ApplyFrameRate();
}
