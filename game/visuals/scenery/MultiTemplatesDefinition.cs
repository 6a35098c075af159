using Newtonsoft.Json;

namespace Game;

/// <summary>The parts of a skin that can change with the highest unit level that the player has reached.</summary>
public enum MultiTemplateType
{
    Undefined = 0,
    Background = 1,
    Slot = 2,
    SlotArrival = 3,
    SlotPlaceholder = 4,
}

/// <summary>The templates and textures of one landscape.</summary>
public sealed class MultiTemplateLevelPreset
{
    public required string ID { get; init; }
    public Template? Background { get; init; }
    public Template? Slot { get; init; }
    public Template? SlotArrival { get; init; }

    /// <summary>Shows the construction site of the next slot, after the last slot of the board.</summary>
    public Template? SlotPlaceholder { get; init; }

    /// <summary>The name of the set of textures that is loaded only for this landscape; null if there is none.</summary>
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

/// <summary>The ID of a landscape, and the lowest unit level at which this landscape is shown.</summary>
public sealed record MultiTemplateLevelEntry
{
    public MultiTemplateLevelEntry() { }

    public MultiTemplateLevelEntry(int minLevel, string presetID) => (MinLevel, PresetID) = (minLevel, presetID);

    [JsonProperty("lvl")] public int MinLevel { get; set; }
    [JsonProperty("id")] public string PresetID { get; set; } = "";
}

/// <summary>Remote settings for the unit levels at which the game changes the landscape in the background.</summary>
public sealed class MultiTemplatesGlobalConfig
{
    [JsonProperty("presets")] public Dictionary<string, MultiTemplateLevelEntry[]> Presets { get; set; } = [];
}

/// <summary>The landscapes of a skin, and the unit level from which each of them is shown.</summary>
public sealed class MultiTemplatesDefinition : DataAsset
{
    IReadOnlyList<MultiTemplateLevelEntry>? _config;

    public required IReadOnlyList<MultiTemplateLevelPreset> AvailablePresets { get; init; }
    public required IReadOnlyList<MultiTemplateLevelEntry> DefaultConfig { get; init; }

    /// <summary>The window that shows the journey to the next landscape; null to change the landscape without a window.</summary>
    public WindowDefinition? WorldMapWindowDefinition { get; init; }

    /// <summary>The name of the set of textures for the world map, which is loaded only while the map is needed.</summary>
    public string? WorldMapPictures { get; init; }

    /// <summary>
    /// Returns the table of landscapes and their unit levels. A skin that is in use takes the table from the remote configuration, if that
    /// contains a valid one.
    /// </summary>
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

    /// <summary>
    /// Returns the index in <see cref="AvailablePresets"/> of the landscape for a unit level, or -1 if there are no landscapes at all.
    /// </summary>
    public int GetPresetIndexByUnitLevel(int level) => AvailablePresets.ToList().IndexOf(GetPresetByUnitLevel(level)!);

    /// <param name="id">The ID of the landscape for the unit level, or null if <see cref="GetConfig"/> contains no landscape for such a low
    /// level.</param>
    public void GetPresetIDByUnitLevel(int level, out string? id, out int fallbackIndex)
    {
        (id, fallbackIndex) = (null, 0);
        var table = GetConfig();
        for (int i = 0; i < table.Count; i++)
            if (table[i].MinLevel <= level) (id, fallbackIndex) = (table[i].PresetID, i);
    }

    /// <param name="fallbackIndex">The index of the landscape to use if the ID is unknown, modulo the number of landscapes.</param>
    /// <returns>The landscape, or null if there are no landscapes at all.</returns>
    public MultiTemplateLevelPreset? GetPresetByID(string? id, int fallbackIndex) =>
        AvailablePresets.FirstOrDefault(preset => string.Equals(preset.ID, id, StringComparison.OrdinalIgnoreCase))
            ?? (AvailablePresets.Count == 0 ? null : AvailablePresets[fallbackIndex % AvailablePresets.Count]);

    /// <inheritdoc cref="GetPresetByID"/>
    public MultiTemplateLevelPreset? GetPresetByUnitLevel(int level)
    {
        GetPresetIDByUnitLevel(level, out string? id, out int fallbackIndex);
        return GetPresetByID(id, fallbackIndex);
    }

    /// <summary>
    /// Returns a template of the landscape for a unit level. If that landscape has no such template, the template of the first landscape is
    /// returned.
    /// </summary>
    public Template? GetTemplateByUnitLevel(MultiTemplateType kind, int level) =>
        GetPresetByUnitLevel(level)?[kind] ?? AvailablePresets.FirstOrDefault()?[kind];
}
