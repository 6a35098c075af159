/*
 * Keeps a label in step with the earning area's rate: linking a game mode subscribes and fills the
 * label at once, each change signal rewrites it, and unlinking removes the same listener.
 */
namespace Game;

/// <summary>What the road earns in a second.</summary>
public sealed class EarningsPerSecDisplay : AAutoGameModeBehaviour
{
    public required Label EarningsDisplayText { get; init; }

    protected override void OnGameModeLinked()
    {
        GameMode!.EarningArea.OnEarningsPerSecondChanged.AddListener(Refresh);
        Refresh();
    }

    protected override void OnGameModeWillUnlink() => GameMode!.EarningArea.OnEarningsPerSecondChanged.RemoveListener(Refresh);

    void Refresh() =>
        EarningsDisplayText.Text = LargeCurrencyFormatter.Convert(GameMode!.EarningArea.GetEarningsPerSec(includeMultipliers: true)) + "/s";
}
