using System.Globalization;
using System.Numerics;
using Game.Board.Boxes;
using Game.Board.Hand;
using Game.Model.Modes;
using Game.Model.Saves;
using Game.Visuals.Skins;

namespace Game.Board.Items;

/// <summary>A unit on its place. While it is out on the road only a ghost of it is there; a tap calls it back.</summary>
public sealed class SlotUnitController : ASlotItemController<UnitSO>, IHasUnitLevel
{
    static readonly PerRun<Signal<SlotUnitController, bool, bool>> IsEarningStateChanged = new(() => new());

    /// <summary>The unit, whether it is out now, and whether that comes from the save.</summary>
    public static Signal<SlotUnitController, bool, bool> OnIsEarningStateChanged => IsEarningStateChanged.Value;

    public required Image Image { private get; init; }
    public required Image GhostImage { private get; init; }
    public required Image Shadow { private get; init; }
    public required SceneObject DragPivot { private get; init; }
    public required SceneObject EarningIcon { private get; init; }
    public required Label LevelText { private get; init; }
    public required Animator UnitAnimator { private get; init; }

    /// <summary>How much of a unit is seen on its place while it is out.</summary>
    public float OpacityWhenEarning { get; init; } = 0.392f;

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

    public override Image Picture => Image;
    public override SceneObject GetDragPivot() => DragPivot;
    public override bool IsCurrentlyDraggable => !IsAway || SlotInteractionManager.AllowDragUnitsOnTrack;
    public override bool CanCurrentlyReceiveDragEvents => IsCurrentlyDraggable;
    public override bool IsCurrentlyClickable => IsAway;

    /// <summary>Where all units earn by themselves, they do so on their places.</summary>
    bool IsAway => IsEarning && !GameMode.EarningArea.DisableTrackInteraction;

    protected override void Initialize(bool isOnLoad)
    {
        var skin = GameMode.GameModeSkin;
        LinkedData!.Level = Math.Clamp(Level, 1, skin.GetUnitSkinCount()); // a save of another version may know others
        LinkedSkin = skin.GetUnitSkinByLevel(Level);
        Image.Sprite = GhostImage.Sprite = LinkedSkin.SpriteFront;
        LevelText.Text = Level.ToString(CultureInfo.InvariantCulture);
        SignalOnSkinLinked.Dispatch();
        SetIsEarning(IsEarning || GameMode.EarningArea.DisableTrackInteraction, isOnLoad);
    }

    public override bool IsCompatibleWith(ASlotItemController other)
    {
        if (Level >= GameMode.Definition.GetMaxUnitLevel()) return false;
        if (other is SlotUnitController unit) return unit.Level == Level;
        return SlotInteractionManager.AllowMergeIntoBox && other is UnitBoxController box && box.GetUnitLevel() == Level;
    }

    public override bool ProcessClick()
    {
        if (!IsAway) return false;
        Sound.Play(GameMode.GameModeSkin.SoundModel.ButtonClick);
        IsEarning = false;
        return true;
    }

    void SetIsEarning(bool value, bool isOnLoad)
    {
        LinkedData!.IsEarning = value;
        SetEarningVisual();
        OnIsEarningStateChanged.Dispatch(this, value, isOnLoad);
    }

    void SetEarningVisual()
    {
        EarningIcon.Active = IsAway;
        SetOpacity(IsAway ? OpacityWhenEarning : 1);
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        Shadow.Object.LocalScale = Vector3.One;
    }

    public override void OnDragStart()
    {
        if (IsSpawned) SetOpacity(0.5f);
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
        Image.Object.Active = Shadow.Object.Active = isWhole;
        GhostImage.Object.Active = !isWhole;
        GhostImage.Color = Color.White with { A = alpha };
    }

    /// <summary>When a box opens into the unit.</summary>
    /// <param name="delayed">Waits until the lid has flown off.</param>
    public void PlayShowUpAnimation(bool delayed) => UnitAnimator.Trigger(delayed ? "ShowUpDelayed" : "ShowUp");

    /// <summary>Only the picture flies; a ghost takes the whole item along.</summary>
    public override void TweenFrom(Vector3 position, float duration)
    {
        if (!IsSpawned) return;
        if (!Image.Object.ActiveInHierarchy)
        {
            base.TweenFrom(position, duration);
            return;
        }
        Fly(Image.Object, position, duration);
        Shadow.Object.LocalScale = Vector3.Zero;
        Shadow.Object.TweenScale(1, duration / 2).By(Eases.InOutCubic).After(duration / 2);
    }

    public override void TweenScaleSwapAnim(float duration)
    {
        if (!IsSpawned) return;
        if (Image.Object.ActiveInHierarchy) Swell(Image.Object, duration);
        else base.TweenScaleSwapAnim(duration);
    }

    public override void CompleteAllTweens()
    {
        base.CompleteAllTweens();
        Tweens.Kill(Image.Object, complete: true);
        Tweens.Kill(Shadow.Object, complete: true);
    }
}
