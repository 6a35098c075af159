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

/// <summary>For what stands above all windows, on the canvas of its object.</summary>
public sealed class TopUIPositionTranslator : AViewPositionTranslator
{
    protected override Camera? View => Get<Canvas>()?.WorldCamera;
}

/// <summary>For a view with a camera of its own.</summary>
public sealed class ViewCameraPositionTranslator : AViewPositionTranslator
{
    public required Camera Camera { get; init; }

    protected override Camera View => Camera;
}
