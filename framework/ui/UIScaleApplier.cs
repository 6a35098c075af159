using System.Globalization;
using Engine;
using Framework.Persistence.Remote;

namespace Framework.Ui;

/// <summary>
/// Draws its object, as a rule a whole canvas, smaller by the remote value "ui_scale". A value that is no number or not above 0 changes
/// nothing.
/// </summary>
public sealed class UIScaleApplier : Component
{
    /// <summary>The first screen is built before the values are there.</summary>
    protected override void OnStarted() => RemoteConfigFetcher.DoWhenFetchFinished(Apply);

    void Apply()
    {
        string? text = RemoteConfigFetcher.GetValueImmediately("ui_scale").StringValue;
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float scale) || !(scale > 0)) return;
        scale = MathF.Min(scale, 1);
        Object.LocalScale = new(scale, scale, 1);
    }
}
