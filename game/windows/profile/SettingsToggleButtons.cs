namespace Game;

/// <summary>A switch for one of the player's settings, which counts at once and is kept.</summary>
public abstract class ASettingsToggleButton : ToggleObserverButton
{
    readonly OPBool _setting;

    protected ASettingsToggleButton() => _setting = new(() => SavedValue, value =>
    {
        SavedValue = value;
        Settings.Apply();
    });

    protected static AppDataSO Settings => SaveData.AppData;

    protected abstract bool SavedValue { get; set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        Observe(_setting);
        SaveData.DoWhenLoaded(() => ToggleableBehaviour.State = SavedValue);
    }
}

public sealed class MusicToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.MusicEnabled; set => Settings.MusicEnabled = value; }
}

public sealed class SoundToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.SoundsEnabled; set => Settings.SoundsEnabled = value; }
}

public sealed class VibrationsToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Vibrations.VibrationsEnabled; set => Vibrations.VibrationsEnabled = value; }
}

public sealed class LowFPSToggleButton : ASettingsToggleButton
{
    protected override bool SavedValue { get => Settings.LowFPSModeEnabled; set => Settings.LowFPSModeEnabled = value; }
}
