namespace Framework;

/// <summary>Colours the bar on its object after every change.</summary>
public abstract class AProgressBarColorController<T> : Component where T : AProgressBarController
{
    protected override void OnCreated()
    {
        var bar = Get<T>()!;
        bar.OnChangeEvent += _ => Apply(bar);
        Apply(bar);
    }

    protected abstract void Apply(T bar);
}

/// <summary>Tells gains from losses.</summary>
public sealed class DeltaProgressBarColorController : AProgressBarColorController<DeltaProgressBarController>
{
    public Color IncreasingColor { get; init; } = new(0, 1, 0);
    public Color DecreasingColor { get; init; } = new(1, 0, 0);

    protected override void Apply(DeltaProgressBarController bar) =>
        bar.DeltaFIllColor = bar.Progress < bar.DisplayedProgress ? DecreasingColor : IncreasingColor;
}

/// <summary>Runs from one colour to the other while the bar fills up, slowly at first.</summary>
public sealed class ProgressBarGradientColorController : AProgressBarColorController<AProgressBarController>
{
    public Color EmptyColor { get; init; } = new(1, 0, 0);
    public Color FullColor { get; init; } = new(0, 1, 0);

    /// <param name="value">From 0 for the empty bar to 1 for the full one.</param>
    public Color GetColor(float value)
    {
        float full = MathHelper.Saturate(value);
        return Color.Lerp(EmptyColor, FullColor, full * full);
    }

    protected override void Apply(AProgressBarController bar) => bar.FIllColor = GetColor(bar.DisplayedProgress / bar.Range.Max);
}
