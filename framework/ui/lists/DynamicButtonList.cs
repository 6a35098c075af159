namespace Framework;

/// <summary>Hears the clicks on all of its entries.</summary>
public sealed class DynamicButtonList<T>(Template<T> template, SceneObject parent) : DynamicSceneObjectList<T>(template, parent)
    where T : Component, IClickableComponent
{
    Signal<int>? _clickedIndex;
    Signal<int, float>? _heldIndex;

    public Signal<T> OnButtonClicked { get; } = new();
    public Signal<int> OnButtonClickedIndex => _clickedIndex ??= new();

    /// <summary>With the seconds since the press, in every frame.</summary>
    public Signal<T, float> OnButtonHold { get; } = new();

    /// <inheritdoc cref="OnButtonHold"/>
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

    /// <summary>An entry may have been registered that is not from this list. Whoever asks for indices is told so.</summary>
    int IndexOf(T entry, string error) => Controllers.IndexOf(entry) is >= 0 and var index ? index : throw new InvalidOperationException(error);
}
