using System.Numerics;

namespace Framework;

public sealed class SceneObjectActivePreset(SceneObject place, bool active)
    : AStateValuePreset<SceneObject, bool>(place, active, static (place, active) => place.Active = active);

public sealed class BehaviourEnabledPreset(Component behaviour, bool enabled)
    : AStateValuePreset<Component, bool>(behaviour, enabled, static (behaviour, enabled) => behaviour.Enabled = enabled);

public sealed class SelectableInteractablePreset(Button button, bool interactable)
    : AStateValuePreset<Button, bool>(button, interactable, static (button, interactable) => button.Interactable = interactable);

public sealed class ToggleableStatePreset(AToggleableBehaviour toggle, bool state)
    : AStateValuePreset<AToggleableBehaviour, bool>(toggle, state, static (toggle, state) => toggle.State = state);

public sealed class StatePresetApply(StatePresetBehaviour look)
    : AStateValuePreset<StatePresetBehaviour, int>(look, 0, static (look, _) => look.Apply());

public sealed class AnimatorPlayPreset(Animator animator, string state)
    : AStateValuePreset<Animator, string>(animator, state, static (animator, state) => animator.Play(state));

public sealed class CanvasGroupAlphaPreset(CanvasGroup group, float alpha)
    : AStateValuePreset<CanvasGroup, float>(group, alpha, static (group, alpha) => group.Alpha = alpha);

public sealed class GraphicColorPreset(Graphic graphic, Color color)
    : AStateValuePreset<Graphic, Color>(graphic, color, static (graphic, color) => graphic.Color = color);

public sealed class GraphicStyleColorPreset(Graphic graphic, ColorStylePreset style)
    : AStateValuePreset<Graphic, Color>(graphic, style.Color, static (graphic, color) => graphic.Color = color);

public sealed class GraphicMaterialPreset(Graphic graphic, Material? material)
    : AStateValuePreset<Graphic, Material?>(graphic, material, static (graphic, material) => graphic.Material = material);

public sealed class ImageSpritePreset(Image image, Sprite? sprite)
    : AStateValuePreset<Image, Sprite?>(image, sprite, static (image, sprite) => image.Sprite = sprite)
{
    public ImageSpritePreset(Image image, SpriteStylePreset style) : this(image, style.Sprite) { }
}

public sealed class UiRectAnchoredPositionPreset(SceneObject place, Vector2 position)
    : AStateValuePreset<SceneObject, Vector2>(
        place, position, static (place, position) => place.AnchoredPosition = new(position, place.AnchoredPosition.Z));

public sealed class UiRectPivotPreset(SceneObject place, Vector2 pivot)
    : AStateValuePreset<SceneObject, Vector2>(place, pivot, static (place, pivot) => place.Pivot = pivot);

public sealed class UiRectSizeDeltaPreset(SceneObject place, Vector2 size)
    : AStateValuePreset<SceneObject, Vector2>(place, size, static (place, size) => place.SizeDelta = size);

public sealed class TransformPositionPreset(SceneObject place, Vector3 position, bool setLocal = false)
    : AStateValuePreset<SceneObject, Vector3>(
        place, position, setLocal
            ? static (place, position) => place.LocalPosition = position
            : static (place, position) => place.Position = position);

/// <summary>In degrees.</summary>
public sealed class TransformRotationPreset(SceneObject place, Vector3 angles, bool setLocal = false)
    : AStateValuePreset<SceneObject, Quaternion>(
        place, Angles.ToRotation(angles), setLocal
            ? static (place, turn) => place.LocalRotation = turn
            : static (place, turn) => place.Rotation = turn);

public sealed class TransformScalePreset(SceneObject place, Vector3 scale)
    : AStateValuePreset<SceneObject, Vector3>(place, scale, static (place, scale) => place.LocalScale = scale);
