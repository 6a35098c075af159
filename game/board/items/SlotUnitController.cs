using System.Globalization;
using System.Numerics;

namespace Game;

/// <param name="GhostImage">A copy of the unit that is shown in its slot while the unit is dragged or on the road.</param>
/// <param name="DragPivot">Marks the point at which the unit is held during a drag.</param>
/// <param name="EarningIcon">The icon that the slot shows while the unit is on the road.</param>
public sealed record UnitParts(
    Image Image, Image GhostImage, Image Shadow, SceneObject DragPivot, SceneObject EarningIcon, Label LevelText, Animator UnitAnimator);

/// <summary>
/// A unit in a slot of the board. While the unit is on the road, its slot only shows a copy of it, and a tap calls the unit back.
/// </summary>
public class SlotUnitController : ASlotItemController<UnitSO>, IHasUnitLevel
{
    static readonly PerRun<Signal<SlotUnitController, bool, bool>> IsEarningStateChanged = new(() => new());

    /// <summary>
    /// Dispatched for each unit that is put on the board, and when a unit starts or stops earning. The flags say whether it earns now, and
    /// whether the board is being restored from the save file.
    /// </summary>
    public static Signal<SlotUnitController, bool, bool> OnIsEarningStateChanged => IsEarningStateChanged.Value;

    public required UnitParts Parts { get; init; }

    /// <summary>The opacity of the copy that remains in the slot while the unit is on the road.</summary>
    public float OpacityWhenEarning { get; init; } = 0.392f;

    public Color TintWhenEarning { get; set; } = Color.Lerp(Color.Black, Color.White, 0.78f);

    public string LevelNumberPrefix { get; init; } = "";

    public AUnitSkinDefinition? LinkedSkin { get; private set; }
    public Signal SignalOnSkinLinked { get; } = new();
    public int Level => LinkedData!.Level;
    public int GetUnitLevel() => Level;

    public bool IsEarning
    {
        get => LinkedData?.IsEarning == true;
        set
        {
            if (IsEarning != value) SetIsEarning(value, isOnLoad: false);
        }
    }

    public override Image Picture => Parts.Image;
    public override SceneObject GetDragPivot() => Parts.DragPivot;
    public sealed override float GetScale() => LinkedSkin == null ? 1 : GetScaleOf(LinkedSkin);

    /// <summary>Returns the scale at which a unit with the given skin is displayed in a slot.</summary>
    public virtual float GetScaleOf(AUnitSkinDefinition skin) => (skin as IHasRelativeScale)?.GetAdjustedScale() ?? 1;

    public override bool IsCurrentlyDraggable => !IsOnTrack || SlotInteractionManager.AllowDragUnitsOnTrack;
    public override bool CanCurrentlyReceiveDragEvents => IsCurrentlyDraggable;
    public override bool IsCurrentlyClickable => IsOnTrack;

    /// <summary>Whether the unit was sent to the road. Always false if all units earn by themselves.</summary>
    public bool IsOnTrack => IsEarning && !GameMode.EarningArea.DisableTrackInteraction;

    protected override void Initialize(bool isOnLoad)
    {
        var skin = GameMode.GameModeSkin;
        LinkedData!.Level = Math.Clamp(Level, 1, skin.GetUnitSkinCount()); // another version of the game may have saved a level that does not exist here
        LinkedSkin = skin.GetUnitSkinByLevel(Level);
        ApplySkin(LinkedSkin);
        Parts.LevelText.Text = LevelNumberPrefix + Level.ToString(CultureInfo.InvariantCulture);
        SignalOnSkinLinked.Dispatch();
        SetIsEarning(IsEarning || GameMode.EarningArea.DisableTrackInteraction, isOnLoad);
    }

    protected virtual void ApplySkin(AUnitSkinDefinition skin) => Parts.Image.Sprite = Parts.GhostImage.Sprite = skin.GetFrontSprite();

    public override bool IsCompatibleWith(ASlotItemController other)
    {
        if (Level >= GameMode.Definition.GetMaxUnitLevel()) return false;
        if (other is SlotUnitController unit)
            return unit.Level == Level && (SlotInteractionManager.AllowMergeUnitsOnTrack || !IsOnTrack && !unit.IsOnTrack);
        return SlotInteractionManager.AllowMergeIntoBox && other is UnitBoxController box && box.GetUnitLevel() == Level;
    }

    public override bool ProcessClick()
    {
        if (!IsOnTrack) return false;
        Sound.Play(GameMode.GameModeSkin.SoundModel.ButtonClick);
        IsEarning = false;
        return true;
    }

    protected virtual void SetIsEarning(bool value, bool isOnLoad)
    {
        LinkedData!.IsEarning = value;
        SetEarningVisual(value);
        OnIsEarningStateChanged.Dispatch(this, value, isOnLoad);
    }

    /// <summary>Shows in the slot whether the unit is on the road. Units that earn by themselves always look the same.</summary>
    protected virtual void SetEarningVisual(bool isEarning)
    {
        bool isOnTrack = isEarning && !GameMode.EarningArea.DisableTrackInteraction;
        Parts.EarningIcon.Active = isOnTrack;
        SetTint(isOnTrack ? TintWhenEarning : Color.White);
        SetOpacity(isOnTrack ? OpacityWhenEarning : 1);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        Parts.Shadow.Object.LocalScale = Vector3.One;
    }

    public override void OnAnySlotDragEnd()
    {
        if (IsSpawned) SetEarningVisual(IsEarning);
    }

    public override void WillRemoveFromSlot() => IsEarning = false;

    /// <summary>
    /// Shows the unit and its shadow if <paramref name="alpha"/> is 1. Otherwise, replaces them with a copy of the unit that has this
    /// opacity.
    /// </summary>
    public override void SetOpacity(float alpha)
    {
        bool isOpaque = alpha >= 1;
        Parts.Image.Object.Active = Parts.Shadow.Object.Active = isOpaque;
        Parts.GhostImage.Object.Active = !isOpaque;
        Parts.GhostImage.Object.LocalScale = new(GetScale());
        Parts.GhostImage.SetAlpha(alpha);
    }

    public override void SetTint(Color color) => Parts.GhostImage.Color = color with { A = Parts.GhostImage.Color.A };

    /// <summary>Plays the animation with which the unit appears out of a box.</summary>
    /// <param name="delayed">Whether the animation waits until the box that contained the unit has opened.</param>
    public void PlayShowUpAnimation(bool delayed) => Parts.UnitAnimator.Trigger(delayed ? "ShowUpDelayed" : "ShowUp");

    /// <summary>
    /// Moves the image of the unit, but not its level number. If the slot only shows a transparent copy of the unit, the number moves, too.
    /// </summary>
    public override void TweenFrom(Vector3 position, float duration)
    {
        if (!IsSpawned) return;
        if (!Parts.Image.Object.ActiveInHierarchy)
        {
            base.TweenFrom(position, duration);
            return;
        }
        Fly(Parts.Image.Object, position, duration);
        GrowShadow(duration / 2, delay: duration / 2);
    }

    public override void TweenScaleSwapAnim(float duration)
    {
        if (!IsSpawned) return;
        if (!Parts.Image.Object.ActiveInHierarchy)
        {
            base.TweenScaleSwapAnim(duration);
            return;
        }
        Swell(Parts.Image.Object, duration);
        GrowShadow(duration);
    }

    void GrowShadow(float duration, float delay = 0)
    {
        var shadow = Parts.Shadow.Object;
        Tweens.Kill(shadow); // both animations of a swap let the shadow grow, and the later one replaces the other
        shadow.LocalScale = Vector3.Zero;
        shadow.TweenScale(1, duration).WithEase(Eases.InOutCubic).After(delay);
    }

    public override int CompleteAllTweens() =>
        base.CompleteAllTweens() + Tweens.Kill(Parts.Image.Object, complete: true) + Tweens.Kill(Parts.Shadow.Object, complete: true);
}
