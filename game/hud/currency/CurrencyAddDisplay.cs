using System.Numerics;

namespace Game;

/// <summary>
/// A label that shows an earned amount and rises from where it was earned. Its animation must call <see cref="Rise"/> in each frame, and
/// <see cref="Despawn"/> at the end.
/// </summary>
public sealed class CurrencyAddDisplay : CurrencyDisplay, IPooled
{
    public const float UsualRise = 96;

    /// <summary>The smallest distance between two amounts that rise from the same position, in screen units.</summary>
    const float LineHeight = 24;

    /// <summary>How fast a new amount pushes older ones up, in screen units per second.</summary>
    const float PushSpeed = 300;

    float _rise;

    /// <summary>
    /// The part of <see cref="Height"/> that keeps amounts apart: negative while the text is still below an older amount, positive after
    /// a newer one has pushed it up.
    /// </summary>
    float _shift;

    /// <summary>The height of the text above the label's position, in screen units.</summary>
    float Height => TextField!.Object.AnchoredPosition.Y;

    /// <summary>Takes a label from the pool and shows an earned amount in it.</summary>
    /// <param name="rise">How far the label rises, in screen units. Newer amounts at the same position can push it further up.</param>
    public static CurrencyAddDisplay Spawn(CurrencyAmount amount, SceneObject parent, Vector3 localPosition, float rise = UsualRise)
    {
        var display = Pools.CurrencyAddDisplays.Spawn(Pools.CurrencyAddDisplays.Templates[0], parent).Get<CurrencyAddDisplay>()!;
        display.Object.LocalPosition = localPosition;
        display._rise = rise;
        display._shift = display.GetPrevious() is { } previous ? MathF.Min(0, previous.Height - LineHeight) : 0;
        display.MoveTo(display._shift);
        display.SetCurrency(amount);
        return display;
    }

    /// <summary>Moves the text up, together with older amounts that are in the way.</summary>
    /// <param name="progress">How much of its way the text has covered, from 0 to 1.</param>
    public void Rise(float progress)
    {
        if (_shift < 0) _shift = MathF.Min(0, _shift + PushSpeed * Run.Clock.Delta);
        MoveTo(_rise * progress + _shift);
    }

    void MoveTo(float height)
    {
        TextField!.Object.AnchoredPosition = new(0, height, 0);
        if (GetPrevious() is not { } previous || previous.Height >= height + LineHeight) return;
        previous._shift += height + LineHeight - previous.Height;
        previous.MoveTo(height + LineHeight);
    }

    /// <summary>Returns the amount that was shown last under the same parent before this one; null if there is none.</summary>
    CurrencyAddDisplay? GetPrevious() => Object.Index > 0 ? Object.Parent!.Child(Object.Index - 1).Get<CurrencyAddDisplay>() : null;

    public void Despawn() => Pools.CurrencyAddDisplays.Despawn(Object);

    /// <summary>Returns to the pool if the parent disappears. Otherwise, a reused parent would show the old amount again.</summary>
    protected override void OnDisabled() => Despawn();
}
