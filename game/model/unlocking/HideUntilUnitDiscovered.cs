namespace Game;

public enum UnlockType
{
    ExclusiveToMainGameMode,

    /// <summary>In every mode, by what was found in the main one.</summary>
    UnlockByMainGameMode,

    /// <summary>In every mode, by what was found there.</summary>
    EachGameModeSeparately,
}

/// <summary>
/// Keeps a feature out of sight until the player has found the unit that opens it. It listens as long as it exists: one that has
/// switched its own object off has to come back.
/// </summary>
public sealed class HideUntilUnitDiscovered : Component, IUnlockProvider
{
    bool _isUnlocked;

    /// <summary>Its key in the table of <see cref="FeatureUnlockLevels"/>.</summary>
    public required string FeatureID { get; init; }
    public UnlockType UnlockMode { get; init; }
    public HandlerPriority Priority { get; init; } = HandlerPriority.Normal;

    /// <summary>Has to hold as well.</summary>
    public ICondition? RequiredCondition { get; init; }

    /// <summary>Hides its object without switching it off.</summary>
    public CanvasGroup? CanvasGroup { get; init; }

    /// <summary>Stands in its place until its unit is found, which it names, in the modes that will have it.</summary>
    public SceneObject? Placeholder { get; init; }

    /// <summary>Gets the trigger when the feature opens before the player's eyes.</summary>
    public Animator? TargetAnimator { get; init; }
    public string AnimatorTriggerParameterName { get; init; } = "Show";

    /// <summary>Announces it when it opens before the player's eyes.</summary>
    public FeatureUnlockPreset? FeatureUnlockPreset { get; init; }

    /// <summary>The feature has just opened.</summary>
    public Signal SignalFirstUnlock { get; } = new();

    protected override void OnCreated()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(Priority), OnNewUnitDiscovered);
        Subscribe(GameMode.OnGameModeChanged, Refresh);
        Refresh();
    }

    public bool IsReadyToUnlock()
    {
        if (GameMode.Current is not { } mode || !MayOpenIn(mode) || RequiredCondition?.Evaluate() == false) return false;
        return GlobalData.Get<FeatureUnlockLevels>()?.IsFeatureUnlocked(FeatureID, BestUnit(mode)) == true;
    }

    int BestUnit(GameMode mode) =>
        (UnlockMode == UnlockType.UnlockByMainGameMode ? GameModeSaveData.Main : mode.SaveData).Economy.CurrentLastUnitLevelDiscovered;

    bool MayOpenIn(GameMode mode) => UnlockMode != UnlockType.ExclusiveToMainGameMode || mode.IsMainGameMode;

    void Refresh()
    {
        _isUnlocked = IsReadyToUnlock();
        if (Placeholder != null)
            Placeholder.Active = GameMode.Current is { } mode && MayOpenIn(mode)
                && GlobalData.Get<FeatureUnlockLevels>()?.GetUnlockLevel(FeatureID) is { } level and < FeatureUnlockLevels.Never && level > BestUnit(mode);
        Object.SetVisible(_isUnlocked, CanvasGroup);
    }

    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e)
    {
        bool wasUnlocked = _isUnlocked;
        Refresh();
        if (wasUnlocked || !_isUnlocked) return;
        if (TargetAnimator != null) TargetAnimator.Trigger(AnimatorTriggerParameterName);
        if (FeatureUnlockPreset is { IsValid: true } preset) preset.Animate();
        SignalFirstUnlock.Dispatch();
        using var followers = TempList<INotifyOnFeatureUnlock>.Rent();
        Object.GetAll(followers);
        foreach (var follower in followers) follower.OnFeatureUnlocked();
    }
}
