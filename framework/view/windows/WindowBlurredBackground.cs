using Engine;

namespace Framework.View.Windows;

/// <summary>Shows the game behind its window as it was when that opened, blurred, in the image on its object.</summary>
public sealed class WindowBlurredBackground : AWindowBlurredBackground
{
    RenderTarget? _background;

    public BlurSettings Blur { private get; init; } = new();

    /// <summary>For windows under which the game can be seen moving.</summary>
    public bool UpdateEachFrame { private get; init; }

    /// <summary>
    /// The window's own ground. While the window rests, what lies this far inside of its edges cannot be seen, and is not drawn.
    /// </summary>
    public (SceneObject Ground, float Inside)? Cover { private get; init; }

    protected override void OnCreated() => Show(null);

    protected override void OnDestroyed() => ReleaseBackground();

    public override void CreateBackground()
    {
        ReleaseBackground();
        Show(CachedRenderTextures.CreateBackground(Blur, LayerMask));
    }

    public override void ReleaseBackground()
    {
        if (_background == null) return;
        CachedRenderTextures.ReleaseBackground(_background);
        Show(null);
    }

    protected override void OnFrame()
    {
        if (Cover != null && _background != null) Get<TextureImage>()!.Hole = FindHole(Cover.Value.Ground, Cover.Value.Inside);
        if (!UpdateEachFrame || _background == null || GetUp<BaseWindowController>()?.Get<CanvasGroup>() is not { } window) return;
        float alpha = window.Alpha;
        window.Alpha = 0;
        CachedRenderTextures.RenderBackground(_background, Blur, LayerMask);
        window.Alpha = alpha;
    }

    Area FindHole(SceneObject ground, float inside)
    {
        if (GetUp<BaseWindowController>() is not { State: WindowState.Opened }) return default;
        var (middle, area) = (Object.ToLocal(ground.Position), ground.Area);
        return Area.At(middle.X + area.Left + inside, middle.Y + area.Bottom + inside, area.Width - 2 * inside, area.Height - 2 * inside);
    }

    void Show(RenderTarget? background)
    {
        _background = background;
        if (Get<TextureImage>() is { } image) (image.Texture, image.Enabled) = (background, background != null);
    }
}
