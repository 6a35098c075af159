using System.Numerics;

namespace Game;

/// <param name="InitialBackgroundIndex">The index of the landscape that the player leaves.</param>
/// <param name="TargetBackgroundIndex">The index of the landscape that the player reaches.</param>
public sealed record WorldMapWindowContext(int InitialBackgroundIndex, int TargetBackgroundIndex);

/// <summary>Shows on a map how the player travels from one landscape to the next, and then closes by itself.</summary>
public sealed class WorldMapWindowController : WindowControllerExtended<WorldMapWindowContext>
{
    /// <summary>
    /// The animator parameters of a landscape's pin on the map: whether the landscape is ahead, current or passed, and a trigger that
    /// animates a change.
    /// </summary>
    public const string StateParameter = "State", AnimateTrigger = "Animate";

    const int Ahead = 0, Current = 1, Passed = 2;

    /// <summary>
    /// The animated pins that mark the landscapes on the map, in the order of <see cref="MultiTemplatesDefinition.AvailablePresets"/>. They
    /// must be children of <see cref="MapObject"/>.
    /// </summary>
    public required IReadOnlyList<Animator> WorldMapPins { get; init; }

    /// <summary>
    /// The clouds that hide the landscapes ahead of the player, with one object for each of the <see cref="WorldMapPins"/>.
    /// </summary>
    public required IReadOnlyList<SceneObject> Clouds { get; init; }
    public required SceneObject MapObject { get; init; }

    /// <summary>The image of the player's best unit, which travels over the map.</summary>
    public required Image Traveller { get; init; }
    public float HoldDuration { get; init; } = 0.5f;
    public float RevealDuration { get; init; } = 0.5f;
    public float MoveDuration { get; init; } = 0.5f;
    public float ZoomOutOfMap { get; init; } = 0.7f;

    protected override void PrepareToOpenWindow(WorldMapWindowContext context)
    {
        int now = context.InitialBackgroundIndex;
        for (int i = 0; i < WorldMapPins.Count; i++)
        {
            WorldMapPins[i].Set(StateParameter, i < now ? Passed : i == now ? Current : Ahead);
            Clouds[i].Active = i > now;
        }
        var mode = GameMode.Current!;
        Traveller.Sprite = mode.GameModeSkin.GetUnitSkinByLevel(mode.Economy.LifetimeLastUnitLevelDiscovered).GetFrontSprite();
        SetPivot(GetPinPosition(now));
    }

    protected override void OnWindowOpened()
    {
        base.OnWindowOpened();
        if (Context != null) TweenMapPositionToPoint(Context.TargetBackgroundIndex);
    }

    public void TweenMapPositionToPoint(int goal)
    {
        var (start, end) = (MapObject.Pivot, GetPinPosition(goal));
        new TweenSequence()
            .Interval(HoldDuration)
            .Call(() => Show(Context!.InitialBackgroundIndex, Passed))
            .Append(Tween.To(static () => 0f, way => SetPivot(Vector2.Lerp(start, end, way)), 1, MoveDuration).WithEase(Eases.InOutCubic))
            .Join(MapObject.TweenScale(ZoomOutOfMap, MoveDuration / 2).WithEase(Eases.InOutCubic))
            .Insert(HoldDuration + MoveDuration / 2, MapObject.TweenScale(1, MoveDuration / 2).WithEase(Eases.InOutCubic))
            .Call(() => Show(goal, Current))
            .Interval(RevealDuration + HoldDuration)
            .Call(() => CloseWindow())
            .WithTarget(this);
    }

    void Show(int pin, int state)
    {
        WorldMapPins[pin].Set(StateParameter, state);
        WorldMapPins[pin].Trigger(AnimateTrigger);
    }

    /// <summary>Returns the position of a landscape's pin on the map, from (0, 0) at the bottom left to (1, 1) at the top right.</summary>
    public Vector2 GetPinPosition(int pin)
    {
        var position = WorldMapPins[pin].Object.AnchoredPosition;
        return new Vector2(position.X, position.Y) / MapObject.Size + new Vector2(0.5f);
    }

    /// <summary>Moves a point of the map to the middle of the window. (0, 0) is the bottom left of the map, (1, 1) its top right.</summary>
    public void SetPivot(Vector2 pivot)
    {
        MapObject.Pivot = pivot;
        MapObject.AnchoredPosition = default;
    }
}
