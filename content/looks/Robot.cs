/*
 * Puts the robot together in two poses from lists of parts, and makes his speech bubble. The
 * positions in a list are those of one large drawing; Build subtracts the pose's corner, sets each
 * part on its joint, mirrors it if asked and turns it. The order of a list matters, as parts are
 * added in it and later ones lie over earlier ones.
 */
using System.Numerics;
using Engine;

namespace Content.Looks;

/// <summary>The mechanic, put together from his parts.</summary>
public static class Robot
{
    /// <param name="Angle">In degrees, clockwise as drawn.</param>
    readonly record struct Part(string Picture, float X, float Y, float Width, float Height, float Angle = 0, bool IsMirrored = false);

    /// <summary>Looks up from below and points to what stands above him.</summary>
    public static readonly Template Pointing = new(() => Build(new(0, 732),
    [
        new("wheel", 128, 964.9f, 55.1f, 55.1f),
        new("trunk", 116.6f, 888.5f, 78, 104, 3),
        new("antenna", 155.5f, 798.6f, 22.9f, 38, 7),
        new("head", 108.3f, 825.7f, 101.9f, 74.9f, 7),
        new("eyes-open", 143.8f, 851.4f, 39.5f, 17.7f, 7),
        new("mouth-smile", 148.2f, 879.3f, 25, 9.9f, 7),
        new("arm", 105.4f, 917.8f, 19.8f, 41.1f, -10),
        new("arm", 116.4f, 897.8f, 19.8f, 41.1f, 29),
        new("hand-rest", 103.8f, 924.2f, 35.9f, 33.8f, 170, IsMirrored: true),
        new("arm", 199.6f, 914.3f, 19.8f, 41.1f, -98),
        new("arm", 180.9f, 901.2f, 19.8f, 41.1f, -55),
        new("hand-point", 211.9f, 877.1f, 39, 50.4f, 80),
    ]));

    /// <summary>Has his thumb up.</summary>
    public static readonly Template Pleased = new(() => Build(new(0, 952),
    [
        new("wheel", 113.2f, 1166.4f, 49.8f, 49.8f),
        new("trunk", 102.8f, 1097.3f, 70.5f, 94, 3),
        new("antenna", 129.1f, 1015.6f, 20.7f, 34.3f, -2),
        new("head", 95.3f, 1040.5f, 92.1f, 67.7f, -2),
        new("eyes-happy", 121.5f, 1067.3f, 37.6f, 10.3f, -2),
        new("mouth-smile", 129.7f, 1088.9f, 22.6f, 8.9f, -2),
        new("arm", 91.5f, 1123, 17.9f, 37.1f, -14),
        new("arm", 102.7f, 1105.7f, 17.9f, 37.1f, 33),
        new("hand-rest", 91.5f, 1128.5f, 32.4f, 30.6f, 172, IsMirrored: true),
        new("arm", 177.9f, 1120.6f, 17.9f, 37.1f, -146),
        new("arm", 160.9f, 1108.7f, 17.9f, 37.1f, -55),
        new("hand-thumb", 183.4f, 1073.5f, 33.4f, 44.2f, 6),
    ]));

    /// <summary>What he says, in a bubble.</summary>
    /// <param name="tail">Where the bubble's tail begins, from its left edge.</param>
    public static SceneObject Speech(Rect rect, float tail, float letters, string term) => new("Speech", rect)
    {
        Ui.Still("Bubble", Rect.Fill(), Sprites.SpeechBubble),
        Ui.Still("Tail", Rect.At(Corner.BottomLeft, tail, -39, 60, 52), Sprites.SpeechTail),
        Ui.Text("Text", Rect.Centre(0, 0, 0, 4), new TextStyle(letters).OnCream, term),
    };

    /// <param name="corner">Of his place, in the drawing that the parts are taken from.</param>
    static SceneObject Build(Vector2 corner, IReadOnlyList<Part> parts)
    {
        var robot = new SceneObject("Robot", Rect.Fill());
        foreach (var (picture, x, y, width, height, angle, isMirrored) in parts)
        {
            // A part's name is also its file's name, so "wheel" loads "tutor/wheel".
            var sprite = Sprite.Of("tutor/" + picture);
            // The joint is the sprite's pivot as a fraction of its size. Mirroring moves it to the
            // other side of the visible picture: 0.3 from the left becomes 0.7.
            Vector2 joint = sprite.Pivot / sprite.Size, seen = isMirrored ? joint with { X = 1 - joint.X } : joint;
            // The place is laid out around the visible joint, but its pivot is given as the sprite
            // knows it. With a width of 40 and a joint at 0.3, the pivot lies 28 from the left;
            // flipped about it, the picture reaches 28 to the left and 12 to the right, and so
            // covers the same 40.
            var place = Rect.Drawn(x - corner.X, y - corner.Y, width, height).Round(seen) with { Pivot = joint };
            var part = Ui.Still(picture, place, sprite).Object;
            if (isMirrored) part.LocalScale = new(-1, 1, 1);
            // Angles in the lists run clockwise, those of Turned the other way, hence the minus.
            robot.Add(part.Turned(-angle));
        }
        return robot;
    }
}
