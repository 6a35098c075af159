using System.Numerics;

namespace Framework;

/// <summary>Translates for a canvas, as the camera that shows it does. Without such a camera every point becomes 0.</summary>
public abstract class ACanvasPositionTranslator : APositionTranslator
{
    /// <summary>That on the own object unless another is set.</summary>
    public Canvas? Canvas { get; set; }

    /// <summary>Whether points of the screen are put on the canvas, whatever their depth.</summary>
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
