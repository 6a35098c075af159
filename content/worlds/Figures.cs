namespace Content;

/// <summary>Helpers for figures that are put together from flat parts. The pictures of all parts have the same size.</summary>
public static class Figures
{
    /// <summary>The animator trigger that is set each time a unit earns money in its slot.</summary>
    public const string Earned = "Earned";

    /// <summary>How long a figure shows its joy about a finished lap, in seconds at the normal speed of the animation.</summary>
    public const float EarnedSeconds = 0.5f;

    const float Side = 256;

    public static readonly Rect Canvas = Rect.Centre(Side, Side);

    /// <summary>
    /// Returns the rectangle <see cref="Canvas"/> with its pivot at the point (x, y), measured from its upper left corner.
    /// </summary>
    public static Rect PivotAt(float x, float y) => Canvas.WithPivot(new(x / Side, 1 - y / Side));

    /// <summary>
    /// Returns an empty image for a part of a figure. The part is placed so that its joint is at the point (x, y) of the figure's canvas.
    /// </summary>
    /// <param name="joint">The point around which the part turns, measured from the upper left corner of the part's picture.</param>
    public static Image Part(string name, (float X, float Y) joint, float x, float y, float scale = 1, bool isMirrored = false)
    {
        var rect = PivotAt(joint.X, joint.Y);
        var part = Ui.Decoration(name, rect with { Position = rect.Position + new System.Numerics.Vector2(x - joint.X, joint.Y - y) }, Sprite.Empty);
        part.Object.LocalScale = new(isMirrored ? -scale : scale, scale, 1);
        return part;
    }

    /// <summary>Makes a figure blink every few seconds, and look happy after each lap.</summary>
    public static void Blinking(Animator animator, Action eyesOpen, Action eyesShut, Action eyesHappy) => animator.With(
        new State("Open", new Clip(Chance.Range(3f, 5f))).OnEnter(eyesOpen).On(Earned, "Happy").After("Blink"),
        new State("Blink", new Clip(0.12f)).OnEnter(eyesShut).After("Open"),
        new State("Happy", new Clip(EarnedSeconds)).OnEnter(eyesHappy).After("Open"));
}
