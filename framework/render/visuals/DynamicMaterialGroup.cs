namespace Framework;

/// <summary>
/// Gives one material to all pictures that are seen on its object and below when it comes to life. The first one tells their tint, and
/// texts take nothing else. Switched off it gives each its own colour back.
/// </summary>
public sealed class DynamicMaterialGroup : DynamicMaterial
{
    readonly List<Graphic> _pictures = [];
    Color[] _colors = [];
    Color? _tint;

    public IReadOnlyList<SceneObject> IgnoreSceneObjects { get; set; } = [];

    public override Color Color
    {
        get => _tint ?? (_pictures.Count > 0 ? _pictures[0].Color : Color.White);
        set
        {
            _tint = value;
            foreach (var picture in _pictures) picture.Color = value;
        }
    }

    protected override void OnCreated()
    {
        Object.GetAllDown(_pictures);
        _pictures.RemoveAll(picture => IgnoreSceneObjects.Contains(picture.Object));
        _colors = [.. _pictures.Select(static picture => picture.Color)];
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_tint is { } tint) Color = tint;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        for (int i = 0; i < _colors.Length; i++) _pictures[i].Color = _colors[i];
    }

    protected override void Show(Material? material)
    {
        foreach (var picture in _pictures)
            if (picture is not Label) picture.Material = material;
    }
}
