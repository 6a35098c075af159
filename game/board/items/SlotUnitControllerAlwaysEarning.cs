namespace Game;

/// <summary>Shows how much of the current lap the unit in a slot has completed.</summary>
/// <param name="Fill">The image that fills up during a lap.</param>
/// <param name="Glow">The image that appears when a lap is nearly complete.</param>
/// <param name="Display">The component that shows what the unit has earned with a lap.</param>
public sealed record EarningGauge(Image Fill, Image Glow, FinishLine Display)
{
    /// <summary>
    /// The fill of the gauge at the beginning of a lap, from 0 to 1. <see cref="Max"/> is the fill at the end of the lap.
    /// </summary>
    public float Min { get; init; }
    public float Max { get; init; } = 1;

    /// <summary>The gauge begins to glow when it is filled to this fraction, from 0 to 1.</summary>
    public float HighlightThreshold { get; init; } = 0.75f;
}

/// <summary>A unit that can earn money in its slot, without being on the road.</summary>
public class SlotUnitControllerAlwaysEarning : SlotUnitController
{
    /// <summary>
    /// The fraction of the gauge over which the glow fades in, beginning at <see cref="EarningGauge.HighlightThreshold"/>.
    /// </summary>
    const float GlowFadeRange = 0.05f;

    EarningUnit? _linkedEarningUnit;

    /// <summary>Fills up in the slot until the unit next earns money. Null if the slot does not show this.</summary>
    public EarningGauge? Gauge { get; init; }

    public Color EarningFillColor { get; set; } = Color.White;
    public Color EarningFillHighlightColor { get; set; } = Color.FromRgb(0x98E800);

    protected override void SetIsEarning(bool value, bool isOnLoad)
    {
        base.SetIsEarning(value, isOnLoad);
        if (value && GameMode.EarningArea.GetEarningUnit(this) is { } unit) LinkEarningUnit(unit);
        else UnlinkEarningUnit();
        ShowProgress();
    }

    public override void OnDespawned()
    {
        UnlinkEarningUnit();
        base.OnDespawned();
    }

    /// <summary>Displays the laps and earnings of the given unit from now on.</summary>
    public void LinkEarningUnit(EarningUnit unit)
    {
        UnlinkEarningUnit();
        _linkedEarningUnit = unit;
        unit.OnFinishReachedByThisUnit.AddListener(OnFinishReached);
    }

    public void UnlinkEarningUnit()
    {
        _linkedEarningUnit.OrNull()?.OnFinishReachedByThisUnit.RemoveListener(OnFinishReached);
        _linkedEarningUnit = null;
    }

    protected virtual void OnFinishReached(CurrencyAmount earnings) => Gauge?.Display.FinishReached(earnings);

    protected override void OnFrame() => ShowProgress();

    void ShowProgress()
    {
        if (Gauge == null) return;
        float fill = float.Lerp(Gauge.Min, Gauge.Max, _linkedEarningUnit.OrNull()?.CurrentPosition ?? 0);
        float light = Math.Clamp((fill - Gauge.HighlightThreshold) / GlowFadeRange, 0, 1);
        Gauge.Fill.Fill = fill;
        Gauge.Fill.Color = Color.Lerp(EarningFillColor, EarningFillHighlightColor, light);
        Gauge.Glow.Object.Active = light > 0;
        Gauge.Glow.Color = EarningFillHighlightColor.Faded(light);
    }
}
