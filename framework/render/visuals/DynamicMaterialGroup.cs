namespace Framework;

/// <summary>
/// Gives the graphics on the component's object and its children the same material and tint; labels only get the tint. Leaves out graphics
/// that are not active when this component is created, and those on <see cref="IgnoreSceneObjects"/>. When the component is disabled, each
/// graphic gets its own colour back.
/// </summary>
public sealed class DynamicMaterialGroup : DynamicMaterial
{
    RendererWrapperGroup? _graphics;
    Color? _tint;

    public IReadOnlyList<SceneObject> IgnoreSceneObjects { get; set; } = [];

    public override Color Color
    {
        get => _tint ?? _graphics?.GetColor() ?? Color.White;
        set
        {
            _tint = value;
            _graphics?.SetColor(value);
        }
    }

    protected override void OnCreated() => _graphics = new(Object, IgnoreSceneObjects);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_tint is { } tint) Color = tint;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _graphics!.SetMaterialDefault();
    }

    protected override void Show(Material? material) => _graphics?.SetMaterial(material);
}
