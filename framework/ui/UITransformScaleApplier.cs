namespace Framework;

/// <summary>Scales its object, usually a whole canvas, down by the factor in the remote value "ui_scale".</summary>
public sealed class UITransformScaleApplier : Component
{
    static readonly RemoteConfigField<float> Remote = new("ui_scale", 1, from: 0.5);

    /// <summary>The scale of the user interface, at most 1. It is 1 until the remote values are loaded.</summary>
    public static float Scale => MathF.Min(Remote, 1);

    /// <summary>Waits for the remote values, because the first screen is created before they are loaded.</summary>
    protected override void OnStarted() => RemoteConfigFetcher.DoWhenFetchFinished(Apply);

    void Apply() => Object.LocalScale = new(Scale, Scale, 1);
}
