using System.Globalization;

namespace Framework;

/// <summary>
/// Displays a bar's progress as a percentage. The number starts to count to a new progress at once, without the bar's delay.
/// </summary>
public sealed class ProgressBarPercentageDisplay : AViewBehaviour
{
    float _target, _shown;

    public required AProgressBarController ProgressBarController { get; init; }
    public required Label ValueText { get; init; }

    protected override void OnShow()
    {
        ProgressBarController.OnChangeEvent += OnProgressChanged;
        Jump(ProgressBarController.Progress);
    }

    protected override void OnHide()
    {
        ProgressBarController.OnChangeEvent -= OnProgressChanged;
        Tweens.Kill(this);
    }

    void OnProgressChanged(AProgressBarController bar)
    {
        if (!bar.Animate || bar.DisplayedProgress == bar.Progress) Jump(bar.Progress);
        else if (bar.Progress != _target)
        {
            _target = bar.Progress;
            Tweens.Kill(this);
            Tween.To(() => _shown, DisplayPercentage, _target, bar.Duration).WithEase(Eases.OutCubic).WithTarget(this);
        }
    }

    void Jump(float progress)
    {
        Tweens.Kill(this);
        _target = progress;
        DisplayPercentage(progress);
    }

    public void DisplayPercentage(float valueBetweenZeroOne)
    {
        _shown = valueBetweenZeroOne;
        ValueText.Text = GetPercentageString(valueBetweenZeroOne);
    }

    public static string GetPercentageString(float valueBetweenZeroOne) =>
        (valueBetweenZeroOne * 100).ToString("0", CultureInfo.InvariantCulture) + "%";
}
