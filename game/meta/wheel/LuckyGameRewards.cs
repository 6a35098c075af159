using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// A prize that brings its own display, for wheels and other games of luck. The wheel of this game draws from a
/// <see cref="WeightedRewardPool"/> in its place.
/// </summary>
public abstract class ALuckyGameRewardDefinition : DataAsset
{
    /// <summary>How often it is drawn, against the others.</summary>
    public float ProbabilityWeight { get; init; } = 1;
    public bool IsJackpot { get; init; }
    public required Template<LuckyRewardDisplayController> DisplayTemplate { get; init; }

    protected abstract string Text { get; }

    /// <summary>The player gets it.</summary>
    public abstract void ApplyReward();

    public virtual void InitializeRewardDisplay(LuckyRewardDisplayController display) => display.SetText(Text);

    public LuckyRewardDisplayController Instantiate()
    {
        var display = DisplayTemplate.Copy();
        InitializeRewardDisplay(display);
        return display;
    }
}

public sealed class LuckyRewardDefinitionDiamonds : ALuckyGameRewardDefinition
{
    public int Amount { get; init; } = 10;

    protected override string Text => string.Create(CultureInfo.InvariantCulture, $"x{Amount}");

    public override void ApplyReward() => Currency.Instance!.AddCurrency(new(CurrencyID.Diamonds, Amount));
}

public sealed class LuckyRewardDefinitionEarningsMultiplier : ALuckyGameRewardDefinition
{
    public int Seconds { get; init; } = 60;

    protected override string Text => string.Create(CultureInfo.InvariantCulture, $"+{Seconds}s");

    public override void ApplyReward() => GameMode.Current!.EarningArea.ActivateEarningsMultiplier(Seconds);
}

public sealed class LuckyRewardDefinitionGoldenBox : ALuckyGameRewardDefinition
{
    public int Count { get; init; } = 4;

    protected override string Text => string.Create(CultureInfo.InvariantCulture, $"x{Count}");

    public override void ApplyReward() => GameMode.Current!.UnitBoxManager.RequestGoldenBoxDelivery(Count, announces: true);
}

public sealed class LuckyRewardDefinitionSpeedUp : ALuckyGameRewardDefinition
{
    public int Seconds { get; init; } = 150;

    protected override string Text => string.Create(CultureInfo.InvariantCulture, $"+{Seconds}s");

    public override void ApplyReward()
    {
        var turbo = GameMode.Current!.EarningArea.DoubleSpeed;
        turbo.AddTimeOrStart(Seconds);
        turbo.Announce();
    }
}

public sealed class LuckyRewardDefinitionTimePotion : ALuckyGameRewardDefinition
{
    public int Minutes { get; init; } = 240;

    protected override string Text => DateTimeHelper.TimeToStringRelevantValues(Minutes * 60);

    public override void ApplyReward() => GameMode.Current!.EarningArea.ComputeEarningsAfterTimeSkip(Minutes).Apply();
}

public sealed class LuckyRewardDefinitionTownTools : ALuckyGameRewardDefinition
{
    public int Amount { get; init; } = 10;

    protected override string Text => string.Create(CultureInfo.InvariantCulture, $"x{Amount}");

    public override void ApplyReward() => Currency.Instance!.AddCurrency(new(CurrencyID.TownTools, Amount), save: true);
}

/// <summary>Such a prize with its display, to be drawn by its weight.</summary>
public sealed class LuckyGameReward(ALuckyGameRewardDefinition definition) : IWeightedItem
{
    readonly LuckyRewardDisplayController _display = definition.Instantiate();

    public bool IsJackpot => definition.IsJackpot;

    float IWeightedItem.Weight => GetProbabilityWeight();

    public float GetProbabilityWeight() => definition.ProbabilityWeight;

    public void ApplyReward() => definition.ApplyReward();

    /// <summary>Puts the display into the middle of its new parent.</summary>
    public void Reparent(SceneObject parent)
    {
        _display.Object.SetParent(parent);
        (_display.Object.LocalPosition, _display.Object.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    public void SetGlowActive(bool active) => _display.SetGlowActive(active);
}

public sealed class LuckyRewardDisplayController : Component
{
    public const string Highlight = "Highlight";

    public required Label Text { get; init; }
    public SceneObject? Glow { get; init; }

    /// <summary>Hears <see cref="Highlight"/> when the glow begins.</summary>
    public Animator? HighlightAnimator { get; init; }

    public void SetGlowActive(bool active)
    {
        if (Glow != null) Glow.Active = active;
        if (active) HighlightAnimator.OrNull()?.Trigger(Highlight);
    }

    public void SetText(string text) => Text.Text = text;
}

/// <summary>Says what a spin costs.</summary>
public sealed class LuckyWheelPurchaseSpinButton : Component
{
    public required Button Button { get; init; }
    public required Label TextToUpdate { get; init; }

    public void UpdateCost(string cost) => TextToUpdate.Text = cost;
}
