using System.Numerics;

namespace Framework;

public sealed class SceneObjectActivePreset(SceneObject sceneObject, bool active)
    : AFixedValueStatePreset<SceneObject, bool>(sceneObject, active, static (sceneObject, active) => sceneObject.Active = active);

public sealed class BehaviourEnabledPreset(Component behaviour, bool enabled)
    : AFixedValueStatePreset<Component, bool>(behaviour, enabled, static (behaviour, enabled) => behaviour.Enabled = enabled);

public sealed class SelectableInteractablePreset(Button button, bool interactable)
    : AFixedValueStatePreset<Button, bool>(button, interactable, static (button, interactable) => button.Interactable = interactable);

public sealed class ToggleableStatePreset(AToggleableBehaviour toggle, bool state)
    : AFixedValueStatePreset<AToggleableBehaviour, bool>(toggle, state, static (toggle, state) => toggle.State = state);

public sealed class StatePresetApply(StatePresetBehaviour preset)
    : AFixedValueStatePreset<StatePresetBehaviour, int>(preset, 0, static (preset, _) => preset.Apply());

public sealed class AnimatorPlayPreset(Animator animator, string state)
    : AFixedValueStatePreset<Animator, string>(animator, state, static (animator, state) => animator.Play(state));

public sealed class CanvasGroupAlphaPreset(CanvasGroup group, float alpha)
    : AFixedValueStatePreset<CanvasGroup, float>(group, alpha, static (group, alpha) => group.Alpha = alpha);

public sealed class GraphicColorPreset(Graphic graphic, Color color)
    : AFixedValueStatePreset<Graphic, Color>(graphic, color, static (graphic, color) => graphic.Color = color);

public sealed class GraphicStyleColorPreset(Graphic graphic, ColorStylePreset style)
    : AFixedValueStatePreset<Graphic, Color>(graphic, style.Color, static (graphic, color) => graphic.Color = color);

public sealed class GraphicMaterialPreset(Graphic graphic, Material? material)
    : AFixedValueStatePreset<Graphic, Material?>(graphic, material, static (graphic, material) => graphic.Material = material);

public sealed class ImageSpritePreset(Image image, Sprite? sprite)
    : AFixedValueStatePreset<Image, Sprite?>(image, sprite, static (image, sprite) => image.Sprite = sprite)
{
    public ImageSpritePreset(Image image, SpriteStylePreset style) : this(image, style.Sprite) { }
}

public sealed class UiRectAnchoredPositionPreset(SceneObject sceneObject, Vector2 position)
    : AFixedValueStatePreset<SceneObject, Vector2>(
        sceneObject, position, static (sceneObject, position) => sceneObject.AnchoredPosition = new(position, sceneObject.AnchoredPosition.Z));

public sealed class UiRectPivotPreset(SceneObject sceneObject, Vector2 pivot)
    : AFixedValueStatePreset<SceneObject, Vector2>(sceneObject, pivot, static (sceneObject, pivot) => sceneObject.Pivot = pivot);

public sealed class UiRectSizeDeltaPreset(SceneObject sceneObject, Vector2 size)
    : AFixedValueStatePreset<SceneObject, Vector2>(sceneObject, size, static (sceneObject, size) => sceneObject.SizeDelta = size);

public sealed class TransformPositionPreset(SceneObject sceneObject, Vector3 position, bool setLocal = false)
    : AFixedValueStatePreset<SceneObject, Vector3>(
        sceneObject, position, setLocal
            ? static (sceneObject, position) => sceneObject.LocalPosition = position
            : static (sceneObject, position) => sceneObject.Position = position);

/// <summary>Sets the rotation of an object. The angles are in degrees.</summary>
public sealed class TransformRotationPreset(SceneObject sceneObject, Vector3 angles, bool setLocal = false)
    : AFixedValueStatePreset<SceneObject, Quaternion>(
        sceneObject, Angles.ToRotation(angles), setLocal
            ? static (sceneObject, rotation) => sceneObject.LocalRotation = rotation
            : static (sceneObject, rotation) => sceneObject.Rotation = rotation);

public sealed class TransformScalePreset(SceneObject sceneObject, Vector3 scale)
    : AFixedValueStatePreset<SceneObject, Vector3>(sceneObject, scale, static (sceneObject, scale) => sceneObject.LocalScale = scale);
