namespace Game;

/// <summary>The template for each kind of item on the board. A new kind of item only needs a template here.</summary>
public sealed class SlotItemTemplates : DataAsset
{
    /// <summary>The initial templates, one for each kind of item.</summary>
    public IReadOnlyList<Template> Templates { get; init; } = [];

    /// <summary>The templates of the items. The key is the type of the saved record that an item shows.</summary>
    public Dictionary<Type, Template> TemplatesDict => field ??= Templates.ToDictionary(GetDataType);

    public Template? GetTemplate(Type dataType) => TemplatesDict.GetValueOrDefault(dataType);

    /// <summary>Adds a template. It replaces the previous one for the same kind of item.</summary>
    public void RegisterTemplate(Template template) => TemplatesDict[GetDataType(template)] = template;

    /// <summary>Removes a template, unless another one has already replaced it.</summary>
    public void UnregisterTemplate(Template template)
    {
        var type = GetDataType(template);
        if (GetTemplate(type) == template) TemplatesDict.Remove(type);
    }

    static Type GetDataType(Template template) => template.SampleObject.Get<ASlotItemController>()!.GetDataType();
}
