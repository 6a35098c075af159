using System.Numerics;

namespace Game;

/// <param name="InitialBackgroundIndex">The landscape that the player leaves.</param>
/// <param name="TargetBackgroundIndex">The one that he reaches.</param>
public sealed record WorldMapWindowContext(int InitialBackgroundIndex, int TargetBackgroundIndex);

/// <summary>Shows the way from one landscape to the next, and closes by itself.</summary>
public sealed class WorldMapWindowController : WindowControllerExtended<WorldMapWindowContext>
{
    /// <summary>Of each pin: how far the player is, and that it is to be seen how that changes.</summary>
    public const string StateParameter = "State", AnimateTrigger = "Animate";

    const int Ahead = 0, Current = 1, Passed = 2;

    /// <summary>In the order of the way. Their objects stand on the map.</summary>
    public required IReadOnlyList<Animator> WorldMapPins { get; init; }

    /// <summary>One for each pin, over what the player does not know yet.</summary>
    public required IReadOnlyList<SceneObject> Clouds { get; init; }
    public required SceneObject MapObject { get; init; }

    /// <summary>The player's best unit, which travels.</summary>
    public required Image Traveller { get; init; }
    public float HoldDuration { get; init; } = 0.5f;
    public float RevealDuration { get; init; } = 0.5f;
    public float MoveDuration { get; init; } = 0.5f;
    public float ZoomOutOfMap { get; init; } = 0.7f;

    int Target => Math.Clamp(Context!.TargetBackgroundIndex, 1, WorldMapPins.Count - 1);

    protected override void PrepareToOpenWindow(WorldMapWindowContext context)
    {
        int now = Math.Clamp(context.InitialBackgroundIndex, 0, Target - 1);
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
        if (Context != null) TweenMapPositionToPoint(Target);
    }

    public void TweenMapPositionToPoint(int goal)
    {
        var (start, end) = (MapObject.Pivot, GetPinPosition(goal));
        new TweenSequence()
            .Interval(HoldDuration)
            .Call(() => Show(goal - 1, Passed))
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

    /// <summary>From 0 to 1 over the map.</summary>
    public Vector2 GetPinPosition(int pin)
    {
        var position = WorldMapPins[pin].Object.AnchoredPosition;
        return new Vector2(position.X, position.Y) / MapObject.Size + new Vector2(0.5f);
    }

    /// <summary>That point of the map lies in the middle of the window.</summary>
    public void SetPivot(Vector2 pivot)
    {
        MapObject.Pivot = pivot;
        MapObject.AnchoredPosition = default;
    }
}
