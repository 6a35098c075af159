namespace Game;

/// <summary>The data of a bonus window that shows another box than the boost box, which is the default.</summary>
public sealed record BoxWindowContext(BonusType CargoType, BoxQuality BoxQuality) : BonusWindowContext(CargoType);

/// <summary>Offers the content of a box for a video or diamonds.</summary>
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
