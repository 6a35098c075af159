namespace Framework;

/// <summary>A list of buttons that reports clicks on any of them.</summary>
public sealed class DynamicButtonList<T>(Template<T> template, SceneObject parent) : DynamicSceneObjectList<T>(template, parent)
    where T : Component, IClickableComponent
{
    Signal<int>? _clickedIndex;
    Signal<int, float>? _heldIndex;

    public Signal<T> OnButtonClicked { get; } = new();
    public Signal<int> OnButtonClickedIndex => _clickedIndex ??= new();

    /// <summary>Dispatched in each frame while a button is held down, with the button and the seconds since the press.</summary>
    public Signal<T, float> OnButtonHold { get; } = new();

    /// <summary>Dispatched in each frame while a button is held down, with the button's index and the seconds since the press.</summary>
    public Signal<int, float> OnButtonHoldIndex => _heldIndex ??= new();

    public override T InstantiateNewObject()
    {
        var entry = base.InstantiateNewObject();
        RegisterClickListener(entry);
        return entry;
    }

    public void RegisterClickListener(T entry)
    {
        entry.OnClicked += OnClick;
        entry.OnHold += OnHold;
    }

    public void UnregisterClickListener(T entry)
    {
        entry.OnClicked -= OnClick;
        entry.OnHold -= OnHold;
    }

    public void UnregisterAllListeners() => CallOnRest(0, UnregisterClickListener);

    public override void Dispose()
    {
        UnregisterAllListeners();
        foreach (var signal in (BaseSignal[])[OnButtonClicked, OnButtonClickedIndex, OnButtonHold, OnButtonHoldIndex])
            signal.RemoveAllListeners();
        base.Dispose();
    }

    void OnClick(object? sender, EventArgs e)
    {
        var entry = (T)sender!;
        OnButtonClicked.Dispatch(entry);
        _clickedIndex?.Dispatch(IndexOf(entry, "Clicked button not found"));
    }

    void OnHold(object? sender, float seconds)
    {
        var entry = (T)sender!;
        OnButtonHold.Dispatch(entry, seconds);
        _heldIndex?.Dispatch(IndexOf(entry, "Held button not found"), seconds);
    }

    int IndexOf(T entry, string error) => Controllers.IndexOf(entry) is >= 0 and var index ? index : throw new InvalidOperationException(error);
}
