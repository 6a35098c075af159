using System.Globalization;

namespace Game;

/// <summary>Tells with which unit a feature opens.</summary>
public sealed class UnlockHintDisplay : Component
{
    public required string FeatureID { get; init; }

    /// <summary>Fills the number into the text beside it.</summary>
    public required TermParameters LocalizeParams { get; init; }

    protected override void OnEnabled()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Refresh();
    }

    /// <summary>A remote table may have come in the meantime.</summary>
    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => Refresh();

    void Refresh() => LocalizeParams.Set(
        "PARAM1", GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(FeatureID).ToString(CultureInfo.InvariantCulture));
}
