namespace Framework;

/// <summary>Gives all pictures that are seen on its object and below when it comes to life the same alpha in place of their own.</summary>
public sealed class AlphaGroup : UpdateInEditorCore
{
    readonly List<Graphic> _pictures = [];
    float _shown = -1;

    public float Alpha { get; set; } = 1;

    protected override void OnCreated() => Object.GetAllDown(_pictures);

    protected override void OnUpdate()
    {
        if (Alpha == _shown) return;
        _shown = Alpha;
        foreach (var picture in _pictures) picture.Color = picture.Color with { A = Alpha };
    }
}
