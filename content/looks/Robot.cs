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

    /// <param name="corner">Of his place, in the drawing that the parts are taken from.</param>
    static SceneObject Build(Vector2 corner, IReadOnlyList<Part> parts)
    {
        var robot = new SceneObject("Robot", Rect.Fill());
        foreach (var (picture, x, y, width, height, angle, isMirrored) in parts)
        {
            var sprite = Sprite.Of("tutor/" + picture);
            var joint = sprite.Pivot / sprite.Size;
            if (isMirrored) joint.X = 1 - joint.X;
            var place = Rect.Drawn(x - corner.X, y - corner.Y, width, height).Round(joint);
            var part = Ui.Still(picture, place, sprite).Object;
            if (isMirrored) part.LocalScale = new(-1, 1, 1);
            robot.Add(part.Turned(-angle));
        }
        return robot;
    }
}
