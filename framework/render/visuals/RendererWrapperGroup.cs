namespace Framework;

/// <summary>Changes the graphics on an object and its children together. The getters return the values of the first graphic.</summary>
public sealed class RendererWrapperGroup
{
    readonly SceneObject _root;
    readonly List<Graphic> _graphics = [];
    Color[] _colors = [];
    IReadOnlyList<SceneObject> _ignored = [];

    public RendererWrapperGroup(SceneObject sceneObject, IReadOnlyList<SceneObject>? ignored = null)
    {
        _root = sceneObject;
        SetIgnoreListSceneObjects(ignored ?? []);
        Inicialize();
    }

    /// <summary>
    /// Restores the appearance of all graphics that were collected earlier. Then collects the active graphics on the object and its
    /// children.
    /// </summary>
    public void Inicialize()
    {
        SetMaterialDefault();
        _graphics.Clear();
        _root.GetComponentsWithChildren(_graphics);
        _graphics.RemoveAll(graphic => _ignored.Contains(graphic.Object));
        _colors = [.. _graphics.Select(static graphic => graphic.Color)];
    }

    /// <summary>
    /// Excludes the graphics on these objects from this <see cref="RendererWrapperGroup"/>, but not the graphics on their children. Takes
    /// effect with the next <see cref="Inicialize"/>.
    /// </summary>
    public void SetIgnoreListSceneObjects(IReadOnlyList<SceneObject> ignored) => _ignored = ignored;

    public Color GetColor() => _graphics.Count > 0 ? _graphics[0].Color : Color.White;

    public Material? GetMaterial() => _graphics.Count > 0 ? _graphics[0].Material : null;

    public void SetColor(Color color)
    {
        foreach (var graphic in _graphics) graphic.Color = color;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var graphic in _graphics) graphic.SetAlpha(alpha);
    }

    /// <summary>Sets the material of all graphics except labels.</summary>
    public void SetMaterial(Material? material)
    {
        foreach (var graphic in _graphics)
            if (graphic is not Label) graphic.Material = material;
    }

    /// <summary>Restores the default material and the original colour of each graphic.</summary>
    public void SetMaterialDefault()
    {
        SetMaterial(null);
        for (int i = 0; i < _colors.Length; i++) _graphics[i].Color = _colors[i];
    }
}
