namespace Framework;

/// <summary>Makes the camera of the windows draw the canvas on the same object.</summary>
public sealed class MoveCanvasToWindowCamera : Component
{
    protected override void OnStarted()
    {
        if (AGame.Service<WindowManager>() is { } windows) Get<Canvas>()!.WorldCamera = windows.MainCamera;
    }
}
