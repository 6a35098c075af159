namespace Game;

/// <summary>
/// Two units fuse, the new one is revealed, and experience rises. The clip calls <see cref="ShowNewUnitSprite"/>,
/// <see cref="ShowNewUnitInstance"/> and <see cref="Finish"/>, in this order.
/// </summary>
public sealed class SlotUnitMergeAnim : Component, IPooled
{
    /// <summary>The figure above a merge is this many times the experience of the new level.</summary>
    const int ShownFactor = 10;

    SlotController _parentSlot = null!;
    AUnitSkinDefinition _newUnitSkin = null!;
    SlotUnitController? _newUnit;

    public required Image Unit1 { get; init; }
    public required Image Unit2 { get; init; }

    public void Initialize(
        AUnitSkinDefinition oldUnitSkin, AUnitSkinDefinition newUnitSkin, SlotController parentSlot, SlotUnitController newUnit)
    {
        (_newUnitSkin, _parentSlot, _newUnit) = (newUnitSkin, parentSlot, newUnit);
        Unit1.Sprite = Unit2.Sprite = oldUnitSkin.GetFrontSprite();
        Object.LocalScale = new(newUnit.GetScaleOf(oldUnitSkin));
        newUnit.Object.Active = false;
        newUnit.SignalOnDespawned.AddListener(ForgetNewUnit);
        SlotDragEvents.OnPreDragStart.AddListener(OnSlotDragStart);
        parentSlot.SignalOnSlotContentChanged.AddListener(HandOver);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.MergeEffect);
    }

    void OnSlotDragStart(SlotController slot, PointerEvent e)
    {
        if (slot == _parentSlot) HandOver();
    }

    /// <summary>Who grabs the new unit at once, or puts another one in its place, goes on with the real one.</summary>
    void HandOver()
    {
        Unit2.Object.Active = false;
        ShowNewUnitInstance();
    }

    public void ShowNewUnitSprite()
    {
        Unit2.Sprite = _newUnitSkin.GetFrontSprite();
        if (_newUnit != null) Object.LocalScale = new(_newUnit.GetScale());
        ShowXP();
    }

    /// <summary>The figure that rises above the place.</summary>
    public void ShowXP()
    {
        if (GameMode.Current is not { } mode) return;
        var amount = new CurrencyAmount(CurrencyID.XP, mode.Economy.GetUnitMergeXP(_newUnitSkin.Number) * ShownFactor);
        CurrencyAddDisplay.Spawn(amount, _parentSlot.Object, new(0, 50, 0));
    }

    /// <summary>From here on the real unit stands there.</summary>
    public void ShowNewUnitInstance()
    {
        StopWatching();
        if (_newUnit.OrNull() is { IsSpawned: true } unit) unit.Object.Active = true;
    }

    public void Finish() => Pools.MergeAnims.Despawn(Object);

    void StopWatching()
    {
        SlotDragEvents.OnPreDragStart.RemoveListener(OnSlotDragStart);
        _parentSlot.SignalOnSlotContentChanged.RemoveListener(HandOver);
    }

    void ForgetNewUnit()
    {
        _newUnit.OrNull()?.SignalOnDespawned.RemoveListener(ForgetNewUnit);
        _newUnit = null;
    }

    public void OnDespawned()
    {
        ForgetNewUnit();
        StopWatching();
        Unit2.Object.Active = true;
    }
}
