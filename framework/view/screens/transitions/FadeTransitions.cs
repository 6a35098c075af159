using System.Collections;

namespace Framework;

/// <summary>Fades the old screen to a colour, and then from that colour to the new screen.</summary>
public sealed class FadeOutTransition : AScreenTransition
{
    ScreenCover? _cover;

    public Sprite? OptionalSprite { get; init; }
    public Color Color { get; init; } = Color.FromRgb(0x000000);
    public float HideDuration { get; init; } = 0.5f;
    public Ease HidingEase { get; init; } = Eases.OutQuad;
    public float ShowDuration { get; init; } = 0.3f;
    public Ease ShowingEase { get; init; } = Eases.InQuad;

    public override IEnumerator OnOldScreenClosing(ScreenDetail? old)
    {
        _cover = new(OptionalSprite, Color with { A = 0 });
        return Play(fraction => SetAlpha(fraction), HideDuration, HidingEase);
    }

    public override IEnumerator Animate() => Play(fraction => SetAlpha(1 - fraction), ShowDuration, ShowingEase);

    public override void Cleanup() => _cover?.Remove();

    void SetAlpha(float alpha) => _cover!.Image.Color = Color with { A = alpha };
}

/// <summary>Covers the change of screens with a screenshot of the old screen, and then fades the screenshot out.</summary>
public sealed class ScreenshotFadeOut : AScreenTransition
{
    ScreenCover? _cover;

    public ScreenshotSettings Screenshot { get; init; } = new();
    public float ShowDuration { get; init; } = 0.3f;
    public Ease ShowingEase { get; init; } = Eases.InQuad;

    public override IEnumerator OnOldScreenClosing(ScreenDetail? old)
    {
        _cover = ScreenCover.OfScreenshot(Screenshot);
        yield break;
    }

    public override IEnumerator Animate() =>
        Play(fraction => _cover!.Image.Color = Screenshot.Color with { A = 1 - fraction }, ShowDuration, ShowingEase);

    public override void Cleanup() => _cover?.Remove();
}
