namespace Framework;

/// <summary>Assigns the canvas of this object to the camera that draws the windows.</summary>
public sealed class MoveCanvasToWindowCamera : Component
{
    protected override void OnStarted()
    {
        if (AGame.Service<WindowManager>() is { } windows) Get<Canvas>()!.WorldCamera = windows.MainCamera;
    }
}
