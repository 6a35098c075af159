using System.Numerics;

namespace Game;

/// <summary>
/// Manages the slots of the zoo, which can be anywhere in its enclosure. New slots appear where there is room, and overlapping animals push
/// each other apart, except during a tutorial. The more slots there are, the smaller the slots and the animals are.
/// </summary>
public sealed class ZooSlotManager : SlotManager
{
    /// <summary>The time step in which overlapping slots push each other apart, in seconds.</summary>
    const float Step = 1 / 60f;

    /// <summary>How fast two slots at the same position push each other apart, in units of the 720 × 1280 layout per second.</summary>
    const float ForceStrength = 400;

    /// <summary>How much two slots may overlap before they push each other apart, as a fraction of their width.</summary>
    const float Tolerance = 0.2f;

    struct Body
    {
        public SceneObject SlotObject;
        public Vector2 Centre, Push;
        public bool CanBeRepulsed, CanRepulseOthers;
    }

    Body[] _bodies = [];
    float _secondsToSimulate;

    /// <summary>Returns the area in which the centres of all slots have to be, relative to the parent of the slots.</summary>
    public Area GetClampRect() => SlotsParent.Area;

    static bool IsTutorialActive => AGame.Service<ITutorialsManager>() is { IsTutorialActive: true };

    protected override void ResetState()
    {
        base.ResetState();
        UnitRelativeSizeHelper.Instance.GlobalMultiplier = 1;
    }

    public override void AddSlotController(bool save)
    {
        base.AddSlotController(save);
        MoveToFreeSpace(Slots[^1]);
    }

    public override float RecalculatePositions(bool animate)
    {
        UnitRelativeSizeHelper.Instance.GlobalMultiplier = ZooSlotGridCalculator.GetZooScaleAtNumSlots(Slots.Count);
        return base.RecalculatePositions(animate);
    }

    /// <summary>
    /// Returns the empty slot to be filled next, after moving it to a part of the enclosure with few animals. Null if all slots are
    /// occupied.
    /// </summary>
    public override SlotController? GetFirstUnoccupiedSlot()
    {
        var slot = base.GetFirstUnoccupiedSlot();
        if (slot != null) MoveToFreeSpace(slot);
        return slot;
    }

    void MoveToFreeSpace(SlotController slot) => slot.Object.LocalPosition = new(GetRandomizedSlotPositionInLocalSpace(), 0);

    /// <summary>Returns a random point in the enclosure with few animals around it.</summary>
    /// <param name="near">The start of a short walk that ends at the returned point. Null for a point anywhere in the enclosure.</param>
    public Vector2 GetRandomizedSlotPositionInLocalSpace(Vector2? near = null)
    {
        var search = CreateFreeSpaceSearch();
        return search.GetRandomPositionInside(search.FindFreeSpace(near));
    }

    /// <summary>
    /// Creates a search for cells of the zoo's enclosure with few animals. An animal that is walking is counted at the end of its walk, and
    /// any other animal at its current position.
    /// </summary>
    public FreeSpaceSearch CreateFreeSpaceSearch()
    {
        var search = new FreeSpaceSearch(GetClampRect());
        foreach (var slot in Slots)
            if (slot.IsOccupied) search.Add(slot.Get<ZooAnimalWalk>()!.Target);
        return search;
    }

    /// <summary>Returns the cell of the enclosure's grid that contains a point.</summary>
    public (int Column, int Row) GetCellByPoint(Vector2 point) => new FreeSpaceSearch(GetClampRect()).GetCellByPoint(point);

    /// <param name="position">The position in screen coordinates.</param>
    public Vector2 ClampDragPosition(Vector2 position) => SlotsParent.GetScreenRect().Clamp(position);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsInitialized || IsTutorialActive) return;
        for (_secondsToSimulate += Run.Clock.Delta; _secondsToSimulate >= Step; _secondsToSimulate -= Step) PushApart();
    }

    void PushApart()
    {
        if (_bodies.Length != Slots.Count) _bodies = new Body[Slots.Count];
        for (int i = 0; i < _bodies.Length; i++) _bodies[i] = Describe(Slots[i]);
        for (int i = 0; i < _bodies.Length; i++)
            for (int j = i + 1; j < _bodies.Length; j++) PushApart(ref _bodies[i], ref _bodies[j]);
        foreach (var body in _bodies)
            if (body.CanBeRepulsed) body.SlotObject.LocalPosition = new(GetClampRect().Clamp(body.Centre + body.Push), 0);
    }

    static Body Describe(SlotController slot)
    {
        bool isFree = slot.IsOccupied && !(SlotDragEvents.IsActualDragInProgress && SlotDragEvents.CurrentlyDraggedSlot == slot);
        return new()
        {
            SlotObject = slot.Object,
            Centre = slot.Object.LocalPosition.xy,
            CanBeRepulsed = isFree,
            CanRepulseOthers = isFree && slot.Get<ZooAnimalWalk>() is { IsWalking: false, IsTargetedByHand: false },
        };
    }

    static void PushApart(ref Body one, ref Body other)
    {
        if (!one.CanBeRepulsed || !other.CanBeRepulsed) return;
        var push = GetRepulsionForce(one.Centre - other.Centre, one.SlotObject.SizeDelta.X);
        if (other.CanRepulseOthers) one.Push += push;
        if (one.CanRepulseOthers) other.Push -= push;
    }

    /// <param name="apart">The vector from the centre of the other slot to the centre of the pushed slot.</param>
    /// <param name="side">The side length of both slots.</param>
    static Vector2 GetRepulsionForce(Vector2 apart, float side)
    {
        float overlap = 1 - MathF.Max(MathF.Abs(apart.X), MathF.Abs(apart.Y)) / side;
        if (overlap <= Tolerance) return Vector2.Zero;
        while (apart.LengthSquared() < 1e-6f) apart = new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        return Vector2.Normalize(apart) * (ForceStrength * Step * (overlap - Tolerance) / (1 - Tolerance));
    }

    /// <summary>
    /// Sorts the objects in the zoo's enclosure so that nearer ones are drawn above those behind them. Objects in the right order are not
    /// touched, because each change makes the engine update all objects.
    /// </summary>
    protected override void OnLateFrame()
    {
        for (int i = 1; i < SlotsParent.ChildCount; i++)
        {
            var thing = SlotsParent.Child(i);
            int index = i;
            while (index > 0 && GetGroundHeight(SlotsParent.Child(index - 1)) < GetGroundHeight(thing)) index--;
            if (index < i) thing.Index = index;
        }
    }

    /// <summary>
    /// Returns the y coordinate at which an object in the zoo is assumed to touch the ground: halfway between the object's pivot and its
    /// lower edge.
    /// </summary>
    static float GetGroundHeight(SceneObject thing) => thing.LocalPosition.Y + thing.Area.Bottom / 2;
}
