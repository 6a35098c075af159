namespace Framework;

/// <summary>
/// Draws its object, as a rule a whole canvas, smaller by the remote value "ui_scale".
/// </summary>
public sealed class UITransformScaleApplier : Component
{
    static readonly RemoteConfigField<float> Remote = new("ui_scale", 1, from: 0.5);

    /// <summary>1 at most, and until the remote values are there.</summary>
    public static float Scale => MathF.Min(Remote, 1);

    /// <summary>The first screen is built before the values are there.</summary>
    protected override void OnStarted() => RemoteConfigFetcher.DoWhenFetchFinished(Apply);

    void Apply() => Object.LocalScale = new(Scale, Scale, 1);
}
