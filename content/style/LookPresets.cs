namespace Content;

public sealed class TextStylePreset(Label label, TextStyle style)
    : AFixedValueStatePreset<Label, TextStyle>(label, style, static (label, style) => style.ApplyTo(label));

public sealed class ButtonAppearancePreset(ButtonFace face, ButtonAppearance appearance)
    : AFixedValueStatePreset<ButtonFace, ButtonAppearance>(face, appearance, static (face, appearance) => face.Appearance = appearance);

public sealed class SeemsLockedPreset(ButtonFace face, bool seemsLocked)
    : AFixedValueStatePreset<ButtonFace, bool>(face, seemsLocked, static (face, seemsLocked) => face.SeemsLocked = seemsLocked);

/// <summary>For icons that stand in a row with others.</summary>
public sealed class IconSizePreset(Image icon, float size)
    : AFixedValueStatePreset<Image, float>(icon, size, static (icon, size) => icon.Get<LayoutElement>()!.MinSize = new(size));

/// <summary>Moves something along its row, for the player to see.</summary>
/// <param name="x">Of its middle.</param>
public sealed class SlidePreset(SceneObject sceneObject, float x) : AFixedValueStatePreset<SceneObject, float>(sceneObject, x, static (sceneObject, x) =>
{
    Tweens.Kill(sceneObject);
    sceneObject.TweenAnchoredX(x, 0.12f).WithEase(Eases.OutQuad).InRealTime();
});
