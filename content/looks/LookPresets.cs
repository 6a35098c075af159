namespace Content;

public sealed class TextStylePreset(Label label, TextStyle style)
    : AStateValuePreset<Label, TextStyle>(label, style, static (label, style) => style.ApplyTo(label));

public sealed class ButtonLookPreset(ButtonFace face, ButtonLook look)
    : AStateValuePreset<ButtonFace, ButtonLook>(face, look, static (face, look) => face.Look = look);

public sealed class SeemsLockedPreset(ButtonFace face, bool seemsLocked)
    : AStateValuePreset<ButtonFace, bool>(face, seemsLocked, static (face, seemsLocked) => face.SeemsLocked = seemsLocked);

/// <summary>For icons that stand in a row with others.</summary>
public sealed class IconSizePreset(Image icon, float size)
    : AStateValuePreset<Image, float>(icon, size, static (icon, size) => icon.Get<LayoutElement>()!.MinSize = new(size));

/// <summary>Moves something along its row, for the player to see.</summary>
/// <param name="x">Of its middle.</param>
public sealed class SlidePreset(SceneObject place, float x) : AStateValuePreset<SceneObject, float>(place, x, static (place, x) =>
{
    Tweens.Kill(place);
    place.TweenAnchoredX(x, 0.12f).By(Eases.OutQuad).InRealTime();
});
