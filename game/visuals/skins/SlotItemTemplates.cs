namespace Game;

/// <summary>
/// The templates of everything that a slot can contain, such as units and boxes. Each game mode registers the templates of its skin here.
/// </summary>
public sealed class SlotItemTemplates : DataAsset
{
    /// <summary>The initial templates. Empty in this game, because game modes call <see cref="RegisterTemplate"/> instead.</summary>
    public IReadOnlyList<Template> Templates { get; init; } = [];

    /// <summary>The template for each kind of slot content. The key is the type of the saved record that describes this content.</summary>
    public Dictionary<Type, Template> TemplatesDict => field ??= Templates.ToDictionary(GetDataType);

    public Template? GetTemplate(Type dataType) => TemplatesDict.GetValueOrDefault(dataType);

    /// <summary>Adds the template for units or for one kind of box. It replaces the previous template for the same kind.</summary>
    public void RegisterTemplate(Template template) => TemplatesDict[GetDataType(template)] = template;

    /// <summary>Removes a template, unless another one has already replaced it.</summary>
    public void UnregisterTemplate(Template template)
    {
        var type = GetDataType(template);
        if (GetTemplate(type) == template) TemplatesDict.Remove(type);
    }

    static Type GetDataType(Template template) => template.SampleObject.Get<ASlotItemController>()!.GetDataType();
}
