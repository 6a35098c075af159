using System.Numerics;

namespace Game;

/// <summary>
/// A label that shows an earned amount and rises from where it was earned. Its animation must call <see cref="Despawn"/> at the end.
/// </summary>
public sealed class CurrencyAddDisplay : CurrencyDisplay, IPooled
{
    /// <summary>Takes a label from the pool and shows an earned amount in it.</summary>
    public static CurrencyAddDisplay Spawn(CurrencyAmount amount, SceneObject parent, Vector3 localPosition)
    {
        var display = Pools.CurrencyAddDisplays.Spawn(Pools.CurrencyAddDisplays.Templates[0], parent).Get<CurrencyAddDisplay>()!;
        display.Object.LocalPosition = localPosition;
        display.SetCurrency(amount);
        return display;
    }

    public void Despawn() => Pools.CurrencyAddDisplays.Despawn(Object);
}
