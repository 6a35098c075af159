/*
 * Fills the texts and icon that describe one shop upgrade, in the player's current game mode. The
 * linked elements receive the upgrade through Apply, and those that show a level read it from the
 * economy at that moment, so a level gained later appears only when Apply runs again. The level
 * info elements pass the upgrade and a level on to a ShopUpgradeLevelDisplay, which looks up and
 * formats the effect.
 */
using System.Globalization;

namespace Game;

/// <summary>Passes an upgrade on to all displays that are linked to this object.</summary>
public sealed class ShopUpgradeDisplayRoot : ALinkedDisplayRoot<ShopUpgradeDefinition>;

/// <summary>Shows one property of an upgrade in the current game mode, such as its name or its level.</summary>
public abstract class AShopUpgradeDisplayElement : ALinkedDisplayElement<ShopUpgradeDefinition, ShopUpgradeDisplayRoot>
{
    /// <summary>
    /// Needs a current game mode; without one, this throws.
    /// </summary>
    protected static int GetCurrentLevel(ShopUpgradeDefinition upgrade) =>
        GameMode.Current!.Economy.GetShopUpgradeCurrentLevel(upgrade.Type);
}

public sealed class ShopUpgradeNameDisplay : AShopUpgradeDisplayElement
{
    public required Localize NameText { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade) => NameText.Term = upgrade.NameTerm.Term;
}

public sealed class ShopUpgradeDescDisplay : AShopUpgradeDisplayElement
{
    public required Localize DescText { get; init; }

    /// <summary>Inserts the upgrade's name into descriptions that contain the parameter "UPG_NAME".</summary>
    public TermParameters? DescParams { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade)
    {
        DescText.Term = upgrade.DescTerm.Term;
        // Passes the name's term rather than finished text, with translates set to true.
        if (DescParams != null) DescParams.Set("UPG_NAME", upgrade.NameTerm.Term, translates: true);
    }
}

/// <summary>
/// Adds levelsAhead to the player's level: at level 3, an offset of 0 gives "3" and an offset of 1
/// gives "4".
/// </summary>
public abstract class AShopUpgradeLevelNumberDisplay(int levelsAhead) : AShopUpgradeDisplayElement
{
    public required TermParameters LevelLocalizeParams { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade) =>
        LevelLocalizeParams.Set("PARAM1", (GetCurrentLevel(upgrade) + levelsAhead).ToString(CultureInfo.InvariantCulture));
}

public sealed class ShopUpgradeCurrentLevelNumberDisplay() : AShopUpgradeLevelNumberDisplay(levelsAhead: 0);

public sealed class ShopUpgradeNextLevelNumberDisplay() : AShopUpgradeLevelNumberDisplay(levelsAhead: 1);

/// <summary>
/// Uses the same offset as the level numbers, but hands the resulting level to LevelDisplay instead
/// of writing it as text.
/// </summary>
public abstract class AShopUpgradeLevelInfoDisplay(int levelsAhead) : AShopUpgradeDisplayElement
{
    public required ShopUpgradeLevelDisplay LevelDisplay { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade) =>
        LevelDisplay.DisplayUpgradeLevel(upgrade, GetCurrentLevel(upgrade) + levelsAhead);
}

public sealed class ShopUpgradeCurrentLevelInfoDisplay() : AShopUpgradeLevelInfoDisplay(levelsAhead: 0);

public sealed class ShopUpgradeNextLevelInfoDisplay() : AShopUpgradeLevelInfoDisplay(levelsAhead: 1);

/// <summary>Shows the effect that an upgrade has at a certain level.</summary>
public sealed class ShopUpgradeLevelDisplay : Component
{
    public Image? Icon { get; init; }
    public required Localize Localize { get; init; }
    public required TermParameters LocalizeParams { get; init; }

    /// <summary>
    /// Takes the level from the caller and not from the player's progress, so one method serves
    /// both the current and the next level.
    /// </summary>
    public void DisplayUpgradeLevel(ShopUpgradeDefinition upgrade, int level)
    {
        var mode = GameMode.Current!;
        if (Icon != null) Icon.Sprite = mode.GameModeSkin.GetUpgradeIconByType(upgrade.Type);
        double value = mode.Economy.EconomyDefinition.GetShopUpgradeValue(upgrade.Type, level);
        // The upgrade's own formatter decides how the value looks; it takes a float, so the double
        // is narrowed first.
        LocalizeParams.Set("VALUE", upgrade.ValueFormatter.FormatValue((float)value));
        Localize.Term = upgrade.LevelDescTerm.Term;
    }
}
