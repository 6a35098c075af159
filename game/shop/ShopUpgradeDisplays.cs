using System.Globalization;

namespace Game;

/// <summary>Holds an upgrade for the displays below it.</summary>
public sealed class ShopUpgradeDisplayRoot : ALinkedDisplayRoot<ShopUpgradeDefinition>;

/// <summary>Shows one side of an upgrade as it stands in the mode that is played.</summary>
public abstract class AShopUpgradeDisplayElement : ALinkedDisplayElement<ShopUpgradeDefinition, ShopUpgradeDisplayRoot>
{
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

    /// <summary>For texts that name their upgrade.</summary>
    public TermParameters? DescParams { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade)
    {
        DescText.Term = upgrade.DescTerm.Term;
        if (DescParams != null) DescParams.Set("UPG_NAME", upgrade.NameTerm.Term, translates: true);
    }
}

/// <param name="ahead">Of the current level.</param>
public abstract class AShopUpgradeLevelNumberDisplay(int ahead) : AShopUpgradeDisplayElement
{
    public required TermParameters LevelLocalizeParams { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade) =>
        LevelLocalizeParams.Set("PARAM1", (GetCurrentLevel(upgrade) + ahead).ToString(CultureInfo.InvariantCulture));
}

public sealed class ShopUpgradeCurrentLevelNumberDisplay() : AShopUpgradeLevelNumberDisplay(ahead: 0);

public sealed class ShopUpgradeNextLevelNumberDisplay() : AShopUpgradeLevelNumberDisplay(ahead: 1);

/// <inheritdoc cref="AShopUpgradeLevelNumberDisplay"/>
public abstract class AShopUpgradeLevelInfoDisplay(int ahead) : AShopUpgradeDisplayElement
{
    public required ShopUpgradeLevelDisplay LevelDisplay { get; init; }

    protected override void Apply(ShopUpgradeDefinition upgrade) =>
        LevelDisplay.DisplayUpgradeLevel(upgrade, GetCurrentLevel(upgrade) + ahead);
}

public sealed class ShopUpgradeCurrentLevelInfoDisplay() : AShopUpgradeLevelInfoDisplay(ahead: 0);

public sealed class ShopUpgradeNextLevelInfoDisplay() : AShopUpgradeLevelInfoDisplay(ahead: 1);

/// <summary>Tells what a level of an upgrade brings.</summary>
public sealed class ShopUpgradeLevelDisplay : Component
{
    public Image? Icon { get; init; }
    public required Localize Localize { get; init; }
    public required TermParameters LocalizeParams { get; init; }

    public void DisplayUpgradeLevel(ShopUpgradeDefinition upgrade, int level)
    {
        var mode = GameMode.Current!;
        if (Icon != null) Icon.Sprite = mode.GameModeSkin.GetUpgradeIconByType(upgrade.Type);
        double value = mode.Economy.EconomyDefinition.GetShopUpgradeValue(upgrade.Type, level);
        LocalizeParams.Set("VALUE", upgrade.ValueFormatter.FormatValue((float)value));
        Localize.Term = upgrade.LevelDescTerm.Term;
    }
}
