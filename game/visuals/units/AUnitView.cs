using Game.Visuals.Skins;

namespace Game.Visuals.Units;

/// <summary>Shows a unit from one side, put together as its skin says.</summary>
public abstract class AUnitView : AColorableView
{
    /// <summary>A skin of another kind changes nothing.</summary>
    /// <param name="skin">Can follow one of another level.</param>
    /// <param name="number">On the roof; none for a unit without one.</param>
    public abstract void ApplySkin(AUnitSkinDefinition? skin, Sprite? number);

    /// <summary>Shows the final pose at once.</summary>
    public virtual void SkipAllAnimations()
    {
        if (Get<Animator>() is { } animator) animator.Enabled = false;
    }
}
