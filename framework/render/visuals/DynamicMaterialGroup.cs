namespace Framework;

/// <summary>
/// Gives one material to all pictures that are seen on its object and below when it comes to life. The first one tells their tint, and
/// texts take nothing else. Switched off it gives each its own colour back.
/// </summary>
public sealed class DynamicMaterialGroup : DynamicMaterial
{
    RendererWrapperGroup? _pictures;
    Color? _tint;

    public IReadOnlyList<SceneObject> IgnoreSceneObjects { get; set; } = [];

    public override Color Color
    {
        get => _tint ?? _pictures?.GetColor() ?? Color.White;
        set
        {
            _tint = value;
            _pictures?.SetColor(value);
        }
    }

    protected override void OnCreated() => _pictures = new(Object, IgnoreSceneObjects);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_tint is { } tint) Color = tint;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _pictures!.SetMaterialDefault();
    }

    protected override void Show(Material? material) => _pictures?.SetMaterial(material);
}
