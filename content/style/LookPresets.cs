namespace Content;

public sealed class TextStylePreset(Label label, TextStyle style)
    : AFixedValueStatePreset<Label, TextStyle>(label, style, static (label, style) => style.ApplyTo(label));

public sealed class ButtonAppearancePreset(ButtonFace face, ButtonAppearance appearance)
    : AFixedValueStatePreset<ButtonFace, ButtonAppearance>(face, appearance, static (face, appearance) => face.Appearance = appearance);

public sealed class SeemsLockedPreset(ButtonFace face, bool seemsLocked)
    : AFixedValueStatePreset<ButtonFace, bool>(face, seemsLocked, static (face, seemsLocked) => face.SeemsLocked = seemsLocked);

/// <summary>Sets the size of an icon that is arranged by a layout. The icon needs a <see cref="LayoutElement"/>.</summary>
public sealed class IconSizePreset(Image icon, float size)
    : AFixedValueStatePreset<Image, float>(icon, size, static (icon, size) => icon.Get<LayoutElement>()!.MinSize = new(size));

/// <summary>Slides an object to another horizontal position, so that the player sees the movement.</summary>
/// <param name="x">The horizontal distance between the object's anchor and its pivot.</param>
public sealed class SlidePreset(SceneObject sceneObject, float x) : AFixedValueStatePreset<SceneObject, float>(sceneObject, x, static (sceneObject, x) =>
{
    Tweens.Kill(sceneObject);
    sceneObject.TweenAnchoredX(x, 0.12f).WithEase(Eases.OutQuad).InRealTime();
});
