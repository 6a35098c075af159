namespace Game;

/// <summary>
/// The animation of a merge: two units fuse, the new one appears, and the gained experience is displayed. Its clip has to call
/// <see cref="ShowNewUnitSprite"/>, <see cref="ShowNewUnitInstance"/> and <see cref="Finish"/>, in this order.
/// </summary>
public sealed class SlotUnitMergeAnim : Component, IPooled
{
    /// <summary>
    /// The displayed experience is this many times the result of <see cref="Economy.GetUnitMergeXP"/> for the level of the new unit.
    /// </summary>
    const int DisplayedXPFactor = 10;

    /// <summary>
    /// How far the displayed experience rises, in screen units. Further up, it would cover the level sign of the unit in the row above.
    /// </summary>
    const float XPRise = 22;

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
        parentSlot.SignalOnSlotContentChanged.AddListener(ShowNewUnitEarly);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.MergeEffect);
    }

    void OnSlotDragStart(SlotController slot, PointerEvent e)
    {
        if (slot == _parentSlot) ShowNewUnitEarly();
    }

    /// <summary>
    /// Shows the new unit before the merge animation has ended, because the player presses it or the content of its slot has changed.
    /// </summary>
    void ShowNewUnitEarly()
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

    /// <summary>Shows a text above the slot with the experience points for the merge.</summary>
    public void ShowXP()
    {
        if (GameMode.Current is not { } mode) return;
        var amount = new CurrencyAmount(CurrencyID.XP, mode.Economy.GetUnitMergeXP(_newUnitSkin.Number) * DisplayedXPFactor);
        CurrencyAddDisplay.Spawn(amount, _parentSlot.Object, new(0, 50, 0), XPRise);
    }

    /// <summary>Shows the new unit, which was hidden during the merge animation.</summary>
    public void ShowNewUnitInstance()
    {
        RemoveListeners();
        if (_newUnit.OrNull() is { IsSpawned: true } unit) unit.Object.Active = true;
    }

    public void Finish() => Pools.MergeAnims.Despawn(Object);

    void RemoveListeners()
    {
        SlotDragEvents.OnPreDragStart.RemoveListener(OnSlotDragStart);
        _parentSlot.SignalOnSlotContentChanged.RemoveListener(ShowNewUnitEarly);
    }

    void ForgetNewUnit()
    {
        _newUnit.OrNull()?.SignalOnDespawned.RemoveListener(ForgetNewUnit);
        _newUnit = null;
    }

    public void OnDespawned()
    {
        ForgetNewUnit();
        RemoveListeners();
        Unit2.Object.Active = true;
    }
}
