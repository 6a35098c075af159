using System.Collections;

namespace Game;

/// <summary>
/// A box that contains one unit. It opens when the player taps or drags it, or by itself after some seconds. The opening animation plays in
/// its slot, in front of the unit.
/// </summary>
public sealed class UnitBoxController : ABaseBoxController<UnitBoxSO>, IHasUnitLevel
{
    const float SecondsUntilOpen = 9;

    static readonly PerRun<Signal<UnitBoxController, bool>> Opened = new(() => new());

    /// <summary>
    /// Dispatched when a box opens. The second argument is true if its unit has to appear at once, so that the player can drag it.
    /// </summary>
    public static Signal<UnitBoxController, bool> OpenSignal => Opened.Value;

    Routine? _autoOpen;

    public override BoxQuality BoxQuality => LinkedData!.BoxQuality;
    public int GetUnitLevel() => LinkedData!.UnitLevel;
    public bool CanBeOpened { get; private set; }

    public override Sprite? GetDragSprite() => GameMode.GameModeSkin.GetUnitSkinByLevel(GetUnitLevel()).GetFrontSprite();
    public override bool IsCurrentlyDraggable => CanBeOpened;
    public override bool IsCurrentlyClickable => CanBeOpened;
    public override bool CanCurrentlyReceiveDragEvents => SlotInteractionManager.AllowMergeIntoBox;

    public override bool IsCompatibleWith(ASlotItemController other) => SlotInteractionManager.AllowMergeIntoBox
        && other is IHasUnitLevel item && item.GetUnitLevel() == GetUnitLevel() && GetUnitLevel() < GameMode.Definition.GetMaxUnitLevel();

    public override void OnPreDragStart()
    {
        Vibrations.Vibrate(VibrationIntensity.Strong);
        Open(immediately: true);
    }

    public override bool ProcessClick()
    {
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        Open(immediately: false);
        return true;
    }

    public override void OnSpawned()
    {
        base.OnSpawned();
        CanBeOpened = true;
        _autoOpen = StartRoutine(OpenLater());
    }

    /// <summary>Prevents this unit box from opening by itself after some seconds.</summary>
    public void CancelAutoOpen() => _autoOpen?.Stop();

    /// <summary>
    /// Opens this unit box after some seconds. The countdown continues while the game time is paused, but not while the board is hidden.
    /// </summary>
    IEnumerator OpenLater()
    {
        for (float waited = 0; waited < SecondsUntilOpen && CanBeOpened;)
        {
            yield return null;
            if (IsVisible) waited += Run.Clock.UnscaledDelta * AnimatorSpeed;
        }
        Open(immediately: false);
    }

    /// <param name="immediately">Whether the unit has to appear at once, so that the player can drag it.</param>
    public void Open(bool immediately)
    {
        if (!CanBeOpened) return;
        CanBeOpened = false;
        Animator.Trigger(immediately ? "OpenImmediately" : "Open");
        OpenSignal.Dispatch(this, immediately);
    }
}
