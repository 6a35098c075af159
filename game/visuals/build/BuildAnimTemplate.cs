namespace Game;

/// <summary>What a look shows of a new unit: the two that became one, the new one and its data.</summary>
public sealed class BuildAnimTemplate : Component
{
    public required Image OldUnit1 { get; init; }
    public required Image OldUnit2 { get; init; }
    public required IReadOnlyList<Label> OldLevels { get; init; }

    /// <summary>The unit of the following level, on its card. The best one has none.</summary>
    public required Image NextUnit { get; init; }
    public required SceneObject NextCard { get; init; }

    /// <summary>The view of the new unit comes here.</summary>
    public required SceneObject BuildWrapper { get; init; }
    public required BuildAnimController BuildAnimController { get; init; }

    /// <summary>Switches the build on; then waits for the triggers "Complete" and "Reset".</summary>
    public required Animator MergeAnim { get; init; }
    public required Label UnitName { get; init; }

    /// <summary>For units whose name is a picture.</summary>
    public Image? UnitNameImage { get; init; }
    public required Label UnitLevel { get; init; }
    public required CurrencyDisplay EarningsPerSecond { get; init; }
}
