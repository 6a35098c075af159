using System.Numerics;

namespace Game;

/// <summary>An amount that has just been earned and rises from its place. Its clip ends with <see cref="Despawn"/>.</summary>
public sealed class CurrencyAddDisplay : CurrencyDisplay, IPooled
{
    /// <summary>In the look that was made ready for it.</summary>
    public static CurrencyAddDisplay Spawn(CurrencyAmount amount, SceneObject parent, Vector3 localPosition)
    {
        var display = Pools.CurrencyAddDisplays.Spawn(Pools.CurrencyAddDisplays.Templates[0], parent).Get<CurrencyAddDisplay>()!;
        display.Object.LocalPosition = localPosition;
        display.SetCurrency(amount);
        return display;
    }

    public void Despawn() => Pools.CurrencyAddDisplays.Despawn(Object);
}
