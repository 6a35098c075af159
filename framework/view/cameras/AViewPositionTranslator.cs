using System.Numerics;

namespace Framework;

/// <summary>Translates as a camera shows the world. It can be found under its own class while its view is shown.</summary>
public abstract class AViewPositionTranslator : AViewBehaviour, IWorldPositionTranslator
{
    /// <summary>Without one every point becomes 0.</summary>
    protected abstract Camera? View { get; }

    protected override void OnShow() => AGame.RegisterService(GetType(), this);

    protected override void OnHide() => AGame.UnregisterService(GetType(), this);

    public Vector3 WorldToViewport(Vector3 point) => View?.WorldToViewport(point) ?? default;
    public Vector3 ViewportToWorld(Vector3 point) => View?.ViewportToWorld(point) ?? default;
    public Vector3 WorldToScreen(Vector3 point) => View?.WorldToScreen(point) ?? default;
    public Vector3 ScreenToWorld(Vector3 point) => View?.ScreenToWorld(point) ?? default;
}

/// <summary>For what stands above all windows.</summary>
public sealed class TopUIPositionTranslator : AViewPositionTranslator
{
    /// <summary>None is the one on its object.</summary>
    public Canvas? UICanvas { get; set; }

    protected override Camera? View => (UICanvas.OrNull() ?? Get<Canvas>())?.WorldCamera;
}

/// <summary>For a view with a camera of its own.</summary>
public sealed class ViewCameraPositionTranslator : AViewPositionTranslator
{
    /// <summary>None is that of the canvas on its object.</summary>
    public Camera? Camera { get; set; }

    protected override Camera? View => Camera ?? Get<Canvas>()?.WorldCamera;
}
