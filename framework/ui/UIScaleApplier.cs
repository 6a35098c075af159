namespace Framework;

/// <summary>
/// Draws its object, as a rule a whole canvas, smaller by the remote value "ui_scale".
/// </summary>
public sealed class UIScaleApplier : Component
{
    static readonly RemoteSwitch<float> Scale = new("ui_scale", 1, from: 0.5);

    /// <summary>The first screen is built before the values are there.</summary>
    protected override void OnStarted() => RemoteConfigFetcher.DoWhenFetchFinished(Apply);

    void Apply()
    {
        float scale = MathF.Min(Scale, 1);
        Object.LocalScale = new(scale, scale, 1);
    }
}
