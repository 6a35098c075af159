using System.Numerics;

namespace Framework;

/// <summary>Converts positions with the camera that draws a canvas. Without such a camera, the result is always zero.</summary>
public abstract class ACanvasPositionTranslator : APositionTranslator
{
    /// <summary>
    /// The canvas whose camera converts positions between the world and the screen. If none is set when this component is created, the
    /// canvas on the same object is used.
    /// </summary>
    public Canvas? Canvas { get; set; }

    /// <summary>
    /// Whether screen and viewport positions are converted to points on the plane of the canvas. The z of these positions is then ignored.
    /// </summary>
    public bool ClampToPlane { get; set; } = true;

    protected override void OnCreated()
    {
        if (Canvas == null) Canvas = Get<Canvas>();
        base.OnCreated();
    }

    public override Vector3 WorldToViewport(Vector3 point) => Canvas!.WorldCamera?.WorldToViewport(point) ?? default;
    public override Vector3 WorldToScreen(Vector3 point) => Canvas!.WorldCamera?.WorldToScreen(point) ?? default;
    public override Vector3 ViewportToWorld(Vector3 point) => ViewportToWorld(point, ClampToPlane);
    public override Vector3 ScreenToWorld(Vector3 point) => ScreenToWorld(point, ClampToPlane);

    public Vector3 ViewportToWorld(Vector3 point, bool clampToPlane) =>
        Canvas!.WorldCamera?.ViewportToWorld(Place(point, clampToPlane)) ?? default;

    public Vector3 ScreenToWorld(Vector3 point, bool clampToPlane) =>
        Canvas!.WorldCamera?.ScreenToWorld(Place(point, clampToPlane)) ?? default;

    Vector3 Place(Vector3 point, bool clampToPlane) => clampToPlane ? point with { Z = Canvas!.Object.LocalPosition.Z } : point;
}
