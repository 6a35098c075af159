namespace Game;

/// <summary>The context for a bonus window with a certain kind of box. With any other context, the window shows a boost box.</summary>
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
