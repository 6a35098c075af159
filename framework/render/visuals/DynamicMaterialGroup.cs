namespace Framework;

/// <summary>
/// Gives the graphics on the component's object and its children the same material and tint. Labels only get the tint. Graphics that are
/// inactive when this component is created are left out.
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
