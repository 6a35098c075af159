using System.Numerics;

namespace Framework;

/// <summary>Shows a blurred picture of the game behind the window, in the texture image on the same object.</summary>
public sealed class WindowBlurredBackground : AWindowBlurredBackground
{
    RenderTarget? _background;
    Vector2 _sizeWhenTaken;

    public BlurSettings Blur { get; init; } = new();

    /// <summary>Whether the blurred background is updated in each frame. Otherwise, it is a still picture of the game.</summary>
    public bool UpdateEachFrame { get; init; }

    /// <summary>
    /// Once the window is open, the blurred background is not drawn behind <c>Ground</c>, an opaque object of the window. The undrawn area
    /// is smaller than <c>Ground</c> by <c>Inside</c> on each side, in units of the 720 × 1280 layout.
    /// </summary>
    public (SceneObject Ground, float Inside)? Cover { get; init; }

    protected override void OnCreated() => Show(null);

    protected override void OnDestroyed() => ReleaseBackground();

    public override void CreateBackground()
    {
        ReleaseBackground();
        _sizeWhenTaken = Screen.Size;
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
        _sizeWhenTaken = Screen.Size;
        CachedRenderTextures.CreateBackground(_background, Blur, LayerMask);
        window.Alpha = alpha;
    }

    /// <summary>
    /// Returns which part of the blurred background to show. After the game's window has changed its shape, the whole picture would look
    /// distorted.
    /// </summary>
    Area FindPart()
    {
        var size = Screen.Size / _sizeWhenTaken;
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
