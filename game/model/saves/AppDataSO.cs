using Framework.Persistence.Saving;
using Newtonsoft.Json;

namespace Game.Model.Saves;

/// <summary>All about the player that does not belong to one mode.</summary>
public sealed class AppDataSO : AJsonSaveObjectDirty
{
    [JsonProperty] bool _rateAppShown;
    [JsonProperty] int _rateAppPostponedUntilLvl;

    public bool RateAppShown
    {
        get => _rateAppShown;
        set => Set(ref _rateAppShown, value);
    }

    public int RateAppPostponedUntilLvl
    {
        get => _rateAppPostponedUntilLvl;
        set => Set(ref _rateAppPostponedUntilLvl, value);
    }

    public override void WriteDefaults() { }
}
