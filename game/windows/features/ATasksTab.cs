namespace Game;

/// <summary>One of the lists of tasks that share a window. Only one of them at a time has entries.</summary>
public abstract class ATasksTab : Component
{
    static readonly PerRun<ATasksTab?> Active = new();
    static readonly PerRun<Signal<ATasksTab?>> ActiveChanged = new(() => new());

    public static Signal<ATasksTab?> SignalActiveTabChanged => ActiveChanged.Value;

    /// <summary>Another one takes the place of the one before, which puts its entries away. None while the window is closed.</summary>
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

    /// <summary>The column that the entries stand in. Several tabs can share it.</summary>
    public required SceneObject EntriesParent { get; init; }
    public required Template EntryTemplate { get; init; }

    /// <summary>Brings the tab to the front. One that is alone needs none.</summary>
    public Button? TabButton { get; init; }

    /// <summary>Seen while the tab is in front.</summary>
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

    /// <summary>Brings the list in step with the tasks that there are.</summary>
    public abstract void UpdateEntries(bool withAnimations);

    protected abstract void DespawnAllEntries();

    /// <summary>The place to begin to listen for other tasks.</summary>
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
