using System.Numerics;

namespace Framework;

public abstract class ACameraPositionTranslator : APositionTranslator
{
    /// <summary>
    /// The camera that is used to convert positions between the world and the screen. If it is null when this component is created, it is
    /// set to <see cref="Camera.Main"/>.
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
