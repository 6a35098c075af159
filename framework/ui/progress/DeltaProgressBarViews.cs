namespace Framework;

/// <summary>A progress bar with two fills, one in front of the other. The visible part of the rear fill shows the latest change.</summary>
public abstract class ABaseDeltaProgressBarView : Component
{
    public required Image MainFillImage { get; init; }
    public required Image DeltaFillImage { get; init; }

    /// <summary>
    /// Shows two values in the bar: the <see cref="MainFillImage"/> reaches to the lower one, and the <see cref="DeltaFillImage"/> behind
    /// it to the higher one.
    /// </summary>
    public void Setup(float targetFill, float currentFill)
    {
        SetMainFill(MathF.Min(targetFill, currentFill));
        SetDeltaFill(MathF.Max(targetFill, currentFill));
    }

    public float GetMainFill() => GetFill(MainFillImage);
    public void SetMainFill(float fill) => SetFill(MainFillImage, fill);
    public void SetMainFillColor(Color color) => MainFillImage.Color = color;

    public float GetDeltaFill() => GetFill(DeltaFillImage);
    public void SetDeltaFill(float fill) => SetFill(DeltaFillImage, fill);
    public void SetDeltaFillColor(Color color) => DeltaFillImage.Color = color;

    protected abstract float GetFill(Image image);

    protected abstract void SetFill(Image image, float fill);
}

/// <summary>A bar with two fills, which are images of the kind <see cref="ImageKind.Filled"/>.</summary>
public sealed class DeltaProgressBarView : ABaseDeltaProgressBarView
{
    protected override float GetFill(Image image) => image.Fill;

    protected override void SetFill(Image image, float fill) => image.Fill = fill;
}

/// <summary>A bar with two fills whose images have an <see cref="AnchoredProgressBarFill"/> on the same object.</summary>
public sealed class DeltaProgressBarViewSliced : ABaseDeltaProgressBarView
{
    protected override float GetFill(Image image) => image.Get<AnchoredProgressBarFill>()!.FillAmount;

    protected override void SetFill(Image image, float fill) => image.Get<AnchoredProgressBarFill>()!.FillAmount = fill;
}
