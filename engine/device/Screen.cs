using System.Numerics;

namespace Engine;

/// <summary>The canvas that the player sees, in units: 720 × 1280 at least, wider or taller with the window's shape.</summary>
public static class Screen
{
    /// <summary>Formulas that count in inches get the same answer on every machine.</summary>
    public const float DotsPerInch = 320;

    static readonly PerRun<float> Lowest = new(() => 1280);
    static readonly PerRun<bool> Wakes = new();
    static readonly PerRun<Vector2> ThisRun = new(() => new(720, 1280)), InWindow = new(() => new(720, 1280));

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

    /// <summary>The canvas grows to it at once, and never gets lower.</summary>
    public static float LeastHeight
    {
        get => Lowest.Value;
        set
        {
            Lowest.Value = value;
            Size = new(Width, MathF.Max(Height, value));
        }
    }

    /// <summary>The system may not darken it while the game can be seen.</summary>
    public static bool NeverSleeps { get => Wakes.Value; set => Wakes.Value = value; }

    /// <summary>What the screen takes of the window.</summary>
    public static Vector2 Pixels { get => InWindow.Value; internal set => InWindow.Value = value; }

    public static float Width => Size.X;
    public static float Height => Size.Y;

    /// <summary>No desktop screen hides a part behind a camera.</summary>
    public static Area SafeArea => new(0, 0, Width, Height);
}
