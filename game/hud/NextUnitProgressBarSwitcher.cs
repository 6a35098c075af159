using System.Numerics;

namespace Game;

public enum NextUnitProgressBarType { None, Circular, Horizontal }

/// <summary>
/// A variant of the progress bar to the next unit. The game does not use <see cref="SlotsLayoutPosition"/> and
/// <see cref="SlotsLayoutSize"/>.
/// </summary>
public sealed record NextUnitProgressBarPreset(NextUnitProgressBarType Type, SceneObject? ProgressBar)
{
    public Vector2 SlotsLayoutPosition { get; init; }
    public Vector2 SlotsLayoutSize { get; init; }
}

/// <summary>
/// Shows one of several variants of the progress bar to the next unit. Returns to the horizontal one each time this view is shown.
/// </summary>
public sealed class NextUnitProgressBarSwitcher : AViewBehaviour
{
    public required IReadOnlyList<NextUnitProgressBarPreset> Presets { get; init; }

    protected override void OnShow() => ApplyPreset(NextUnitProgressBarType.Horizontal);

    public void ApplyPreset(NextUnitProgressBarType type)
    {
        foreach (var preset in Presets)
            if (preset.ProgressBar != null) preset.ProgressBar.Active = preset.Type == type;
    }
}
