using System.Numerics;

namespace Engine;

/// <summary>The visible area of the game: the 720 × 1280 layout, with extra width or height if the window has another shape.</summary>
public static class Screen
{
    /// <summary>
    /// The number of units of the 720 × 1280 layout per inch. This is a constant, so that sizes in inches do not depend on the real screen.
    /// </summary>
    public const float DotsPerInch = 320;

    static readonly PerRun<float> MinHeight = new(() => 1280);
    static readonly PerRun<bool> StaysOn = new();
    static readonly PerRun<Vector2> ThisRun = new(() => new(720, 1280)), SizeInPixels = new(() => new(720, 1280));

    public static Vector2 Size
    {
        get => ThisRun.Value;
        internal set
        {
            if (ThisRun.Value == value) return;
            ThisRun.Value = value;
            Run.Current.SizeVersion++;
            foreach (var scene in Scenes.Opened)
                foreach (var root in scene.Roots) root.PlacementChanged();
        }
    }

    /// <summary>
    /// The minimum height of the game's visible area, in units of the 720 × 1280 layout. Setting it enlarges a smaller area at once.
    /// </summary>
    public static float LeastHeight
    {
        get => MinHeight.Value;
        set
        {
            MinHeight.Value = value;
            Size = new(Width, MathF.Max(Height, value));
        }
    }

    /// <summary>Whether the computer's screen must stay on while the game's window has the focus.</summary>
    public static bool NeverSleeps { get => StaysOn.Value; set => StaysOn.Value = value; }

    /// <summary>The size of the game's visible area in pixels, without the bars that a very wide or tall window has at its edges.</summary>
    public static Vector2 Pixels { get => SizeInPixels.Value; internal set => SizeInPixels.Value = value; }

    public static float Width => Size.X;
    public static float Height => Size.Y;

    /// <summary>
    /// The part of the visible area that no built-in camera or other part of the device covers. On desktop computers, this is the whole
    /// area.
    /// </summary>
    public static Area SafeArea => new(0, 0, Width, Height);
}
