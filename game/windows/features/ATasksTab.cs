namespace Game;

/// <summary>A tab with a list of tasks. Only the active tab has entries in its list.</summary>
public abstract class ATasksTab : Component
{
    static readonly PerRun<ATasksTab?> Active = new();
    static readonly PerRun<Signal<ATasksTab?>> ActiveChanged = new(() => new());

    public static Signal<ATasksTab?> SignalActiveTabChanged => ActiveChanged.Value;

    /// <summary>
    /// The active tab, or null while no window with tabs is open. Activating another tab removes the entries of the previous one.
    /// </summary>
    public static ATasksTab? ActiveTab
    {
        get => Active.Value.OrNull();
        set
        {
            var before = ActiveTab;
            if (value == before) return;
            Active.Value = value;
            before?.Show(false);
            value?.Show(true);
            SignalActiveTabChanged.Dispatch(value);
        }
    }

    /// <summary>The column that contains the entries of the tasks. Several tabs can share it.</summary>
    public required SceneObject EntriesParent { get; init; }
    public required Template EntryTemplate { get; init; }

    /// <summary>Activates the tab when it is clicked. Null if there is only one tab.</summary>
    public Button? TabButton { get; init; }

    /// <summary>The part of the tab's button that is visible only while the tab is active.</summary>
    public SceneObject? TabButtonActiveStateObject { get; init; }

    public bool IsActivated => ActiveTab == this;

    protected abstract SpawnPool EntrySpawnPool { get; }

    protected override void OnCreated()
    {
        if (TabButton != null) TabButton.Clicked += Activate;
        UpdateButtonState(false);
    }

    public void Activate() => ActiveTab = this;

    public void Deactivate()
    {
        if (IsActivated) ActiveTab = null;
    }

    /// <summary>Adds entries for new tasks, and removes the entries of tasks that no longer exist.</summary>
    public abstract void UpdateEntries(bool withAnimations);

    protected abstract void DespawnAllEntries();

    /// <summary>Called when this tab becomes active. Overrides can begin to listen for changes of the tasks that the tab lists.</summary>
    protected virtual void OnActivated() { }

    protected virtual void OnDeactivated() { }

    void Show(bool activated)
    {
        UpdateButtonState(activated);
        if (activated)
        {
            UpdateEntries(withAnimations: false);
            OnActivated();
        }
        else
        {
            DespawnAllEntries();
            OnDeactivated();
        }
    }

    void UpdateButtonState(bool activated)
    {
        if (TabButtonActiveStateObject != null) TabButtonActiveStateObject.Active = activated;
    }
}
