namespace Game;

/// <summary>The screen of a feature. Each time it opens, a visit to the feature is recorded in the player's save file.</summary>
public class FeatureScreenController : UnitorBaseScreenController
{
    /// <summary>The id of the feature whose visits are recorded. If it is empty, nothing is recorded.</summary>
    public string FeatureID { get; init; } = "";

    protected override void PrepareScreen(object[] parameters)
    {
        base.PrepareScreen(parameters);
        if (FeatureID != "") SaveData.AppData.RecordFeatureVisit(FeatureID);
    }
}
