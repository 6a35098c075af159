using System.Numerics;

namespace Engine;

/// <summary>Tweens of what is moved most. They belong to the object or component that they are called on.</summary>
public static class ReadyTweens
{
    public static Tween TweenAnchoredX(this SceneObject place, float end, float seconds) =>
        Tween.To(
            () => place.AnchoredPosition.X,
            x => place.AnchoredPosition = place.AnchoredPosition with { X = x }, end, seconds).For(place);

    public static Tween TweenAnchoredY(this SceneObject place, float end, float seconds) =>
        Tween.To(
            () => place.AnchoredPosition.Y,
            y => place.AnchoredPosition = place.AnchoredPosition with { Y = y }, end, seconds).For(place);

    /// <summary>Moves a place on the canvas, and leaves its depth alone.</summary>
    public static Tween TweenAnchoredPosition(this SceneObject place, Vector2 end, float seconds) =>
        Tween.To(
            () => new Vector2(place.AnchoredPosition.X, place.AnchoredPosition.Y),
            point => place.AnchoredPosition = new(point, place.AnchoredPosition.Z), end, seconds).For(place);

    public static Tween TweenAnchoredPosition(this SceneObject place, Vector3 end, float seconds) =>
        Tween.To(() => place.AnchoredPosition, point => place.AnchoredPosition = point, end, seconds).For(place);

    public static Tween TweenLocalPosition(this SceneObject place, Vector3 end, float seconds) =>
        Tween.To(() => place.LocalPosition, point => place.LocalPosition = point, end, seconds).For(place);

    public static Tween TweenPosition(this SceneObject place, Vector3 end, float seconds) =>
        Tween.To(() => place.Position, point => place.Position = point, end, seconds).For(place);

    public static Tween TweenScale(this SceneObject place, float end, float seconds) => place.TweenScale(new Vector3(end), seconds);

    public static Tween TweenScale(this SceneObject place, Vector3 end, float seconds) =>
        Tween.To(() => place.LocalScale, scale => place.LocalScale = scale, end, seconds).For(place);

    public static Tween TweenScaleX(this SceneObject place, float end, float seconds) =>
        Tween.To(() => place.LocalScale.X, x => place.LocalScale = place.LocalScale with { X = x }, end, seconds).For(place);

    public static Tween TweenScaleY(this SceneObject place, float end, float seconds) =>
        Tween.To(() => place.LocalScale.Y, y => place.LocalScale = place.LocalScale with { Y = y }, end, seconds).For(place);

    /// <summary>To a local turn in degrees, by the shorter way.</summary>
    public static Tween TweenAngles(this SceneObject place, Vector3 end, float seconds) =>
        Tween.To(() => place.LocalRotation, turn => place.LocalRotation = turn, Angles.ToRotation(end), seconds).For(place);

    public static Tween TweenSize(this SceneObject place, Vector2 end, float seconds) =>
        Tween.To(() => place.SizeDelta, size => place.SizeDelta = size, end, seconds).For(place);

    public static Tween TweenAlpha(this CanvasGroup group, float end, float seconds) =>
        Tween.To(() => group.Alpha, alpha => group.Alpha = alpha, end, seconds).For(group);

    public static Tween TweenAlpha(this Graphic graphic, float end, float seconds) =>
        Tween.To(() => graphic.Color.A, alpha => graphic.Color = graphic.Color with { A = alpha }, end, seconds).For(graphic);

    public static Tween TweenColor(this Graphic graphic, Color end, float seconds) =>
        Tween.To(() => graphic.Color, color => graphic.Color = color, end, seconds).For(graphic);

    public static Tween TweenPreferredSize(this LayoutElement element, Vector2 end, float seconds) =>
        Tween.To(() => element.PreferredSize, size => element.PreferredSize = size, end, seconds).For(element);
}
