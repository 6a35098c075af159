using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// A prize for games of chance, with a display of its own. Not used by the game: the lucky wheel draws from a
/// <see cref="WeightedRewardPool"/>.
/// </summary>
public abstract class ALuckyGameRewardDefinition : DataAsset
{
    /// <summary>How likely the prize is to be drawn, compared with the weights of the other prizes.</summary>
    public float ProbabilityWeight { get; init; } = 1;
    public bool IsJackpot { get; init; }
    public required Template<LuckyRewardDisplayController> DisplayTemplate { get; init; }

    protected abstract string Text { get; }

    /// <summary>Gives the prize to the player.</summary>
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

/// <summary>A prize for a game of chance, together with the display that shows it.</summary>
public sealed class LuckyGameReward(ALuckyGameRewardDefinition definition) : IWeightedItem
{
    readonly LuckyRewardDisplayController _display = definition.Instantiate();

    public bool IsJackpot => definition.IsJackpot;

    float IWeightedItem.Weight => GetProbabilityWeight();

    public float GetProbabilityWeight() => definition.ProbabilityWeight;

    public void ApplyReward() => definition.ApplyReward();

    /// <summary>Moves the display of the prize to the centre of a new parent.</summary>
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

    /// <summary>The animator that receives the trigger <see cref="Highlight"/> when the prize begins to glow.</summary>
    public Animator? HighlightAnimator { get; init; }

    public void SetGlowActive(bool active)
    {
        if (Glow != null) Glow.Active = active;
        if (active) HighlightAnimator.OrNull()?.Trigger(Highlight);
    }

    public void SetText(string text) => Text.Text = text;
}

/// <summary>A button that shows the price of a spin.</summary>
public sealed class LuckyWheelPurchaseSpinButton : Component
{
    public required Button Button { get; init; }
    public required Label TextToUpdate { get; init; }

    public void UpdateCost(string cost) => TextToUpdate.Text = cost;
}
