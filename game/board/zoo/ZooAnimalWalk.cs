using System.Numerics;

namespace Game;

/// <summary>Lets an animal of the zoo take a short walk now and then. Its slot moves with it.</summary>
public sealed class ZooAnimalWalk : Component, IHandTargetingListener
{
    const float DistancePerStep = 50, MinIntervalSeconds = 5, MaxIntervalSeconds = 30, StepSeconds = 0.5f, PauseSeconds = 1 / 6f;

    double _nextWalkTriggerTime;
    bool _isTargetedByHand;
    Tween? _walk;
    Vector2 _target;
    ZooSlotManager? _slotManager;

    public required SlotController Slot { get; init; }

    public bool IsWalking => _walk is { IsDone: false };

    /// <summary>The position to which the animal walks, or at which it stands, relative to the parent of the slots.</summary>
    public Vector2 Target => IsWalking ? _target : Slot.Object.LocalPosition.xy;

    /// <summary>The cell of the enclosure's grid to which the animal walks, or in which it stands. Null if the slot is empty.</summary>
    public (int Column, int Row)? CurrentLocation => Slot.IsOccupied ? _slotManager.OrNull()?.GetCellByPoint(Target) : null;

    /// <summary>
    /// Whether an animated hand points at the animal's slot, for example as a hint. The animal does not walk during that time.
    /// </summary>
    public bool IsTargetedByHand
    {
        get => _isTargetedByHand;
        set
        {
            _isTargetedByHand = value;
            InterruptWalk();
        }
    }

    protected override void OnCreated()
    {
        _slotManager = GetComponentInParents<ZooSlotManager>();
        Subscribe(_slotManager.OrNull()?.SignalOnWillAddNewSlot, OnWillAddNewSlot);
        Slot.SignalOnSlotContentChanged.AddListener(InterruptWalk);
        Subscribe(SlotDragEvents.OnActualDragStart, OnDragStart);
        DelayNextWalk();
    }

    void OnWillAddNewSlot(bool isWonJustNow) => InterruptWalk();

    void OnDragStart(SlotController dragged, PointerEvent e)
    {
        if (dragged == Slot) InterruptWalk();
    }

    void DelayNextWalk() => _nextWalkTriggerTime = Run.Clock.Now + Chance.Range(MinIntervalSeconds, MaxIntervalSeconds);

    protected override void OnFrame()
    {
        if (Run.Clock.Now < _nextWalkTriggerTime) return;
        DelayNextWalk();
        if (IsWalking || IsTargetedByHand || SlotDragEvents.CurrentlyDraggedSlot == Slot) return;
        if (AGame.Service<ITutorialsManager>() is { IsTutorialActive: true } || Slot.Content.OrNull() is not ZooSlotUnitController animal) return;
        if (_slotManager != null) WalkTo(_slotManager.GetRandomizedSlotPositionInLocalSpace(near: Target), animal);
    }

    void WalkTo(Vector2 target, ZooSlotUnitController animal)
    {
        var start = Target;
        int steps = (int)MathF.Round((target - start).Length() / DistancePerStep);
        if (steps == 0) return;
        _target = target;
        animal.SetLookDirection(right: target.X >= start.X);
        animal.SetWalkingAnimState(true);
        var walk = new TweenSequence();
        for (int step = 1; step <= steps; step++)
        {
            var position = Vector2.Lerp(start, target, (float)step / steps);
            walk.Call(animal.PlayStepAnim).Append(Slot.Object.TweenLocalPosition(new(position, 0), StepSeconds)).Interval(PauseSeconds);
        }
        _walk = walk.WithTarget(this).OnComplete(() => animal.SetWalkingAnimState(false));
    }

    public void InterruptWalk()
    {
        DelayNextWalk();
        if (!IsWalking) return;
        _walk!.Kill();
        if (Slot.Content.OrNull() is ZooSlotUnitController animal) animal.SetWalkingAnimState(false);
    }
}
