using System.Numerics;

namespace Framework;

/// <summary>
/// Converts positions between the world and the screen with the camera of a view. While the view is visible, the converter is registered as
/// a service under its own class.
/// </summary>
public abstract class AViewPositionTranslator : AViewBehaviour, IWorldPositionTranslator
{
    /// <summary>
    /// The camera that is used to convert positions between the world and the screen. If it is null, all results are (0, 0, 0).
    /// </summary>
    protected abstract Camera? View { get; }

    protected override void OnShow() => AGame.RegisterService(GetType(), this);

    protected override void OnHide() => AGame.UnregisterService(GetType(), this);

    public Vector3 WorldToViewport(Vector3 point) => View?.WorldToViewport(point) ?? default;
    public Vector3 ViewportToWorld(Vector3 point) => View?.ViewportToWorld(point) ?? default;
    public Vector3 WorldToScreen(Vector3 point) => View?.WorldToScreen(point) ?? default;
    public Vector3 ScreenToWorld(Vector3 point) => View?.ScreenToWorld(point) ?? default;
}

/// <summary>Converts positions between the world and the screen with the camera of the canvas that is drawn above all windows.</summary>
public sealed class TopUIPositionTranslator : AViewPositionTranslator
{
    /// <summary>The canvas whose camera is used to convert positions; null for the canvas on the same object.</summary>
    public Canvas? UICanvas { get; set; }

    protected override Camera? View => (UICanvas.OrNull() ?? Get<Canvas>())?.WorldCamera;
}

/// <summary>Converts positions between the world and the screen for a view that has a camera of its own.</summary>
public sealed class ViewCameraPositionTranslator : AViewPositionTranslator
{
    /// <summary>
    /// The camera for converting positions between the world and the screen; null for that of the canvas on the same object.
    /// </summary>
    public Camera? Camera { get; set; }

    protected override Camera? View => Camera ?? Get<Canvas>()?.WorldCamera;
}
