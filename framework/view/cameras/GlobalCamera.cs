namespace Framework;

/// <summary>The camera that draws the user interface. A scene can temporarily replace it with its own.</summary>
public sealed class GlobalCamera : AService<GlobalCamera>
{
    Camera? _overrideBaseCamera;

    public Camera DefaultBaseCamera { get; init; } = Camera.Main;

    /// <summary>The camera that replaces the default one, or null. Setting it calls <see cref="SetOverrideBaseCamera"/>.</summary>
    public Camera? OverrideBaseCamera { get => _overrideBaseCamera; set => SetOverrideBaseCamera(value); }
    public Camera ActiveCamera => OverrideBaseCamera ?? DefaultBaseCamera;

    /// <summary>Dispatched when <see cref="OverrideBaseCamera"/> has changed, with its previous value.</summary>
    public Signal<GlobalCamera, Camera?> OnOverrideBaseCameraChanged { get; } = new();

    public static implicit operator Camera?(GlobalCamera? cameras) => cameras?.ActiveCamera;

    /// <param name="newCamera">The camera to use, or null for the default one.</param>
    public void SetOverrideBaseCamera(Camera? newCamera)
    {
        if (newCamera == OverrideBaseCamera) return;
        DefaultBaseCamera.Enabled = newCamera == null;
        var previous = _overrideBaseCamera;
        _overrideBaseCamera = newCamera;
        OnOverrideBaseCameraChanged.Dispatch(this, previous);
    }
}

/// <summary>Makes another camera draw the user interface while this component is enabled.</summary>
public sealed class GlobalCameraOverride : Component
{
    public required Camera TargetCamera { get; init; }

    protected override void OnEnabled() => AGame.Service<GlobalCamera>()?.SetOverrideBaseCamera(TargetCamera);

    protected override void OnDisabled()
    {
        if (AGame.Service<GlobalCamera>() is { } cameras && cameras.OverrideBaseCamera == TargetCamera) cameras.SetOverrideBaseCamera(null);
    }
}

/// <summary>A base class for components that are notified when another camera begins to draw the user interface.</summary>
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

/// <summary>Lets the active camera of <see cref="GlobalCamera"/> draw the canvas that is on the same object as this component.</summary>
public sealed class GlobalCameraLinkToCanvas : AGlobalCameraChangeListener
{
    protected override void Initialize(GlobalCamera globalCamera) => Get<Canvas>()!.WorldCamera = globalCamera.ActiveCamera;

    protected override void OnOverrideBaseCameraChanged(GlobalCamera globalCamera, Camera? previousOverrideCamera) => Initialize(globalCamera);
}

/// <summary>
/// Makes the active camera of <see cref="GlobalCamera"/> also draw the layers of <see cref="Mask"/> while this view is visible.
/// </summary>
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
