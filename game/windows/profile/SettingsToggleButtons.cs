namespace Game;

/// <summary>A switch for one of the player's settings, which counts at once and is kept.</summary>
public abstract class ASettingsToggleButton : ToggleObserverButton
{
    protected ASettingsToggleButton() => ValueHolder = new(() => SavedValue, value =>
    {
        SavedValue = value;
        Settings.Apply();
    });

    /// <summary>The setting itself. Whoever changes it turns the switch.</summary>
    public OPBool ValueHolder { get; }

    protected static AppDataSO Settings => SaveData.AppData;

    protected abstract bool SavedValue { get; set; }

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
