using Newtonsoft.Json;

namespace Game;

/// <summary>The parts of a look that can change with the best unit.</summary>
public enum MultiTemplateType
{
    Undefined = 0,
    Background = 1,
    Slot = 2,
    SlotArrival = 3,
    SlotPlaceholder = 4,
}

/// <summary>What one landscape shows, and from which unit on.</summary>
public sealed class MultiTemplateLevelPreset
{
    public required string ID { get; init; }
    public Template? Background { get; init; }
    public Template? Slot { get; init; }
    public Template? SlotArrival { get; init; }

    /// <summary>Stands behind the last place until the player has built the next.</summary>
    public Template? SlotPlaceholder { get; init; }

    /// <summary>The set of its pictures, which come and go with it.</summary>
    public string? Pictures { get; init; }

    public Template? this[MultiTemplateType kind] => kind switch
    {
        MultiTemplateType.Background => Background,
        MultiTemplateType.Slot => Slot,
        MultiTemplateType.SlotArrival => SlotArrival,
        MultiTemplateType.SlotPlaceholder => SlotPlaceholder,
        MultiTemplateType.Undefined => null,
    };
}

/// <summary>From which unit level on a landscape is shown.</summary>
public sealed record MultiTemplateLevelEntry
{
    public MultiTemplateLevelEntry() { }

    public MultiTemplateLevelEntry(int minLevel, string presetID) => (MinLevel, PresetID) = (minLevel, presetID);

    [JsonProperty("lvl")] public int MinLevel { get; set; }
    [JsonProperty("id")] public string PresetID { get; set; } = "";
}

/// <summary>What remote values can put in the place of the tables: one for each look, by the prefix of its saves.</summary>
public sealed class MultiTemplatesGlobalConfig
{
    [JsonProperty("presets")] public Dictionary<string, MultiTemplateLevelEntry[]> Presets { get; set; } = [];
}

/// <summary>The landscapes of a look, and the level from which each is shown.</summary>
public sealed class MultiTemplatesDefinition : DataAsset
{
    IReadOnlyList<MultiTemplateLevelEntry>? _config;

    public required IReadOnlyList<MultiTemplateLevelPreset> AvailablePresets { get; init; }
    public required IReadOnlyList<MultiTemplateLevelEntry> DefaultConfig { get; init; }

    /// <summary>Shows the way from one to the next. None to change at once.</summary>
    public WindowDefinition? WorldMapWindowDefinition { get; init; }

    /// <summary>The set of the map's pictures, which are there only while it is needed.</summary>
    public string? WorldMapPictures { get; init; }

    /// <summary>The table that holds from when the look is played: the remote one, unless it names a preset that is not there.</summary>
    public IReadOnlyList<MultiTemplateLevelEntry> GetConfig()
    {
        if (_config != null) return _config;
        if (!RemoteConfigFetcher.HasEnded || GameMode.Current is not { GameModeSkin: var skin } || skin.MultiTemplatesDefinition != this)
            return DefaultConfig;
        var tables = new RemoteConfigField<MultiTemplatesGlobalConfig>("backgrounds_config_v2", new()).Value.Presets;
        var table = tables.GetValueOrDefault(skin.EventGameModePrefix);
        return _config = ValidateConfig(table) ? table! : DefaultConfig;
    }

    public bool ValidateConfig(IReadOnlyList<MultiTemplateLevelEntry>? table) =>
        table is { Count: > 0 } && table.All(entry => AvailablePresets.Any(preset => preset.ID == entry.PresetID));

    /// <summary>The place in the table of the last entry that the level has reached.</summary>
    public int GetPresetIndexByUnitLevel(int level)
    {
        GetPresetIDByUnitLevel(level, out _, out int index);
        return index;
    }

    /// <param name="id">None for a level below the whole table.</param>
    public void GetPresetIDByUnitLevel(int level, out string? id, out int fallbackIndex)
    {
        (id, fallbackIndex) = (null, 0);
        var table = GetConfig();
        for (int i = 0; i < table.Count; i++)
            if (table[i].MinLevel <= level) (id, fallbackIndex) = (table[i].PresetID, i);
    }

    /// <param name="fallbackIndex">Of the one that takes its place if it is not there. Behind the last one they start over.</param>
    /// <returns>None without any presets.</returns>
    public MultiTemplateLevelPreset? GetPresetByID(string? id, int fallbackIndex) =>
        AvailablePresets.FirstOrDefault(preset => string.Equals(preset.ID, id, StringComparison.OrdinalIgnoreCase))
            ?? (AvailablePresets.Count == 0 ? null : AvailablePresets[fallbackIndex % AvailablePresets.Count]);

    /// <inheritdoc cref="GetPresetByID"/>
    public MultiTemplateLevelPreset? GetPresetByUnitLevel(int level)
    {
        GetPresetIDByUnitLevel(level, out string? id, out int fallbackIndex);
        return GetPresetByID(id, fallbackIndex);
    }

    /// <summary>What a landscape leaves out is that of the first one.</summary>
    public Template? GetTemplateByUnitLevel(MultiTemplateType kind, int level) =>
        GetPresetByUnitLevel(level)?[kind] ?? AvailablePresets.FirstOrDefault()?[kind];
}
