namespace Game;

/// <summary>Shows a unit, or a part of one, with several coloured images. A view can be reused for another unit.</summary>
public abstract class AColorableView : ParentViewBehaviour, IPooled
{
    public virtual void OnSpawned() { }
    public virtual void OnDespawned() { }

    /// <summary>Shows a sprite on an image, or hides the image if the sprite is null.</summary>
    /// <param name="image">The image for one part of the unit; null if the view has no image for that part.</param>
    /// <param name="sprite">The new sprite of the image; null if the unit lacks this part.</param>
    /// <param name="material">The new colour and gloss of the image; null leaves them unchanged.</param>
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
