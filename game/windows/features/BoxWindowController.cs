namespace Game;

/// <summary>Shows another box than that of the bonus.</summary>
public sealed record BoxWindowContext(BonusType CargoType, BoxQuality BoxQuality) : BonusWindowContext(CargoType);

/// <summary>Offers what is in a box.</summary>
public sealed class BoxWindowController : ABonusWindowController
{
    public required IReadOnlyList<UnitBoxView> BoxViews { get; init; }

    protected override void PrepareToOpenWindow(BonusWindowContext context)
    {
        base.PrepareToOpenWindow(context);
        foreach (var box in BoxViews) box.Quality = context is BoxWindowContext { BoxQuality: var quality } ? quality : BoxQuality.Boost;
    }

    protected override AEventBonusResult GetResultEvent(
        bool? adWatched, double? gemsSpent, bool isCancel, IReadOnlyDictionary<string, double> reward) =>
        new EventBoostBoxResult(adWatched, gemsSpent, isCancel, reward);
}
