namespace Game;

/// <summary>
/// The contents of the window for new units: the two merged units, the new unit and its data. Skins can replace these contents.
/// </summary>
public sealed class BuildAnimTemplate : Component
{
    public required Image OldUnit1 { get; init; }
    public required Image OldUnit2 { get; init; }
    public required IReadOnlyList<Label> OldLevels { get; init; }

    /// <summary>Shows the unit that is one level higher than the new one. If there is none, <see cref="NextCard"/> is hidden.</summary>
    public required Image NextUnit { get; init; }
    public required SceneObject NextCard { get; init; }

    /// <summary>The parent of the new unit's view.</summary>
    public required SceneObject BuildWrapper { get; init; }
    public required BuildAnimController BuildAnimController { get; init; }

    /// <summary>
    /// Shows how two units merge, and then activates <see cref="BuildAnimController"/>. Has the triggers "Complete" and "Reset".
    /// </summary>
    public required Animator MergeAnim { get; init; }
    public required Label UnitName { get; init; }

    /// <summary>Shows the name of the new unit as a sprite, for units that have one.</summary>
    public Image? UnitNameImage { get; init; }
    public required Label UnitLevel { get; init; }
    public required CurrencyDisplay EarningsPerSecond { get; init; }
}
