using System.Globalization;

namespace Game;

public enum FeatureAlertState
{
    Locked,

    /// <summary>For hints that know times without anything to see.</summary>
    Inactive,

    /// <summary>Nothing has happened since the player last looked.</summary>
    ActiveSeen,
    ActiveUnseen,

    /// <summary>The feature is open, and was never visited.</summary>
    New,
}

/// <summary>What a feature's button can carry to be noticed.</summary>
public sealed record AlertBadges(
    SceneObject NewHint, SceneObject NumberHint, Label NumberText, SceneObject? RecommendedHighlight = null)
{
    /// <summary>What is new needs no number.</summary>
    public void Show(bool isNew, int number, bool isRecommended = false)
    {
        SetHintActive(NewHint, isNew);
        SetHintActive(NumberHint, !isNew && number > 0);
        NumberText.Text = number.ToString(CultureInfo.InvariantCulture);
        SetHintActive(RecommendedHighlight, isRecommended);
    }

    /// <summary>Some give way to more important ones.</summary>
    public static void SetHintActive(SceneObject? badge, bool active)
    {
        if (badge == null) return;
        if (badge.Get<MutuallyExclusiveSceneObject>() is { } exclusive) exclusive.TrySetActive(active);
        else badge.Active = active;
    }
}

/// <summary>
/// Watches over the badges of one feature: whether the player knows it, and how much waits for him there. It belongs to the nearest
/// <see cref="AlertHintGroup"/> above it, which decides what is shown.
/// </summary>
public abstract class AAlertHint : AViewBehaviour
{
    AlertHintGroup? _group;

    /// <summary>The feature's id, under which its visits are saved.</summary>
    public required string UniqueID { get; init; }
    public required IUnlockProvider UnlockLevelProvider { get; init; }
    public required AlertBadges Badges { get; init; }

    /// <summary>The number may have changed.</summary>
    public Signal RefreshSignal { get; } = new();

    public bool IsUnlocked => UnlockLevelProvider.IsReadyToUnlock();
    public DateTime LastVisitTime => Data.LastVisitTime ?? DateTime.MinValue;

    /// <summary>The level at which the feature opens.</summary>
    public int SortingPriority => GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(UniqueID);

    /// <summary>When the player was there, and when there was something new for him.</summary>
    public FeatureAlertData Data => SaveData.AppData.GetFeatureVisitData(UniqueID);

    /// <summary>How many things wait for the player there.</summary>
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

    /// <summary>Remembers when something came that the player may want to see.</summary>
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

    /// <summary>The player has seen its badges.</summary>
    public void OnRolloutOpened()
    {
        Data.LastAlertSeenTime = Run.Clock.UtcNow;
        SaveData.AppData.SetDirty(DirtyFlag.OnEndOfFrame);
    }
}
