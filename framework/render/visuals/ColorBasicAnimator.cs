using System.Numerics;

namespace Framework;

/// <summary>Animates the alpha of the graphic on the same object between two values, or its colour along a gradient.</summary>
public sealed class ColorBasicAnimator : TimeAnimatorEngine
{
    public enum Transition { Alpha = 1, Color }

    public Transition Moves { get; set; } = Transition.Alpha;
    public Vector2 FromTo { get; set; } = new(0, 1);
    public Gradient Color { get; set; } = new(Engine.Color.White);

    protected override void UpdateProgress(float progress, bool turnOff)
    {
        if (Get<Graphic>() is not { } graphic) return;
        float alpha = turnOff ? 0 : FromTo.X + (FromTo.Y - FromTo.X) * Math.Clamp(progress, 0, 1);
        graphic.Color = Moves == Transition.Color ? Color.At(progress) : graphic.Color with { A = alpha };
    }
}
