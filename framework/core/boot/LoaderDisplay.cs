/*
 * Subscribes to the loader's progress signal and passes each accepted value to the text, then to
 * the subclass's fill, then to the spark. The two sealed classes differ only in the object whose
 * fill they set.
 */
using System.Globalization;

namespace Framework;

/// <summary>Shows the progress of the <see cref="GameLoader"/> as a bar and a percentage, which never decrease.</summary>
public abstract class ABaseLoaderDisplay : Component
{
    float _currentPercentage;

    public Label? LoadPercentageText { get; init; }
    public SceneObject? UiRectLoadingBar { get; init; }

    /// <summary>A spark that moves with the end of the filled part of the loading bar.</summary>
    public SceneObject? UiRectSpark { get; init; }

    protected override void OnStarted()
    {
        SetPercentage(0);
        Subscribe(SceneObject.FindFirst<GameLoader>()?.SignalOnProgressChanged, SetPercentage);
    }

    protected virtual void SetPercentage(float percentage)
    {
        // An equal value passes, so the first call with 0 still draws the empty bar.
        if (percentage < _currentPercentage) return;
        _currentPercentage = percentage;
        float shown = Math.Clamp(percentage, 0, 1);
        // The cast cuts off decimals, so 0.999 shows 99%.
        if (LoadPercentageText != null) LoadPercentageText.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(shown * 100)}%");
        SetFillAmount(percentage);
        if (UiRectSpark == null || UiRectLoadingBar == null) return;
        var bar = UiRectLoadingBar.Area;
        // Finds the fill's end in the bar's own coordinates, then converts it to world space: left
        // -200, width 400 and progress 0.25 give -100.
        float x = UiRectLoadingBar.ToWorld(new(bar.Left + shown * bar.Width, 0, 0)).X;
        UiRectSpark.Position = UiRectSpark.Position with { X = x };
    }

    protected abstract void SetFillAmount(float fill);
}

public sealed class LoaderDisplay : ABaseLoaderDisplay
{
    public required Image ImageLoading { get; init; }

    protected override void SetFillAmount(float fill) => ImageLoading.Fill = fill;
}

public sealed class LoaderDisplaySliced : ABaseLoaderDisplay
{
    public required AnchoredProgressBarFill ProgressBar { get; init; }

    protected override void SetFillAmount(float fill) => ProgressBar.FillAmount = fill;
}
