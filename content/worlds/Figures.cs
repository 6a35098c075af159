namespace Content;

/// <summary>What figures of flat parts have in common. All parts are drawn on one canvas.</summary>
public static class Figures
{
    /// <summary>Pulled on a figure's animator with each lap.</summary>
    public const string Earned = "Earned";

    /// <summary>How long it is glad of that.</summary>
    public const float EarnedSeconds = 0.5f;

    const float Side = 256;

    public static readonly Rect Canvas = Rect.Centre(Side, Side);

    /// <summary>The canvas, for what turns and grows round a point of it.</summary>
    public static Rect Round(float x, float y) => Canvas.WithPivot(new(x / Side, 1 - y / Side));

    /// <summary>A part whose own joint is put somewhere else on the canvas.</summary>
    /// <param name="joint">On the canvas of the part.</param>
    public static Image Part(string name, (float X, float Y) joint, float x, float y, float scale = 1, bool isMirrored = false)
    {
        var rect = Round(joint.X, joint.Y);
        var part = Ui.Decoration(name, rect with { Position = rect.Position + new System.Numerics.Vector2(x - joint.X, joint.Y - y) }, Sprite.Empty);
        part.Object.LocalScale = new(isMirrored ? -scale : scale, scale, 1);
        return part;
    }

    /// <summary>It blinks now and then, and is glad of each lap.</summary>
    public static void Blinking(Animator animator, Action eyesOpen, Action eyesShut, Action eyesHappy) => animator.With(
        new State("Open", new Clip(Chance.Range(3f, 5f))).OnEnter(eyesOpen).On(Earned, "Happy").After("Blink"),
        new State("Blink", new Clip(0.12f)).OnEnter(eyesShut).After("Open"),
        new State("Happy", new Clip(EarnedSeconds)).OnEnter(eyesHappy).After("Open"));
}
