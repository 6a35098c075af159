using System.Globalization;
using System.Numerics;

namespace Game;

/// <param name="GhostImage">Stays behind while the unit is out or held.</param>
/// <param name="DragPivot">Where a hand takes hold.</param>
/// <param name="EarningIcon">Says that the unit is out.</param>
public sealed record UnitParts(
    Image Image, Image GhostImage, Image Shadow, SceneObject DragPivot, SceneObject EarningIcon, Label LevelText, Animator UnitAnimator);

/// <summary>A unit on its place. While it is out on the road only a ghost of it is there; a tap calls it back.</summary>
public class SlotUnitController : ASlotItemController<UnitSO>, IHasUnitLevel
{
    static readonly PerRun<Signal<SlotUnitController, bool, bool>> IsEarningStateChanged = new(() => new());

    /// <summary>The unit, whether it is out now, and whether that comes from the save.</summary>
    public static Signal<SlotUnitController, bool, bool> OnIsEarningStateChanged => IsEarningStateChanged.Value;

    public required UnitParts Parts { get; init; }

    /// <summary>How much of a unit is seen on its place while it is out.</summary>
    public float OpacityWhenEarning { get; init; } = 0.392f;

    public Color TintWhenEarning { get; set; } = Color.Lerp(Color.Black, Color.White, 0.78f);

    /// <summary>Stands before the number of the level.</summary>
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

    /// <summary>In its place, a unit of any level.</summary>
    public virtual float GetScaleOf(AUnitSkinDefinition skin) => (skin as IHasRelativeScale)?.GetAdjustedScale() ?? 1;

    public override bool IsCurrentlyDraggable => !IsOnTrack || SlotInteractionManager.AllowDragUnitsOnTrack;
    public override bool CanCurrentlyReceiveDragEvents => IsCurrentlyDraggable;
    public override bool IsCurrentlyClickable => IsOnTrack;

    /// <summary>Out on the road. Where all units earn by themselves, they do so on their places.</summary>
    public bool IsOnTrack => IsEarning && !GameMode.EarningArea.DisableTrackInteraction;

    protected override void Initialize(bool isOnLoad)
    {
        var skin = GameMode.GameModeSkin;
        LinkedData!.Level = Math.Clamp(Level, 1, skin.GetUnitSkinCount()); // a save of another version may know others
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
        SetEarningVisual();
        OnIsEarningStateChanged.Dispatch(this, value, isOnLoad);
    }

    void SetEarningVisual()
    {
        Parts.EarningIcon.Active = IsOnTrack;
        SetTint(IsOnTrack ? TintWhenEarning : Color.White);
        SetOpacity(IsOnTrack ? OpacityWhenEarning : 1);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        Parts.Shadow.Object.LocalScale = Vector3.One;
    }

    public override void OnAnySlotDragEnd()
    {
        if (IsSpawned) SetEarningVisual();
    }

    public override void WillRemoveFromSlot() => IsEarning = false;

    /// <summary>Anything less than whole is a ghost without a shadow.</summary>
    public override void SetOpacity(float alpha)
    {
        bool isWhole = alpha >= 1;
        Parts.Image.Object.Active = Parts.Shadow.Object.Active = isWhole;
        Parts.GhostImage.Object.Active = !isWhole;
        Parts.GhostImage.Object.LocalScale = new(GetScale());
        Parts.GhostImage.SetAlpha(alpha);
    }

    public override void SetTint(Color color) => Parts.GhostImage.Color = color with { A = Parts.GhostImage.Color.A };

    /// <summary>When a box opens into the unit.</summary>
    /// <param name="delayed">Waits until the lid has flown off.</param>
    public void PlayShowUpAnimation(bool delayed) => Parts.UnitAnimator.Trigger(delayed ? "ShowUpDelayed" : "ShowUp");

    /// <summary>Only the picture flies; a ghost takes the whole item along.</summary>
    public override void TweenFrom(Vector3 position, float duration)
    {
        if (!IsSpawned) return;
        if (!Parts.Image.Object.ActiveInHierarchy)
        {
            base.TweenFrom(position, duration);
            return;
        }
        Fly(Parts.Image.Object, position, duration);
        Parts.Shadow.Object.LocalScale = Vector3.Zero;
        Parts.Shadow.Object.TweenScale(1, duration / 2).WithEase(Eases.InOutCubic).After(duration / 2);
    }

    public override void TweenScaleSwapAnim(float duration)
    {
        if (!IsSpawned) return;
        if (Parts.Image.Object.ActiveInHierarchy) Swell(Parts.Image.Object, duration);
        else base.TweenScaleSwapAnim(duration);
    }

    public override int CompleteAllTweens() =>
        base.CompleteAllTweens() + Tweens.Kill(Parts.Image.Object, complete: true) + Tweens.Kill(Parts.Shadow.Object, complete: true);
}
