namespace Framework;

/// <summary>All pictures that are seen on an object and below it when they are collected, changed as one. The first one speaks for them.</summary>
public sealed class RendererWrapperGroup
{
    readonly SceneObject _place;
    readonly List<Graphic> _pictures = [];
    Color[] _colors = [];
    IReadOnlyList<SceneObject> _ignored = [];

    public RendererWrapperGroup(SceneObject sceneObject, IReadOnlyList<SceneObject>? ignored = null)
    {
        _place = sceneObject;
        SetIgnoreListSceneObjects(ignored ?? []);
        Inicialize();
    }

    /// <summary>Collects them anew. Those that it had get their own look back before.</summary>
    public void Inicialize()
    {
        SetMaterialDefault();
        _pictures.Clear();
        _place.GetComponentsWithChildren(_pictures);
        _pictures.RemoveAll(picture => _ignored.Contains(picture.Object));
        _colors = [.. _pictures.Select(static picture => picture.Color)];
    }

    /// <summary>Leaves out what stands on these objects, but not what stands below them, from the next <see cref="Inicialize"/> on.</summary>
    public void SetIgnoreListSceneObjects(IReadOnlyList<SceneObject> ignored) => _ignored = ignored;

    public Color GetColor() => _pictures.Count > 0 ? _pictures[0].Color : Color.White;

    public Material? GetMaterial() => _pictures.Count > 0 ? _pictures[0].Material : null;

    public void SetColor(Color color)
    {
        foreach (var picture in _pictures) picture.Color = color;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var picture in _pictures) picture.SetAlpha(alpha);
    }

    /// <summary>Texts keep theirs.</summary>
    public void SetMaterial(Material? material)
    {
        foreach (var picture in _pictures)
            if (picture is not Label) picture.Material = material;
    }

    /// <summary>Gives each the usual material and its own colour back.</summary>
    public void SetMaterialDefault()
    {
        SetMaterial(null);
        for (int i = 0; i < _colors.Length; i++) _pictures[i].Color = _colors[i];
    }
}
