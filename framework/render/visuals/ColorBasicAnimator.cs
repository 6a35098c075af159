using System.Numerics;

namespace Framework;

/// <summary>Moves the alpha of the picture on its object between two numbers, or its colour along a gradient.</summary>
public sealed class ColorBasicAnimator : TimeAnimatorEngine
{
    public enum Transition { Alpha = 1, Color }

    public Transition Moves { get; set; } = Transition.Alpha;
    public Vector2 FromTo { get; set; } = new(0, 1);
    public Gradient Color { get; set; } = new(Engine.Color.White);

    protected override void UpdateProgress(float progress, bool turnOff)
    {
        if (Get<Graphic>() is not { } picture) return;
        float alpha = turnOff ? 0 : FromTo.X + (FromTo.Y - FromTo.X) * Math.Clamp(progress, 0, 1);
        picture.Color = Moves == Transition.Color ? Color.At(progress) : picture.Color with { A = alpha };
    }
}
