namespace Game;

/// <summary>Shows how much the player earns per second in the current game mode.</summary>
public sealed class EarningsPerSecDisplay : AAutoGameModeBehaviour
{
    public required Label EarningsDisplayText { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.EarningArea.OnEarningsPerSecondChanged, Refresh);
        Refresh();
    }

    void Refresh() =>
        EarningsDisplayText.Text = LargeCurrencyFormatter.Convert(GameMode!.EarningArea.GetEarningsPerSec(includeMultipliers: true)) + "/s";
}
