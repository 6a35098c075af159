using System.Numerics;

namespace Game;

/// <summary>
/// The places of the zoo lie freely in its enclosure, which is their parent. They come where there is room, and push one another apart
/// when they overlap. The more there are, the smaller is everything.
/// </summary>
public sealed class ZooSlotManager : SlotManager
{
    /// <summary>Of the pushes, in seconds.</summary>
    const float Step = 1 / 60f;

    /// <summary>In units a second, where two lie exactly on one another.</summary>
    const float ForceStrength = 400;

    /// <summary>So much of a place may be overlapped.</summary>
    const float Tolerance = 0.2f;

    struct Body
    {
        public SceneObject Place;
        public Vector2 Middle, Push;
        public bool CanBeRepulsed, CanRepulseOthers;
    }

    Body[] _bodies = [];
    float _timeToPush;

    /// <summary>Where the middles of the places may be.</summary>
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

    /// <summary>It comes to where there is room.</summary>
    public override SlotController? GetFirstUnoccupiedSlot()
    {
        var slot = base.GetFirstUnoccupiedSlot();
        if (slot != null) MoveToFreeSpace(slot);
        return slot;
    }

    void MoveToFreeSpace(SlotController slot) => slot.Object.LocalPosition = new(GetRandomizedSlotPositionInLocalSpace(), 0);

    /// <summary>A point in the enclosure with few animals round it.</summary>
    /// <param name="near">It is within a short walk from there.</param>
    public Vector2 GetRandomizedSlotPositionInLocalSpace(Vector2? near = null)
    {
        var search = LookRound();
        return search.GetRandomPositionInside(search.FindFreeSpace(near));
    }

    /// <summary>Where the animals are, or are going.</summary>
    public FreeSpaceSearch LookRound()
    {
        var search = new FreeSpaceSearch(GetClampRect());
        foreach (var slot in Slots)
            if (slot.IsOccupied) search.Add(slot.Get<ZooAnimalWalk>()!.Target);
        return search;
    }

    /// <summary>How the enclosure is divided.</summary>
    public (int Column, int Row) GetCellByPoint(Vector2 point) => new FreeSpaceSearch(GetClampRect()).GetCellByPoint(point);

    /// <param name="position">On the screen.</param>
    public Vector2 ClampDragPosition(Vector2 position) => SlotsParent.GetScreenRect().Clamp(position);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsInitialized || IsTutorialActive) return;
        for (_timeToPush += Run.Clock.Delta; _timeToPush >= Step; _timeToPush -= Step) PushApart();
    }

    void PushApart()
    {
        if (_bodies.Length != Slots.Count) _bodies = new Body[Slots.Count];
        for (int i = 0; i < _bodies.Length; i++) _bodies[i] = Describe(Slots[i]);
        for (int i = 0; i < _bodies.Length; i++)
            for (int j = i + 1; j < _bodies.Length; j++) PushApart(ref _bodies[i], ref _bodies[j]);
        foreach (var body in _bodies)
            if (body.CanBeRepulsed) body.Place.LocalPosition = new(GetClampRect().Clamp(body.Middle + body.Push), 0);
    }

    static Body Describe(SlotController slot)
    {
        bool isFree = slot.IsOccupied && !(SlotDragEvents.IsActualDragInProgress && SlotDragEvents.CurrentlyDraggedSlot == slot);
        return new()
        {
            Place = slot.Object,
            Middle = slot.Object.LocalPosition.xy,
            CanBeRepulsed = isFree,
            CanRepulseOthers = isFree && slot.Get<ZooAnimalWalk>() is { IsWalking: false, IsTargetedByHand: false },
        };
    }

    static void PushApart(ref Body one, ref Body other)
    {
        if (!one.CanBeRepulsed || !other.CanBeRepulsed) return;
        var push = GetRepulsionForce(one.Middle - other.Middle, one.Place.SizeDelta.X);
        if (other.CanRepulseOthers) one.Push += push;
        if (one.CanRepulseOthers) other.Push -= push;
    }

    /// <param name="apart">From the middle of another place to that of the one that is pushed.</param>
    /// <param name="side">Of both.</param>
    static Vector2 GetRepulsionForce(Vector2 apart, float side)
    {
        float overlap = 1 - MathF.Max(MathF.Abs(apart.X), MathF.Abs(apart.Y)) / side;
        if (overlap <= Tolerance) return Vector2.Zero;
        while (apart.LengthSquared() < 1e-6f) apart = new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));
        return Vector2.Normalize(apart) * (ForceStrength * Step * (overlap - Tolerance) / (1 - Tolerance));
    }

    /// <summary>What stands nearer is drawn later. The order is touched only where it is wrong, since that costs a new reading of the screen.</summary>
    protected override void OnLateFrame()
    {
        for (int i = 1; i < SlotsParent.ChildCount; i++)
        {
            var thing = SlotsParent.Child(i);
            int index = i;
            while (index > 0 && FootOf(SlotsParent.Child(index - 1)) < FootOf(thing)) index--;
            if (index < i) thing.Index = index;
        }
    }

    /// <summary>An animal stands between the middle and the lower edge of its place, any other thing on its pivot.</summary>
    static float FootOf(SceneObject thing) => thing.LocalPosition.Y + thing.Area.Bottom / 2;
}
