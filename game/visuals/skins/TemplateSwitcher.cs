namespace Game;

/// <summary>
/// Shows a copy of one template at a time. The copies of other templates are hidden, and reused when their template is shown again.
/// </summary>
public sealed class TemplateSwitcher : Component
{
    readonly Dictionary<Template, SceneObject> _instances = [];

    /// <summary>The name that each copy of a template gets; null to keep the name that the template defines.</summary>
    public string? ForcedInstanceName { get; init; }

    public Template? CurrentTemplate { get; private set; }

    /// <summary>The visible copy of <see cref="CurrentTemplate"/>. An object that is set here replaces this copy permanently.</summary>
    public SceneObject? CurrentInstance
    {
        get;
        set
        {
            if (value == field) return;
            if (field != null) field.Active = false;
            field = value;
            if (value == null) return;
            value.Active = true;
            if (CurrentTemplate != null) _instances[CurrentTemplate] = value;
        }
    }

    /// <param name="template">The template to show; null to show nothing.</param>
    public SceneObject? SetCurrentInstance(Template? template)
    {
        if (template != null && template == CurrentTemplate && CurrentInstance != null) return CurrentInstance;
        CurrentInstance = null;
        CurrentTemplate = template;
        if (template == null) return null;
        if (!_instances.TryGetValue(template, out var instance) || instance == null)
        {
            instance = template.CopyObject(Object);
            instance.Name = ForcedInstanceName ?? instance.Name;
        }
        return CurrentInstance = instance;
    }

    /// <returns>The component on the copy of the template or on one of its children; null if there is none.</returns>
    public T? SetCurrentInstance<T>(Template? template) where T : class => SetCurrentInstance(template)?.GetInChildren<T>(inactive: true);
}
