namespace Framework;

/// <summary>
/// Sets the alpha of all graphics on the component's object and its children. Graphics that are not active when this component is created
/// are ignored.
/// </summary>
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
