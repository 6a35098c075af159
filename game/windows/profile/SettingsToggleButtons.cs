namespace Game;

/// <summary>A switch for one of the player's settings. A change takes effect immediately and is saved.</summary>
public abstract class ASettingsToggleButton : ToggleObserverButton
{
    protected ASettingsToggleButton() => ValueHolder = new(() => SavedValue, value =>
    {
        SavedValue = value;
        ApplyValue(value);
    });

    /// <summary>
    /// The value of the setting that this button switches on and off. Each change is saved, and the button shows the new value.
    /// </summary>
    public OPBool ValueHolder { get; }

    protected static AppDataSO Settings => SaveData.AppData;

    protected abstract bool SavedValue { get; set; }

    /// <summary>Makes the game use the new value of this setting.</summary>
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

    /// <summary>Does nothing, because <see cref="Vibrations"/> checks the setting before each vibration.</summary>
    protected override void ApplyValue(bool value) { }
}

public sealed class LowFPSToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.LowFPSModeEnabled; set => Settings.LowFPSModeEnabled = value; }

    protected override void ApplyValue(bool value) => Settings.ApplyFrameRate();
}
