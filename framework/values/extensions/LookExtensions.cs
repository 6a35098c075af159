using System.Collections;

namespace Framework;

public static class CanvasGroupExtensions
{
    /// <summary>Shows or hides a canvas group at once and stops the group's tweens.</summary>
    public static void SetVisible(this CanvasGroup group, bool visible)
    {
        Tweens.Kill(group);
        group.Alpha = visible ? 1 : 0;
        group.SetControlsEnabled(visible);
    }

    /// <summary>
    /// Shows or hides an object through its canvas group, so that the object stays active. Without a group, the object is activated or
    /// deactivated.
    /// </summary>
    public static void SetVisible(this SceneObject sceneObject, bool visible, CanvasGroup? group)
    {
        if (group == null) sceneObject.Active = visible;
        else group.SetVisible(visible);
    }

    /// <summary>Fades a canvas group in or out. The controls in the group are switched on or off at once.</summary>
    public static void SetVisible(this CanvasGroup group, bool visible, float fadeSeconds, Ease? ease = null)
    {
        Tweens.Kill(group);
        group.SetControlsEnabled(visible);
        group.Fade(visible, fadeSeconds, ease);
    }

    /// <summary>
    /// Returns a tween that fades a canvas group in or out. The controls in the group are switched on or off when the fade starts. Other
    /// tweens of the group continue.
    /// </summary>
    public static Tween TweenVisible(this CanvasGroup group, bool visible, float fadeSeconds, Ease? ease = null) =>
        group.Fade(visible, fadeSeconds, ease).OnStart(() => group.SetControlsEnabled(visible));

    static Tween Fade(this CanvasGroup group, bool visible, float seconds, Ease? ease) =>
        group.TweenAlpha(visible ? 1 : 0, seconds).WithEase(ease ?? Eases.InOutCubic);

    static void SetControlsEnabled(this CanvasGroup group, bool enabled) => (group.Interactable, group.BlocksPointer) = (enabled, enabled);
}

public static class ColorExtensionMethods
{
    public static Color MultiplyComponents(this Color color, float r, float g, float b, float a = 1) => color * new Color(r, g, b, a);
    public static Color MultiplyRGB(this Color color, float scale) => color.MultiplyComponents(scale, scale, scale);
    public static Color MultiplyRGBA(this Color color, float scale) => color.MultiplyComponents(scale, scale, scale, scale);

    /// <summary>Formats a colour as #RRGGBB. Channels are rounded down: 0.5 becomes 7F.</summary>
    public static string ToHexString(this Color color) =>
        $"#{MathUtil.ConvertToByte(color.R):X2}{MathUtil.ConvertToByte(color.G):X2}{MathUtil.ConvertToByte(color.B):X2}";

    public static Color Clamp(this Color color) =>
        new(Math.Clamp(color.R, 0, 1), Math.Clamp(color.G, 0, 1), Math.Clamp(color.B, 0, 1), Math.Clamp(color.A, 0, 1));
}

public static class GraphicExtensionMethods
{
    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color with { A = alpha };
}

public static class ImageExtensionMethods
{
    /// <summary>
    /// Copies the sprite, the colour, the <see cref="ImageKind"/>, the fill and the aspect setting of another image. Other settings, such
    /// as <see cref="Image.Sectors"/>, are not copied.
    /// </summary>
    public static void CopyFrom(this Image image, Image other)
    {
        (image.Sprite, image.Color, image.PreserveAspect) = (other.Sprite, other.Color, other.PreserveAspect);
        (image.Kind, image.From, image.Fill) = (other.Kind, other.From, other.Fill);
    }

    /// <summary>Sets the sprite of the image, or hides the image if the sprite is null.</summary>
    public static void SetSprite(this Image image, Sprite? sprite)
    {
        image.Enabled = sprite != null;
        image.Sprite = sprite;
    }
}

public static class ParticleSystemExtensions
{
    /// <summary>Emits one particle at once and the others evenly over a time. To be started as a routine.</summary>
    public static IEnumerator EmitParticlesOverTime(this Particles particles, int count, float seconds)
    {
        int emitted = 0;
        for (float t = 0; t <= 1; t += Run.Clock.Delta / seconds)
        {
            EmitUpTo((int)MathF.Round(1 + (count - 1) * t));
            yield return null;
        }
        EmitUpTo(count);

        void EmitUpTo(int target)
        {
            if (target > emitted) particles.Emit(target - emitted);
            emitted = Math.Max(target, emitted);
        }
    }
}
