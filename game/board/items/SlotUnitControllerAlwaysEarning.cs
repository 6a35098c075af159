namespace Game;

/// <summary>Shows on a place how far its unit is with the lap.</summary>
/// <param name="Fill">Grows with the lap.</param>
/// <param name="Glow">Shines when the lap is nearly done.</param>
/// <param name="Display">Shows what the lap has paid.</param>
public sealed record EarningGauge(Image Fill, Image Glow, FinishLine Display)
{
    /// <summary>Of the fill, at the two ends of a lap.</summary>
    public float Min { get; init; }
    public float Max { get; init; } = 1;

    /// <summary>The fill from which on it shines.</summary>
    public float HighlightThreshold { get; init; } = 0.75f;
}

/// <summary>A unit that earns on its place, from the moment it is there.</summary>
public class SlotUnitControllerAlwaysEarning : SlotUnitController
{
    /// <summary>The share of a lap in which the glow rises.</summary>
    const float Dawn = 0.05f;

    EarningUnit? _linkedEarningUnit;

    /// <summary>None for a unit that can also run, and is paid on the road.</summary>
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

    /// <summary>Its gauge shows the laps of this one from now on.</summary>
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
        float light = Math.Clamp((fill - Gauge.HighlightThreshold) / Dawn, 0, 1);
        Gauge.Fill.Fill = fill;
        Gauge.Fill.Color = Color.Lerp(EarningFillColor, EarningFillHighlightColor, light);
        Gauge.Glow.Object.Active = light > 0;
        Gauge.Glow.Color = EarningFillHighlightColor.Faded(light);
    }
}
