namespace Framework;

/// <summary>Updates the colour of the progress bar on the same object after each change of the progress.</summary>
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

/// <summary>Colours the part of a bar that shows the latest change: by default green for a gain, red for a loss.</summary>
public sealed class DeltaProgressBarColorController : AProgressBarColorController<DeltaProgressBarController>
{
    public Color IncreasingColor { get; init; } = new(0, 1, 0);
    public Color DecreasingColor { get; init; } = new(1, 0, 0);

    protected override void Apply(DeltaProgressBarController bar) =>
        bar.DeltaFIllColor = bar.Progress < bar.DisplayedProgress ? DecreasingColor : IncreasingColor;
}

/// <summary>Changes the colour of a bar from one to another while it fills, slowly at first.</summary>
public sealed class ProgressBarGradientColorController : AProgressBarColorController<AProgressBarController>
{
    public Color EmptyColor { get; init; } = new(1, 0, 0);
    public Color FullColor { get; init; } = new(0, 1, 0);

    /// <param name="value">How much of the progress bar is filled, from 0 (empty) to 1 (full).</param>
    public Color GetColor(float value)
    {
        float full = MathHelper.Saturate(value);
        return Color.Lerp(EmptyColor, FullColor, full * full);
    }

    protected override void Apply(AProgressBarController bar) => bar.FIllColor = GetColor(bar.DisplayedProgress / bar.Range.Max);
}
