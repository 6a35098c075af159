namespace Framework;

/// <summary>Keeps what lies on a canvas of a <see cref="CanvasScalerCustom"/> in shape, however that is stretched.</summary>
public sealed class ScaleConstantRatio : Component
{
    protected override void OnFrame()
    {
        if (GetComponentInParent<CanvasScalerCustom>() is not { } scaler) return;
        var (x, y) = (scaler.CanvasScale.X, scaler.CanvasScale.Y);
        Object.LocalScale = x > y ? new(y / x, 1, 0) : new(1, x / y, 0);
    }

    protected override void OnDisabled() => Object.LocalScale = new(1, 1, 0);
}

/// <summary>Gives what stands beside a canvas the size that it would have there.</summary>
public sealed class ScaleCustomByCanvas : Component
{
    protected override void OnStarted() => Object.LocalScale *= ScreenSizeHelper.GetCanvasScale();
}
