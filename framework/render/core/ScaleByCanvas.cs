namespace Framework;

/// <summary>Keeps an object on a canvas from being distorted when a <see cref="CanvasScalerCustom"/> stretches the canvas.</summary>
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

/// <summary>Gives an object outside of a canvas the scale that it would have on the canvas.</summary>
public sealed class ScaleCustomByCanvas : Component
{
    protected override void OnStarted() => Object.LocalScale *= ScreenSizeHelper.GetCanvasScale();
}
