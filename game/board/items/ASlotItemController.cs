using System.Numerics;

namespace Game;

/// <summary>
/// The base class of all items on the board. An item displays a saved record, and is reused through a pool. A new kind of item needs no
/// changes in the slots, the drag cursor or the merge rules.
/// </summary>
public abstract class ASlotItemController : ParentViewBehaviour, IPooled
{
    /// <summary>The saved record that the item displays; null while the item is in its pool.</summary>
    public ASlotItemSO? AData { get; private set; }

    /// <summary>Returns the type of the saved records that this kind of item on the board can display.</summary>
    public abstract Type GetDataType();
    protected GameMode GameMode { get; private set; } = null!;

    /// <summary>Whether the item is in use, and not in its pool.</summary>
    public bool IsSpawned { get; private set; }
    public Signal SignalOnSpawned { get; } = new();
    public Signal SignalOnDespawned { get; } = new();

    /// <param name="isOnLoad">Whether the item is restored from the save file, and not new on the board.</param>
    public void Initialize(ASlotItemSO data, GameMode gameMode, bool isOnLoad)
    {
        (AData, GameMode) = (data, gameMode);
        Initialize(isOnLoad);
    }

    protected abstract void Initialize(bool isOnLoad);

    /// <summary>The main image of the item. Its size and position also determine how the item is displayed during a drag.</summary>
    public abstract Image Picture { get; }
    public virtual Sprite? GetDragSprite() => Picture.Sprite;

    /// <summary>Returns the size at which the item is displayed, relative to its <see cref="Picture"/>.</summary>
    public virtual float GetScale() => 1;

    /// <summary>The image whose visible pixels receive the pointer on boards where slots can overlap.</summary>
    public virtual Image ColliderImage => Picture;

    /// <summary>Returns the object that marks the point at which the item is held during a drag.</summary>
    public virtual SceneObject GetDragPivot() => Picture.Object;

    public virtual Vector2 GetDragSpriteSize() => Picture.Object.Size * GetScale();

    /// <summary>
    /// Returns the point by which the pointer drags the item, as a fraction of the size of its picture. (0, 0) is the lower left corner.
    /// </summary>
    public virtual Vector2 GetDragPivotRelative()
    {
        var (holdPoint, area) = (Picture.Object.ToLocal(GetDragPivot().Position), Picture.Object.Area);
        return new((holdPoint.X - area.Left) / area.Width, (holdPoint.Y - area.Bottom) / area.Height);
    }

    /// <summary>
    /// Makes an image look like this item during a drag. The pivot of the image becomes the point by which the pointer drags the item.
    /// </summary>
    public void ShowDragged(Image image)
    {
        image.Sprite = GetDragSprite();
        image.Object.Pivot = GetDragPivotRelative();
        image.Object.SizeDelta = GetDragSpriteSize();
        image.Object.LocalAngles = new(0, this is IFlippableSlotContent { IsFlipped: true } ? 180 : 0, 0);
    }

    /// <summary>Whether this item can be dropped on the other item to merge with it.</summary>
    public virtual bool IsCompatibleWith(ASlotItemController other) => false;

    public abstract bool IsCurrentlyDraggable { get; }
    public abstract bool IsCurrentlyClickable { get; }
    public abstract bool CanCurrentlyReceiveDragEvents { get; }

    /// <returns>Whether the item has handled the click.</returns>
    public virtual bool ProcessClick() => false;

    /// <summary>Called when the player presses the item and can drag it, before the pointer moves.</summary>
    public virtual void OnPreDragStart() { }

    /// <summary>Makes the item in the slot half transparent, because the cursor now shows the dragged item.</summary>
    public virtual void OnDragStart()
    {
        if (IsSpawned) SetOpacity(0.5f);
    }

    public virtual void OnAnySlotDragEnd() { }

    public virtual void OnSpawned()
    {
        SetOpacity(1);
        IsSpawned = true;
        SignalOnSpawned.Dispatch();
    }

    public virtual void OnDespawned()
    {
        CompleteAllTweens();
        IsSpawned = false;
        AData = null;
        SignalOnDespawned.Dispatch();
    }

    public virtual void WillRemoveFromSlot() { }

    public void RequestRemove()
    {
        if (IsSpawned) GameMode.SlotContentManager.RemoveContentFromSlot(this);
    }

    /// <summary>Whether the player can throw the item into the bin. This needs a confirmation, and the player is not paid for it.</summary>
    public virtual bool CanBeThrownAway => false;

    /// <summary>Called before the item is thrown away, for example by the player or because a unit needs its slot.</summary>
    public virtual void OnThrownAway() { }

    /// <summary>Lets the item fly from a world position into its slot.</summary>
    public virtual void TweenFrom(Vector3 position, float duration) => Fly(Object, position, duration);

    /// <summary>Enlarges the item for a moment while it swaps slots with another one.</summary>
    public virtual void TweenScaleSwapAnim(float duration) => Swell(Object, duration);

    /// <returns>The number of animations that were still running.</returns>
    public virtual int CompleteAllTweens() => Tweens.Kill(Object, complete: true);

    public abstract void SetOpacity(float alpha);

    /// <summary>Sets the colour of the copy that remains in the slot while the item itself is dragged or on the road.</summary>
    public virtual void SetTint(Color color) { }

    protected static void Fly(SceneObject sceneObject, Vector3 from, float duration)
    {
        sceneObject.Position = from;
        sceneObject.TweenLocalPosition(Vector3.Zero, duration).WithEase(Eases.InOutCubic);
    }

    protected static void Swell(SceneObject sceneObject, float duration) => new TweenSequence()
        .Append(sceneObject.TweenScale(1.5f, duration / 2).WithEase(Eases.OutQuad))
        .Append(sceneObject.TweenScale(1, duration / 2).WithEase(Eases.InQuad))
        .WithTarget(sceneObject);
}

/// <summary>The base class of items that display records of type <typeparamref name="T"/>.</summary>
public abstract class ASlotItemController<T> : ASlotItemController where T : ASlotItemSO
{
    protected T? LinkedData => (T?)AData;
    public override Type GetDataType() => typeof(T);
}

/// <summary>An item that can be mirrored to face the other direction.</summary>
public interface IFlippableSlotContent
{
    bool IsFlipped { get; set; }
}

/// <summary>A unit, or a box that contains a unit.</summary>
public interface IHasUnitLevel
{
    int GetUnitLevel();
}

/// <summary>A box on the board. Slots have a separate parent object for boxes, which is displayed in front of the units.</summary>
public interface IBoxController
{
    /// <summary>The scene object that displays the image of this box on the board.</summary>
    SceneObject Pivot { get; }

    void PlayArrivalSound();
    void PlayWindupSound();
    void PlayOpenSound();

    /// <summary>Returns this box to the pool of board items. Called at the end of the box's last animation.</summary>
    void Despawn();
}
