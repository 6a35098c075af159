using System.Collections;

namespace Framework;

public static class CanvasGroupExtensions
{
    /// <summary>At once, whatever was fading.</summary>
    public static void SetVisible(this CanvasGroup group, bool visible)
    {
        Tweens.Kill(group);
        group.Alpha = visible ? 1 : 0;
        group.SetAnswering(visible);
    }

    /// <summary>Through its group, if that has to go on meanwhile; else the whole object is switched on or off.</summary>
    public static void SetVisible(this SceneObject sceneObject, bool visible, CanvasGroup? group)
    {
        if (group == null) sceneObject.Active = visible;
        else group.SetVisible(visible);
    }

    /// <summary>Controls answer, or not, from now on; the picture follows.</summary>
    public static void SetVisible(this CanvasGroup group, bool visible, float fadeSeconds, Ease? ease = null)
    {
        Tweens.Kill(group);
        group.SetAnswering(visible);
        group.Fade(visible, fadeSeconds, ease);
    }

    /// <summary>Controls answer, or not, from the beginning of the fade on. Other fades go on.</summary>
    public static Tween TweenVisible(this CanvasGroup group, bool visible, float fadeSeconds, Ease? ease = null) =>
        group.Fade(visible, fadeSeconds, ease).OnStart(() => group.SetAnswering(visible));

    static Tween Fade(this CanvasGroup group, bool visible, float seconds, Ease? ease) =>
        group.TweenAlpha(visible ? 1 : 0, seconds).WithEase(ease ?? Eases.InOutCubic);

    static void SetAnswering(this CanvasGroup group, bool answering) => (group.Interactable, group.BlocksPointer) = (answering, answering);
}

public static class ColorExtensionMethods
{
    public static Color MultiplyComponents(this Color color, float r, float g, float b, float a = 1) => color * new Color(r, g, b, a);
    public static Color MultiplyRGB(this Color color, float scale) => color.MultiplyComponents(scale, scale, scale);
    public static Color MultiplyRGBA(this Color color, float scale) => color.MultiplyComponents(scale, scale, scale, scale);

    /// <summary>As #RRGGBB, cut off: half a channel is 7F.</summary>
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
    /// <summary>Shows the same picture in the same way.</summary>
    public static void CopyFrom(this Image image, Image other)
    {
        (image.Sprite, image.Color, image.PreserveAspect) = (other.Sprite, other.Color, other.PreserveAspect);
        (image.Kind, image.From, image.Fill) = (other.Kind, other.From, other.Fill);
    }

    /// <summary>Without a sprite nothing is shown.</summary>
    public static void SetSprite(this Image image, Sprite? sprite)
    {
        image.Enabled = sprite != null;
        image.Sprite = sprite;
    }
}

public static class ParticleSystemExtensions
{
    /// <summary>One at once, the rest evenly over the time. A component has to run it.</summary>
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
