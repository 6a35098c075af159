namespace Framework;

/// <summary>Sets the alpha of all graphics that are active on its object and below it when it is created.</summary>
public sealed class AlphaGroup : UpdateInEditorCore
{
    RendererWrapperGroup _graphics = null!;
    float _shown = -1;

    public float Alpha { get; set; } = 1;

    public void SetAlpha(float alpha) => Alpha = alpha;

    protected override void OnCreated() => _graphics = new(Object);

    protected override void OnUpdate()
    {
        if (Alpha == _shown) return;
        _shown = Alpha;
        _graphics.SetAlpha(Alpha);
    }
}
