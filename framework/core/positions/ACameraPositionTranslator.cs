using System.Numerics;

namespace Framework;

public abstract class ACameraPositionTranslator : APositionTranslator
{
    /// <summary>
    /// The camera that converts the positions. If none is set when this component is created, <see cref="Camera.Main"/> is used.
    /// </summary>
    public Camera? Camera { get; set; }

    protected override void OnCreated()
    {
        Camera ??= Camera.Main;
        base.OnCreated();
    }

    public override Vector3 WorldToViewport(Vector3 point) => Camera!.WorldToViewport(point);
    public override Vector3 ViewportToWorld(Vector3 point) => Camera!.ViewportToWorld(point);
    public override Vector3 WorldToScreen(Vector3 point) => Camera!.WorldToScreen(point);
    public override Vector3 ScreenToWorld(Vector3 point) => Camera!.ScreenToWorld(point);
}

public class CameraPositionTranslator : ACameraPositionTranslator, IWorldPositionTranslator
{
    public CameraPositionTranslator() => RegisterAsService = true;
}

public class WorldPositionTranslator : ACameraPositionTranslator, IWorldPositionTranslator
{
    public WorldPositionTranslator() => RegisterAsService = true;
}
