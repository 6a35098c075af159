using System.Numerics;

namespace Framework;

/// <summary>Fades out each end of a scroll view where more content is hidden.</summary>
public abstract class AScrollerFogController : Component
{
    public required ScrollView ScrollRect { get; init; }

    /// <summary>The fade-out at an edge has its full size when at least this much content is hidden there, in canvas units.</summary>
    public float ThresholdOverflow { get; init; } = 10;

    /// <summary>
    /// The image that makes the content fade out at the left or upper edge of the scroll view. An image for the upper edge must be rotated
    /// by 180 degrees.
    /// </summary>
    public SceneObject? StartFog { get; init; }

    /// <summary>
    /// The image that makes the content fade out at the right or lower edge of the scroll view. An image for the right edge must be rotated
    /// by 180 degrees.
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

/// <summary>Fades out the ends of a horizontal scroll view. The content must be anchored at the left.</summary>
public sealed class HorizontalScrollerFogController : AScrollerFogController
{
    protected override Vector2 FogPivot => Anchor.Left;

    protected override float GetPrimaryAxisComponent(Vector2 position) => -position.X;

    protected override float GetPrimaryAxisSizeComponent(Vector2 size) => size.X;

    protected override Vector3 GetScaleVectorAlongPrimaryAxis(float scale) => new(scale, 1, 1);
}

/// <summary>Fades out the ends of a vertical scroll view. The content must be anchored at the top.</summary>
public sealed class VerticalScrollerFogController : AScrollerFogController
{
    protected override Vector2 FogPivot => Anchor.Bottom;

    protected override float GetPrimaryAxisComponent(Vector2 position) => position.Y;

    protected override float GetPrimaryAxisSizeComponent(Vector2 size) => size.Y;

    protected override Vector3 GetScaleVectorAlongPrimaryAxis(float scale) => new(1, scale, 1);
}
