namespace Game;

/// <summary>Shows a copy of one template at a time. Copies are kept, so that coming back shows the same one again.</summary>
public sealed class TemplateSwitcher : Component
{
    readonly Dictionary<Template, SceneObject> _instances = [];

    /// <summary>For every copy. None leaves each the name of its template.</summary>
    public string? ForcedInstanceName { get; init; }

    public Template? CurrentTemplate { get; private set; }
    public SceneObject? CurrentInstance { get; private set; }

    /// <param name="template">None shows nothing.</param>
    public SceneObject? SetCurrentInstance(Template? template)
    {
        if (template == CurrentTemplate && CurrentInstance != null) return CurrentInstance;
        if (CurrentInstance != null) CurrentInstance.Active = false;
        (CurrentTemplate, CurrentInstance) = (template, null);
        if (template == null) return null;
        if (!_instances.TryGetValue(template, out var instance) || instance == null)
        {
            _instances[template] = instance = template.CopyObject(Object);
            instance.Name = ForcedInstanceName ?? instance.Name;
        }
        instance.Active = true;
        return CurrentInstance = instance;
    }

    /// <returns>The component on the copy or below it.</returns>
    public T? SetCurrentInstance<T>(Template? template) where T : class => SetCurrentInstance(template)?.GetDown<T>(inactive: true);
}
