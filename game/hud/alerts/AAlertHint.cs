using System.Globalization;

namespace Game;

public enum FeatureAlertState
{
    Locked,

    /// <summary>
    /// The feature has nothing to show at the moment. Only hints that override <see cref="AAlertHint.EvaluateState"/> can have this state.
    /// </summary>
    Inactive,

    /// <summary>The player has seen all alerts of the feature.</summary>
    ActiveSeen,
    ActiveUnseen,

    /// <summary>The feature is unlocked, but the player has never visited it.</summary>
    New,
}

/// <summary>
/// The badges on the button of a feature: one for a new feature, one with a number, and a highlight for a recommended feature.
/// </summary>
public sealed record AlertBadges(
    SceneObject NewHint, SceneObject NumberHint, Label NumberText, SceneObject? RecommendedHighlight = null)
{
    /// <summary>Updates the badges. A new feature shows no number.</summary>
    public void Show(bool isNew, int number, bool isRecommended = false)
    {
        SetHintActive(NewHint, isNew);
        SetHintActive(NumberHint, !isNew && number > 0);
        NumberText.Text = number.ToString(CultureInfo.InvariantCulture);
        SetHintActive(RecommendedHighlight, isRecommended);
    }

    /// <summary>
    /// Shows or hides a badge. If it has a <see cref="MutuallyExclusiveSceneObject"/>, it stays hidden while there is a more important
    /// hint.
    /// </summary>
    public static void SetHintActive(SceneObject? badge, bool active)
    {
        if (badge == null) return;
        if (badge.Get<MutuallyExclusiveSceneObject>() is { } exclusive) exclusive.TrySetActive(active);
        else badge.Active = active;
    }
}

/// <summary>
/// Controls the badges on the button of one feature. They show whether the feature is new, and how many alerts it has. An
/// <see cref="AlertHintGroup"/> on a parent object decides which badges are shown.
/// </summary>
public abstract class AAlertHint : AViewBehaviour
{
    AlertHintGroup? _group;

    /// <summary>The id under which the player's visits to the feature are saved.</summary>
    public required string UniqueID { get; init; }
    public required IUnlockProvider UnlockLevelProvider { get; init; }
    public required AlertBadges Badges { get; init; }

    /// <summary>To be dispatched when the result of <see cref="GetNumAlerts"/> may have changed.</summary>
    public Signal RefreshSignal { get; } = new();

    public bool IsUnlocked => UnlockLevelProvider.IsReadyToUnlock();
    public DateTime LastVisitTime => Data.LastVisitTime ?? DateTime.MinValue;

    /// <summary>
    /// The unit level that unlocks the feature. If several features are new, only the feature with the lowest level is marked as new.
    /// </summary>
    public int SortingPriority => GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(UniqueID);

    /// <summary>The save data about the player's visits to the feature and about its alerts.</summary>
    public FeatureAlertData Data => SaveData.AppData.GetFeatureVisitData(UniqueID);

    /// <summary>Returns how many alerts the feature has at the moment, for example one for each completed quest.</summary>
    public abstract int GetNumAlerts();

    protected override void OnStarted()
    {
        base.OnStarted();
        _group = GetComponentInParent<AlertHintGroup>();
        _group.OrNull()?.Join(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _group.OrNull()?.Leave(this);
    }

    /// <summary>
    /// Saves how many alerts the feature has. If the number has grown, also saves the time, so that the new alerts count as unseen.
    /// </summary>
    public void UpdateState()
    {
        int number = GetNumAlerts();
        if (number == Data.LastAlertNumber) return;
        if (number > Data.LastAlertNumber) Data.LastAlertTime = Run.Clock.UtcNow;
        Data.LastAlertNumber = number;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public virtual FeatureAlertState EvaluateState()
    {
        if (!IsUnlocked) return FeatureAlertState.Locked;
        if (Data.LastVisitTime == null) return FeatureAlertState.New;
        bool isSeen = Data.LastAlertTime == null || Data.LastAlertSeenTime >= Data.LastAlertTime;
        return isSeen ? FeatureAlertState.ActiveSeen : FeatureAlertState.ActiveUnseen;
    }

    public void SetVisualState(bool isNew, bool isRecommended) =>
        Badges.Show(isNew, EvaluateState() <= FeatureAlertState.Inactive ? 0 : GetNumAlerts(), isRecommended);

    /// <summary>Marks the feature's alerts as seen. Called when the player opens the panel that contains the feature's button.</summary>
    public void OnRolloutOpened()
    {
        Data.LastAlertSeenTime = Run.Clock.UtcNow;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
