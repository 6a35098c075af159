namespace Game;

public enum UnlockType
{
    ExclusiveToMainGameMode,

    /// <summary>The feature is available in every game mode. It is unlocked by the best unit of the main mode.</summary>
    UnlockByMainGameMode,

    /// <summary>The feature is available in every game mode. In each mode, it is unlocked by that mode's own best unit.</summary>
    EachGameModeSeparately,
}

/// <summary>
/// Hides a feature until the player has discovered the unit that unlocks it. Also receives events while its object is inactive, because it
/// has to activate the object again.
/// </summary>
public class HideUntilUnitDiscovered : Component, IUnlockProvider
{
    bool _isUnlocked;

    /// <summary>The feature's key in the table of <see cref="FeatureUnlockLevels"/>.</summary>
    public required string FeatureID { get; init; }
    public UnlockType UnlockMode { get; init; }
    public HandlerPriority Priority { get; init; } = HandlerPriority.Normal;

    /// <summary>A condition that must also be true before the feature becomes visible; null if there is none.</summary>
    public ICondition? RequiredCondition { get; init; }

    /// <summary>Hides the feature without deactivating its object. If this is null, the object is deactivated instead.</summary>
    public CanvasGroup? CanvasGroup { get; init; }

    /// <summary>
    /// A placeholder, such as a lock, that is shown in place of the feature until the player has discovered the unit that unlocks it.
    /// Hidden in game modes that never have the feature.
    /// </summary>
    public SceneObject? Placeholder { get; init; }

    /// <summary>Plays an animation when the feature is unlocked during play; null for no animation.</summary>
    public Animator? TargetAnimator { get; init; }
    public string AnimatorTriggerParameterName { get; init; } = "Show";

    /// <summary>The banner that presents the feature when it is unlocked during play; null for no banner.</summary>
    public FeatureUnlockPreset? FeatureUnlockPreset { get; init; }

    /// <summary>Dispatched when the feature is unlocked during play.</summary>
    public Signal SignalFirstUnlock { get; } = new();

    protected override void OnCreated()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(Priority), OnNewUnitDiscovered);
        Subscribe(GameMode.OnGameModeChanged, Refresh);
        Refresh();
    }

    public virtual bool IsReadyToUnlock()
    {
        if (GameMode.Current is not { } mode || !IsAvailableIn(mode) || RequiredCondition?.Evaluate() == false) return false;
        return GlobalData.Get<FeatureUnlockLevels>()?.IsFeatureUnlocked(FeatureID, BestLevel(mode)) == true;
    }

    int BestLevel(GameMode mode) =>
        (UnlockMode == UnlockType.UnlockByMainGameMode ? GameModeSaveData.Main : mode.SaveData).Economy.CurrentLastUnitLevelDiscovered;

    bool IsAvailableIn(GameMode mode) => UnlockMode != UnlockType.ExclusiveToMainGameMode || mode.IsMainGameMode;

    void Refresh()
    {
        _isUnlocked = IsReadyToUnlock();
        if (Placeholder != null)
            Placeholder.Active = !_isUnlocked && GameMode.Current is { } mode && IsAvailableIn(mode)
                && GlobalData.Get<FeatureUnlockLevels>()?.GetUnlockLevel(FeatureID) is { } level and < FeatureUnlockLevels.Never && level > BestLevel(mode);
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
        using var listeners = TempList<INotifyOnFeatureUnlock>.Rent();
        Object.GetAll(listeners);
        foreach (var listener in listeners) listener.OnFeatureUnlocked();
    }
}
