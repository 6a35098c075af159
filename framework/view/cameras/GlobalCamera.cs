namespace Framework;

/// <summary>Names the camera that shows the interface. A scene can put one of its own in the place of the usual one.</summary>
public sealed class GlobalCamera : AService<GlobalCamera>
{
    Camera? _overrideBaseCamera;

    public Camera DefaultBaseCamera { get; init; } = Camera.Main;

    /// <summary>Setting it is <see cref="SetOverrideBaseCamera"/>.</summary>
    public Camera? OverrideBaseCamera { get => _overrideBaseCamera; set => SetOverrideBaseCamera(value); }
    public Camera ActiveCamera => OverrideBaseCamera ?? DefaultBaseCamera;

    /// <summary>With the camera that stood there before.</summary>
    public Signal<GlobalCamera, Camera?> OnOverrideBaseCameraChanged { get; } = new();

    public static implicit operator Camera?(GlobalCamera? cameras) => cameras?.ActiveCamera;

    /// <param name="newCamera">None brings the usual one back.</param>
    public void SetOverrideBaseCamera(Camera? newCamera)
    {
        if (newCamera == OverrideBaseCamera) return;
        DefaultBaseCamera.Enabled = newCamera == null;
        var previous = _overrideBaseCamera;
        _overrideBaseCamera = newCamera;
        OnOverrideBaseCameraChanged.Dispatch(this, previous);
    }
}

/// <summary>Puts a camera in the place of the usual one while it is enabled.</summary>
public sealed class GlobalCameraOverride : Component
{
    public required Camera TargetCamera { get; init; }

    protected override void OnEnabled() => AGame.Service<GlobalCamera>()?.SetOverrideBaseCamera(TargetCamera);

    protected override void OnDisabled()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras && cameras.OverrideBaseCamera == TargetCamera) cameras.SetOverrideBaseCamera(null);
    }
}

/// <summary>Follows whoever shows the interface.</summary>
public abstract class AGlobalCameraChangeListener : Component
{
    protected override void OnStarted()
    {
        if (AGame.Service<GlobalCamera>() is not { } cameras) return;
        Subscribe(cameras.OnOverrideBaseCameraChanged, OnOverrideBaseCameraChanged);
        Initialize(cameras);
    }

    protected abstract void Initialize(GlobalCamera globalCamera);

    protected abstract void OnOverrideBaseCameraChanged(GlobalCamera globalCamera, Camera? previousOverrideCamera);
}

/// <summary>Lets the canvas on its object always be shown by the global camera.</summary>
public sealed class GlobalCameraLinkToCanvas : AGlobalCameraChangeListener
{
    protected override void Initialize(GlobalCamera globalCamera) => Get<Canvas>()!.WorldCamera = globalCamera.ActiveCamera;

    protected override void OnOverrideBaseCameraChanged(GlobalCamera globalCamera, Camera? previousOverrideCamera) => Initialize(globalCamera);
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
