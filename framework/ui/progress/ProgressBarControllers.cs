namespace Framework;

/// <summary>A bar with one fill, which is not animated by default.</summary>
public sealed class BasicProgressBarController : AProgressBarController
{
    public required Image FillImage { get; init; }

    public override Color FIllColor { set => FillImage.Color = value; }

    protected override void Show() => FillImage.Fill = DisplayedProgress;
}

/// <summary>A bar with an additional fill, which shows the difference between the old and the new progress during the animation.</summary>
public sealed class DeltaProgressBarController : AProgressBarController
{
    public DeltaProgressBarController() => (Duration, Delay, MinimumDeltaAnimation) = (1, 0.2f, 0.01f);

    public required ABaseDeltaProgressBarView ProgressBarView { get; init; }

    public override Color FIllColor { set => ProgressBarView.SetMainFillColor(value); }
    public Color DeltaFIllColor { set => ProgressBarView.SetDeltaFillColor(value); }

    protected override void Show() => ProgressBarView.Setup(Progress, DisplayedProgress);
}
