using System.Numerics;

namespace Framework;

/// <summary>Shows the game behind its window as it was when that opened, blurred, in the image on its object.</summary>
public sealed class WindowBlurredBackground : AWindowBlurredBackground
{
    RenderTarget? _background;
    Vector2 _taken;

    public BlurSettings Blur { get; init; } = new();

    /// <summary>For windows under which the game can be seen moving.</summary>
    public bool UpdateEachFrame { get; init; }

    /// <summary>
    /// The window's own ground. While the window rests, what lies this far inside of its edges cannot be seen, and is not drawn.
    /// </summary>
    public (SceneObject Ground, float Inside)? Cover { get; init; }

    protected override void OnCreated() => Show(null);

    protected override void OnDestroyed() => ReleaseBackground();

    public override void CreateBackground()
    {
        ReleaseBackground();
        _taken = Screen.Size;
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
        if (_background == null) return;
        var image = Get<TextureImage>()!;
        if (Cover != null) image.Hole = FindHole(Cover.Value.Ground, Cover.Value.Inside);
        image.Part = FindPart();
        if (!UpdateEachFrame || GetComponentInParent<BaseWindowController>()?.Get<CanvasGroup>() is not { } window) return;
        float alpha = window.Alpha;
        window.Alpha = 0;
        _taken = Screen.Size;
        CachedRenderTextures.CreateBackground(_background, Blur, LayerMask);
        window.Alpha = alpha;
    }

    /// <summary>What covers the window unstretched. It may have another shape by now, and the game behind it is hidden.</summary>
    Area FindPart()
    {
        var size = Screen.Size / _taken;
        size /= MathF.Max(size.X, size.Y);
        return Area.At((1 - size.X) / 2, (1 - size.Y) / 2, size.X, size.Y);
    }

    Area FindHole(SceneObject ground, float inside)
    {
        if (GetComponentInParent<BaseWindowController>() is not { State: WindowState.Opened }) return default;
        var (middle, area) = (Object.ToLocal(ground.Position), ground.Area);
        return Area.At(middle.X + area.Left + inside, middle.Y + area.Bottom + inside, area.Width - 2 * inside, area.Height - 2 * inside);
    }

    void Show(RenderTarget? background)
    {
        _background = background;
        if (Get<TextureImage>() is { } image) (image.Texture, image.IsOpaque, image.Enabled) = (background, true, background != null);
    }
}
