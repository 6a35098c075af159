namespace Game;

/// <summary>What shows each kind of record on the board. A new kind of item only needs its template here.</summary>
public sealed class SlotItemTemplates : DataAsset
{
    /// <summary>Each for another kind.</summary>
    public IReadOnlyList<Template> Templates { get; init; } = [];

    /// <summary>By the type of the record.</summary>
    public Dictionary<Type, Template> TemplatesDict => field ??= Templates.ToDictionary(GetDataType);

    public Template? GetTemplate(Type dataType) => TemplatesDict.GetValueOrDefault(dataType);

    /// <summary>Takes the place of the present one for the same kind.</summary>
    public void RegisterTemplate(Template template) => TemplatesDict[GetDataType(template)] = template;

    /// <summary>Does nothing to another one that has taken its place.</summary>
    public void UnregisterTemplate(Template template)
    {
        var type = GetDataType(template);
        if (GetTemplate(type) == template) TemplatesDict.Remove(type);
    }

    static Type GetDataType(Template template) => template.SampleObject.Get<ASlotItemController>()!.GetDataType();
}
