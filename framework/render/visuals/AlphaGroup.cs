namespace Framework;

/// <summary>Gives all pictures that are seen on its object and below when it comes to life the same alpha in place of their own.</summary>
public sealed class AlphaGroup : UpdateInEditorCore
{
    RendererWrapperGroup _pictures = null!;
    float _shown = -1;

    public float Alpha { get; set; } = 1;

    public void SetAlpha(float alpha) => Alpha = alpha;

    protected override void OnCreated() => _pictures = new(Object);

    protected override void OnUpdate()
    {
        if (Alpha == _shown) return;
        _shown = Alpha;
        _pictures.SetAlpha(Alpha);
    }
}
