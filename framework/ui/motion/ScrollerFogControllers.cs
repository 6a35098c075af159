using System.Numerics;

namespace Framework;

/// <summary>Shows a fog image at each end of a scroll view beyond which more content is hidden.</summary>
public abstract class AScrollerFogController : Component
{
    public required ScrollView ScrollRect { get; init; }

    /// <summary>The length of hidden content at which a fog image reaches its full size, in units.</summary>
    public float ThresholdOverflow { get; init; } = 10;

    /// <summary>
    /// The fog image at the start of the content. Fog images grow from their own lower or left edge, so one of the two must be rotated by
    /// 180 degrees.
    /// </summary>
    public SceneObject? StartFog { get; init; }

    /// <summary>
    /// The fog image at the end of the content. Fog images grow from their own lower or left edge, so one of the two must be rotated by 180
    /// degrees.
    /// </summary>
    public SceneObject? EndFog { get; init; }

    /// <summary>Converts the anchored position of the content into the distance by which the content has been scrolled.</summary>
    protected abstract float GetPrimaryAxisComponent(Vector2 position);

    protected abstract float GetPrimaryAxisSizeComponent(Vector2 size);

    protected abstract Vector3 GetScaleVectorAlongPrimaryAxis(float scale);

    protected abstract Vector2 FogPivot { get; }

    protected override void OnCreated()
    {
        if (StartFog != null) StartFog.Pivot = FogPivot;
        if (EndFog != null) EndFog.Pivot = FogPivot;
    }

    protected override void OnEnabled()
    {
        ScrollRect.Changed += OnScrollPosChanged;
        this.InvokeOnEndOfFrame(() => OnScrollPosChanged(default));
    }

    protected override void OnDisabled() => ScrollRect.Changed -= OnScrollPosChanged;

    void OnScrollPosChanged(Vector2 position)
    {
        var content = ScrollRect.Content;
        float hiddenBefore = GetPrimaryAxisComponent(content.AnchoredPosition.xy);
        float hidden = GetPrimaryAxisSizeComponent(content.Area.Size - ScrollRect.Viewport.Area.Size);
        Show(StartFog, hiddenBefore);
        Show(EndFog, hidden - hiddenBefore);
    }

    void Show(SceneObject? fog, float hidden)
    {
        if (fog != null) fog.LocalScale = GetScaleVectorAlongPrimaryAxis(MathHelper.Saturate(hidden / ThresholdOverflow));
    }
}

/// <summary>Shows fog images at the ends of a scroll view whose content is anchored at the left.</summary>
public sealed class HorizontalScrollerFogController : AScrollerFogController
{
    protected override Vector2 FogPivot => Anchor.Left;

    protected override float GetPrimaryAxisComponent(Vector2 position) => -position.X;

    protected override float GetPrimaryAxisSizeComponent(Vector2 size) => size.X;

    protected override Vector3 GetScaleVectorAlongPrimaryAxis(float scale) => new(scale, 1, 1);
}

/// <summary>Shows fog images at the ends of a scroll view whose content is anchored at the top.</summary>
public sealed class VerticalScrollerFogController : AScrollerFogController
{
    protected override Vector2 FogPivot => Anchor.Bottom;

    protected override float GetPrimaryAxisComponent(Vector2 position) => position.Y;

    protected override float GetPrimaryAxisSizeComponent(Vector2 size) => size.Y;

    protected override Vector3 GetScaleVectorAlongPrimaryAxis(float scale) => new(1, scale, 1);
}
