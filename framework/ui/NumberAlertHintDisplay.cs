using System.Globalization;

namespace Framework;

/// <summary>A badge with a number. It is only visible if the number is at least 1.</summary>
public sealed class NumberAlertHintDisplay : Component
{
    public required Label NumberText { get; init; }
    public required CanvasGroup CanvasGroup { get; init; }

    public void SetAlertNumber(int number)
    {
        NumberText.Text = number.ToString(CultureInfo.InvariantCulture);
        CanvasGroup.Alpha = number < 1 ? 0 : 1;
    }
}
