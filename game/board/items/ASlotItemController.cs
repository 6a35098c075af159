using System.Numerics;

namespace Game;

/// <summary>
/// Anything that lies on a place of the board. It shows a saved record, comes from a pool and goes back there. Places, cursor and
/// rules know only this class, so that a new kind of item changes none of them.
/// </summary>
public abstract class ASlotItemController : ParentViewBehaviour, IPooled
{
    /// <summary>Valid while the item lies on a place, like the mode.</summary>
    public ASlotItemSO? AData { get; private set; }

    /// <summary>Of the records that it can show.</summary>
    public abstract Type GetDataType();
    protected GameMode GameMode { get; private set; } = null!;

    /// <summary>Whether it is out of its pool.</summary>
    public bool IsSpawned { get; private set; }
    public Signal SignalOnSpawned { get; } = new();
    public Signal SignalOnDespawned { get; } = new();

    /// <param name="isOnLoad">The board comes back from the save.</param>
    public void Initialize(ASlotItemSO data, GameMode gameMode, bool isOnLoad)
    {
        (AData, GameMode) = (data, gameMode);
        Initialize(isOnLoad);
    }

    protected abstract void Initialize(bool isOnLoad);

    /// <summary>What the cursor shows while the item is dragged, and what tells where it is.</summary>
    public abstract Image Picture { get; }
    public virtual Sprite? GetDragSprite() => Picture.Sprite;

    /// <summary>Of its picture, when that is not drawn as large as it is.</summary>
    public virtual float GetScale() => 1;

    /// <summary>Where the pointer meets it, if places overlap.</summary>
    public virtual Image ColliderImage => Picture;

    /// <summary>The point by which it is held.</summary>
    public virtual SceneObject GetDragPivot() => Picture.Object;

    public Vector2 GetDragSpriteSize() => Picture.Object.Size * GetScale();

    /// <summary>The point by which it is held, in shares of its picture.</summary>
    public Vector2 GetDragPivotRelative()
    {
        var (hold, area) = (Picture.Object.ToLocal(GetDragPivot().Position), Picture.Object.Area);
        return new((hold.X - area.Left) / area.Width, (hold.Y - area.Bottom) / area.Height);
    }

    /// <summary>Makes a picture look like the dragged item, its pivot where that is held.</summary>
    public void ShowDragged(Image image)
    {
        image.Sprite = GetDragSprite();
        image.Object.Pivot = GetDragPivotRelative();
        image.Object.SizeDelta = GetDragSpriteSize();
        image.Object.LocalAngles = new(0, this is IFlippableSlotContent { IsFlipped: true } ? 180 : 0, 0);
    }

    /// <summary>Whether this item, dropped on the other, merges with it.</summary>
    public virtual bool IsCompatibleWith(ASlotItemController other) => false;

    public abstract bool IsCurrentlyDraggable { get; }
    public abstract bool IsCurrentlyClickable { get; }
    public abstract bool CanCurrentlyReceiveDragEvents { get; }

    /// <returns>Whether the tap is done with.</returns>
    public virtual bool ProcessClick() => false;

    /// <summary>The pointer went down on the item's place.</summary>
    public virtual void OnPreDragStart() { }

    /// <summary>The cursor has it; what stays on the place is its ghost.</summary>
    public void OnDragStart()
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

    /// <summary>The item has done its duty.</summary>
    public void RequestRemove()
    {
        if (IsSpawned) GameMode.SlotContentManager.RemoveContentFromSlot(this);
    }

    /// <summary>The bin takes it after a question, and pays nothing.</summary>
    public virtual bool CanBeThrownAway => false;

    /// <summary>It lies in the bin, and leaves its place next.</summary>
    public virtual void OnThrownAway() { }

    /// <summary>Flies into its place from somewhere in the world.</summary>
    public virtual void TweenFrom(Vector3 position, float duration) => Fly(Object, position, duration);

    /// <summary>Swells and goes back, for a swap.</summary>
    public virtual void TweenScaleSwapAnim(float duration) => Swell(Object, duration);

    /// <returns>How many there were.</returns>
    public virtual int CompleteAllTweens() => Tweens.Kill(Object, complete: true);

    public abstract void SetOpacity(float alpha);

    /// <summary>Of what stays on the place while the item is elsewhere.</summary>
    public virtual void SetTint(Color color) { }

    protected static void Fly(SceneObject thing, Vector3 from, float duration)
    {
        thing.Position = from;
        thing.TweenLocalPosition(Vector3.Zero, duration).WithEase(Eases.InOutCubic);
    }

    protected static void Swell(SceneObject thing, float duration) => new TweenSequence()
        .Append(thing.TweenScale(1.5f, duration / 2).WithEase(Eases.OutQuad))
        .Append(thing.TweenScale(1, duration / 2).WithEase(Eases.InQuad))
        .WithTarget(thing);
}

/// <summary>An item that shows records of one kind.</summary>
public abstract class ASlotItemController<T> : ASlotItemController where T : ASlotItemSO
{
    protected T? LinkedData => (T?)AData;
    public override Type GetDataType() => typeof(T);
}

/// <summary>Can look the other way than it was drawn.</summary>
public interface IFlippableSlotContent
{
    bool IsFlipped { get; set; }
}

/// <summary>A unit, or a box with one in it.</summary>
public interface IHasUnitLevel
{
    int GetUnitLevel();
}

/// <summary>Boxes may have a parent of their own on a place, above the units.</summary>
public interface IBoxController
{
    /// <summary>Carries its picture.</summary>
    SceneObject Pivot { get; }

    void PlayArrivalSound();
    void PlayWindupSound();
    void PlayOpenSound();

    /// <summary>The last clip has ended.</summary>
    void Despawn();
}
