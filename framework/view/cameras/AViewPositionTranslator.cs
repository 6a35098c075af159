using System.Numerics;

namespace Framework;

/// <summary>Converts positions with the camera of a view. Registered as a service under its own class while the view is visible.</summary>
public abstract class AViewPositionTranslator : AViewBehaviour, IWorldPositionTranslator
{
    /// <summary>The camera; without one, all converted positions are zero.</summary>
    protected abstract Camera? View { get; }

    protected override void OnShow() => AGame.RegisterService(GetType(), this);

    protected override void OnHide() => AGame.UnregisterService(GetType(), this);

    public Vector3 WorldToViewport(Vector3 point) => View?.WorldToViewport(point) ?? default;
    public Vector3 ViewportToWorld(Vector3 point) => View?.ViewportToWorld(point) ?? default;
    public Vector3 WorldToScreen(Vector3 point) => View?.WorldToScreen(point) ?? default;
    public Vector3 ScreenToWorld(Vector3 point) => View?.ScreenToWorld(point) ?? default;
}

/// <summary>Converts positions for the canvas that is drawn above all windows.</summary>
public sealed class TopUIPositionTranslator : AViewPositionTranslator
{
    /// <summary>The canvas; null for the one on the same object.</summary>
    public Canvas? UICanvas { get; set; }

    protected override Camera? View => (UICanvas.OrNull() ?? Get<Canvas>())?.WorldCamera;
}

/// <summary>Converts positions for a view with a camera of its own.</summary>
public sealed class ViewCameraPositionTranslator : AViewPositionTranslator
{
    /// <summary>The camera; null for that of the canvas on the same object.</summary>
    public Camera? Camera { get; set; }

    protected override Camera? View => Camera ?? Get<Canvas>()?.WorldCamera;
}
