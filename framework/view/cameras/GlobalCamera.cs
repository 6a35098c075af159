namespace Framework;

/// <summary>Names the camera that shows the interface. A scene can put one of its own in the place of the usual one.</summary>
public sealed class GlobalCamera : AService<GlobalCamera>
{
    public Camera DefaultBaseCamera { get; init; } = Camera.Main;
    public Camera? OverrideBaseCamera { get; private set; }
    public Camera ActiveCamera => OverrideBaseCamera ?? DefaultBaseCamera;
    public Signal OnOverrideBaseCameraChanged { get; } = new();

    /// <param name="newCamera">None brings the usual one back.</param>
    public void SetOverrideBaseCamera(Camera? newCamera)
    {
        if (newCamera == OverrideBaseCamera) return;
        DefaultBaseCamera.Enabled = newCamera == null;
        OverrideBaseCamera = newCamera;
        OnOverrideBaseCameraChanged.Dispatch();
    }
}

/// <summary>Puts a camera in the place of the usual one while it is enabled.</summary>
public sealed class GlobalCameraOverride : Component
{
    public required Camera TargetCamera { get; init; }

    protected override void OnEnabled() => AGame.Service<GlobalCamera>().OrNone()?.SetOverrideBaseCamera(TargetCamera);

    protected override void OnDisabled()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras && cameras.OverrideBaseCamera == TargetCamera) cameras.SetOverrideBaseCamera(null);
    }
}

/// <summary>Lets the canvas on its object always be shown by the global camera.</summary>
public sealed class GlobalCameraLinkToCanvas : Component
{
    protected override void OnStarted()
    {
        Hear(AGame.Service<GlobalCamera>().OrNone()?.OnOverrideBaseCameraChanged, Follow);
        Follow();
    }

    void Follow()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras) Get<Canvas>()!.WorldCamera = cameras.ActiveCamera;
    }
}

/// <summary>Lets the global camera also see some layers while its view is shown.</summary>
public sealed class GlobalCameraLayerBehaviour : AViewBehaviour
{
    public required int Mask { get; init; }

    protected override void OnShow()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras) cameras.ActiveCamera.Layers |= Mask;
    }

    protected override void OnHide()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras) cameras.ActiveCamera.Layers &= ~Mask;
    }
}
