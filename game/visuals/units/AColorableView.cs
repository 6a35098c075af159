namespace Game;

/// <summary>A picture put together from parts, each with its own sprite and lacquer. It is filled again and again.</summary>
public abstract class AColorableView : ParentViewBehaviour, IPooled
{
    public virtual void OnSpawned() { }
    public virtual void OnDespawned() { }

    /// <summary>A part without a sprite is hidden.</summary>
    /// <param name="image">None when the view lacks that part.</param>
    /// <param name="sprite">None when the unit lacks it.</param>
    /// <param name="material">None keeps the colour.</param>
    protected static void Apply(Image? image, Sprite? sprite, UnitMaterial? material = null)
    {
        if (image == null) return;
        image.Sprite = sprite;
        image.Object.Active = sprite != null;
        material?.ApplyTo(image);
    }

    /// <inheritdoc cref="Apply(Image?, Sprite?, UnitMaterial?)"/>
    protected static void Apply(IReadOnlyList<Image> images, Sprite? sprite, UnitMaterial? material = null)
    {
        foreach (var image in images) Apply(image, sprite, material);
    }
}
