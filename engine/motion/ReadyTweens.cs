/*
 * Builds tweens that move, scale, turn, resize, fade or recolour scene objects and UI components.
 * Each method hands Tween.To one delegate that reads a property and one that writes it, with the
 * end value and the seconds, then names the extended object or component as the target. The
 * delegates capture that object, not a copy of its value, so they work on its state at the time
 * they are called. Methods for a single axis or for alpha replace one part of the property, while
 * the others write the whole value.
 */
using System.Numerics;

namespace Engine;

/// <summary>Tweens for common properties. The object or component that has the property becomes the target of the tween.</summary>
public static class ReadyTweens
{
    /// <summary>
    /// The setter reads the position anew at each call and replaces only X, so Y and Z keep
    /// whatever other code or a tween of Y has written meanwhile. With a captured position, two
    /// such tweens would undo each other's changes.
    /// </summary>
    public static Tween TweenAnchoredX(this SceneObject sceneObject, float end, float seconds) =>
        Tween.To(
            () => sceneObject.AnchoredPosition.X,
            x => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { X = x }, end, seconds).WithTarget(sceneObject);

    public static Tween TweenAnchoredY(this SceneObject sceneObject, float end, float seconds) =>
        Tween.To(
            () => sceneObject.AnchoredPosition.Y,
            y => sceneObject.AnchoredPosition = sceneObject.AnchoredPosition with { Y = y }, end, seconds).WithTarget(sceneObject);

    /// <summary>Moves the object on the canvas, without changing its depth (Z).</summary>
    public static Tween TweenAnchoredPosition(this SceneObject sceneObject, Vector2 end, float seconds) =>
        Tween.To(
            () => new Vector2(sceneObject.AnchoredPosition.X, sceneObject.AnchoredPosition.Y),
            point => sceneObject.AnchoredPosition = new(point, sceneObject.AnchoredPosition.Z), end, seconds).WithTarget(sceneObject);

    /// <summary>
    /// Unlike the overload for two coordinates, this one also writes Z. It overwrites all three at
    /// each step, so it conflicts with a simultaneous tween of X or Y.
    /// </summary>
    public static Tween TweenAnchoredPosition(this SceneObject sceneObject, Vector3 end, float seconds) =>
        Tween.To(() => sceneObject.AnchoredPosition, point => sceneObject.AnchoredPosition = point, end, seconds).WithTarget(sceneObject);

    public static Tween TweenLocalPosition(this SceneObject sceneObject, Vector3 end, float seconds) =>
        Tween.To(() => sceneObject.LocalPosition, point => sceneObject.LocalPosition = point, end, seconds).WithTarget(sceneObject);

    public static Tween TweenPosition(this SceneObject sceneObject, Vector3 end, float seconds) =>
        Tween.To(() => sceneObject.Position, point => sceneObject.Position = point, end, seconds).WithTarget(sceneObject);

    /// <summary>
    /// The number is the final scale of all three axes, not a factor: with 2, a scale of (1, 3, 1)
    /// ends at (2, 2, 2).
    /// </summary>
    public static Tween TweenScale(this SceneObject sceneObject, float end, float seconds) => sceneObject.TweenScale(new Vector3(end), seconds);

    public static Tween TweenScale(this SceneObject sceneObject, Vector3 end, float seconds) =>
        Tween.To(() => sceneObject.LocalScale, scale => sceneObject.LocalScale = scale, end, seconds).WithTarget(sceneObject);

    public static Tween TweenScaleX(this SceneObject sceneObject, float end, float seconds) =>
        Tween.To(() => sceneObject.LocalScale.X, x => sceneObject.LocalScale = sceneObject.LocalScale with { X = x }, end, seconds).WithTarget(sceneObject);

    public static Tween TweenScaleY(this SceneObject sceneObject, float end, float seconds) =>
        Tween.To(() => sceneObject.LocalScale.Y, y => sceneObject.LocalScale = sceneObject.LocalScale with { Y = y }, end, seconds).WithTarget(sceneObject);

    /// <summary>Rotates the object to these local angles in degrees, in the shorter direction.</summary>
    public static Tween TweenAngles(this SceneObject sceneObject, Vector3 end, float seconds) =>
        Tween.To(() => sceneObject.LocalRotation, turn => sceneObject.LocalRotation = turn, Angles.ToRotation(end), seconds).WithTarget(sceneObject);

    public static Tween TweenSize(this SceneObject sceneObject, Vector2 end, float seconds) =>
        Tween.To(() => sceneObject.SizeDelta, size => sceneObject.SizeDelta = size, end, seconds).WithTarget(sceneObject);

    public static Tween TweenAlpha(this CanvasGroup group, float end, float seconds) =>
        Tween.To(() => group.Alpha, alpha => group.Alpha = alpha, end, seconds).WithTarget(group);

    /// <summary>
    /// Only the alpha is replaced in the colour read at that moment, so a change of red, green or
    /// blue during the fade is kept.
    /// </summary>
    public static Tween TweenAlpha(this Graphic graphic, float end, float seconds) =>
        Tween.To(() => graphic.Color.A, alpha => graphic.Color = graphic.Color with { A = alpha }, end, seconds).WithTarget(graphic);

    /// <summary>
    /// The alpha of the end colour counts too, so an opaque end colour also makes a transparent
    /// graphic opaque. Running this together with a tween of the alpha makes both write the same
    /// component.
    /// </summary>
    public static Tween TweenColor(this Graphic graphic, Color end, float seconds) =>
        Tween.To(() => graphic.Color, color => graphic.Color = color, end, seconds).WithTarget(graphic);

    public static Tween TweenPreferredSize(this LayoutElement element, Vector2 end, float seconds) =>
        Tween.To(() => element.PreferredSize, size => element.PreferredSize = size, end, seconds).WithTarget(element);
}
