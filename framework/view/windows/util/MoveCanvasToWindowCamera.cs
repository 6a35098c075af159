namespace Framework;

/// <summary>Lets the canvas on its object be shown by the camera of the windows.</summary>
public sealed class MoveCanvasToWindowCamera : Component
{
    protected override void OnStarted()
    {
        if (AGame.Service<WindowManager>() is { } windows) Get<Canvas>()!.WorldCamera = windows.MainCamera;
    }
}
