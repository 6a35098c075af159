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

    /// <summary>How fast a newer amount pushes this one up, in screen units per second.</summary>
    const float PushSpeed = 300;

    float _rise, _pushed, _height;

    /// <summary>Takes a label from the pool and shows an earned amount in it.</summary>
    /// <param name="rise">How far the label rises, in screen units. Newer amounts at the same position can push it further up.</param>
    public static CurrencyAddDisplay Spawn(CurrencyAmount amount, SceneObject parent, Vector3 localPosition, float rise = UsualRise)
    {
        var display = Pools.CurrencyAddDisplays.Spawn(Pools.CurrencyAddDisplays.Templates[0], parent).Get<CurrencyAddDisplay>()!;
        display.Object.LocalPosition = localPosition;
        display._rise = rise;
        display.SetCurrency(amount);
        return display;
    }

    /// <summary>Moves the text up, also out of the way of the next amount.</summary>
    /// <param name="progress">How much of its way the text has covered, from 0 to 1.</param>
    public void Rise(float progress)
    {
        _height = _rise * progress + _pushed;
        if (GetNext() is { } next)
        {
            float push = Math.Clamp(next._height + LineHeight - _height, 0, PushSpeed * Run.Clock.Delta);
            _pushed += push;
            _height += push;
        }
        TextField!.Object.AnchoredPosition = new(0, _height, 0);
    }

    /// <summary>Returns the amount that was shown next under the same parent; null if there is none.</summary>
    CurrencyAddDisplay? GetNext()
    {
        var (parent, index) = (Object.Parent!, Object.Index + 1);
        return index < parent.ChildCount ? parent.Child(index).Get<CurrencyAddDisplay>() : null;
    }

    public void Despawn() => Pools.CurrencyAddDisplays.Despawn(Object);

    public void OnDespawned() => _pushed = _height = 0;
}
