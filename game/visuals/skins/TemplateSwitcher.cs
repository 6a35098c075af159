namespace Game;

/// <summary>Shows a copy of one template at a time. Copies are kept, so that coming back shows the same one again.</summary>
public sealed class TemplateSwitcher : Component
{
    readonly Dictionary<Template, SceneObject> _instances = [];

    /// <summary>For every copy. None leaves each the name of its template.</summary>
    public string? ForcedInstanceName { get; init; }

    public Template? CurrentTemplate { get; private set; }

    /// <summary>Anything else can take the place of the copy. It then comes back with the template.</summary>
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

    /// <param name="template">None shows nothing.</param>
    public SceneObject? SetCurrentInstance(Template? template)
    {
        if (template != null && template == CurrentTemplate && CurrentInstance != null) return CurrentInstance;
        (CurrentInstance, CurrentTemplate) = (null, template);
        if (template == null) return null;
        if (!_instances.TryGetValue(template, out var instance) || instance == null)
        {
            instance = template.CopyObject(Object);
            instance.Name = ForcedInstanceName ?? instance.Name;
        }
        return CurrentInstance = instance;
    }

    /// <returns>The component on the copy or below it.</returns>
    public T? SetCurrentInstance<T>(Template? template) where T : class => SetCurrentInstance(template)?.GetInChildren<T>(inactive: true);
}
