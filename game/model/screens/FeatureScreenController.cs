using Game.Model.Saves;

namespace Game.Model.Screens;

/// <summary>A screen that belongs to a feature: the game remembers when the player was there.</summary>
public sealed class FeatureScreenController : UnitorBaseScreenController
{
    public required string FeatureID { private get; init; }

    protected override void PrepareScreen(object[] parameters) => SaveData.AppData.RecordFeatureVisit(FeatureID);
}
