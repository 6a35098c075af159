namespace Game;

/// <summary>The screen of a feature. Each opening counts as a visit there.</summary>
public class FeatureScreenController : UnitorBaseScreenController
{
    /// <summary>None counts nothing.</summary>
    public string FeatureID { get; init; } = "";

    protected override void PrepareScreen(object[] parameters)
    {
        base.PrepareScreen(parameters);
        if (FeatureID != "") SaveData.AppData.RecordFeatureVisit(FeatureID);
    }
}
