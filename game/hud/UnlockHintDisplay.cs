using System.Globalization;

namespace Game;

/// <summary>Shows the level of the unit that unlocks a feature.</summary>
public sealed class UnlockHintDisplay : Component
{
    public required string FeatureID { get; init; }

    /// <summary>Inserts the unit level into the label's text, as the parameter "PARAM1".</summary>
    public required TermParameters LocalizeParams { get; init; }

    protected override void OnEnabled()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewUnitDiscovered);
        Refresh();
    }

    /// <summary>Refreshes the displayed unlock level on this occasion, in case the remote configuration has changed it.</summary>
    void OnNewUnitDiscovered(EventNewUnitLevelDiscovered e) => Refresh();

    void Refresh() => LocalizeParams.Set(
        "PARAM1", GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(FeatureID).ToString(CultureInfo.InvariantCulture));
}
