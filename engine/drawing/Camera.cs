using System.Numerics;

namespace Engine;

/// <summary>The flat view of the world. Its middle is (0, 0) there, one unit is one unit of the screen, and depth passes through.</summary>
public sealed class Camera
{
    static readonly PerRun<Camera[]> Here = new(() => [new Camera()]);

    public static Camera Main => Here.Value[0];
    public static IReadOnlyList<Camera> All => Here.Value;

    public Vector3 WorldToScreen(Vector3 point) => point + new Vector3(Screen.Size / 2, 0);
    public Vector3 ScreenToWorld(Vector3 point) => point - new Vector3(Screen.Size / 2, 0);
    public Vector3 WorldToViewport(Vector3 point) => WorldToScreen(point) / new Vector3(Screen.Size, 1);
    public Vector3 ViewportToWorld(Vector3 point) => ScreenToWorld(point * new Vector3(Screen.Size, 1));
}
