using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>A player level to present, and the game mode whose rewards are shown.</summary>
public sealed record LevelUpContext(int Level, GameMode GameMode)
{
    public GameModeDefinition GameModeDefinition { get; } = GameMode.Definition;
}

/// <summary>
/// The pop-up for a new player level. The animation that opens it must call <see cref="OnAnimationStarted"/>. The animation that closes it
/// after the player's tap must call <see cref="OnAnimationFinished"/> at the end. Both animations pause while a window covers the screen.
/// </summary>
public sealed class LevelUpPopUp : AViewBehaviour
{
    /// <summary>The idle state of the pop-up's animator, and the triggers that open and close the pop-up.</summary>
    public const string Idle = "Idle", Play = "Play", Continue = "Continue";

    readonly Queue<Action> _callbackQueueOnContinue = [], _callbackQueueOnFinished = [];
    int _level;

    /// <summary>The visible part of the pop-up. Deactivated while the pop-up is closed.</summary>
    public required SceneObject Content { get; init; }
    public required AWindowBlurredBackground Background { get; init; }
    public required Label Level { get; init; }
    public required IReadOnlyList<LevelUpRewardDisplay> Displays { get; init; }
    public required LevelUpProgressBar LevelUpProgressBar { get; init; }
    public required Animator PopUpAnimator { get; init; }

    /// <summary>Whether the pop-up is visible, even if it is already fading out after the player's tap.</summary>
    public bool IsSeen => Content.Active;

    /// <param name="context">The new level, and the game mode whose rewards are shown.</param>
    /// <param name="onContinue">Called when the player taps the pop-up.</param>
    /// <param name="onFinished">Called when the pop-up has faded out.</param>
    public void Activate(LevelUpContext context, Action onContinue, Action onFinished)
    {
        _callbackQueueOnContinue.Enqueue(onContinue);
        _callbackQueueOnFinished.Enqueue(onFinished);
        _level = context.Level;
        Level.Text = _level.ToString(CultureInfo.InvariantCulture);
        foreach (var display in Displays) display.Initialize(_level, context.GameMode);
        LevelUpProgressBar.Initialize(_level, context.GameMode.Economy);
        StartRoutine(Begin());
    }

    /// <summary>
    /// Opens the pop-up as soon as the player has finished a click or drag, and no window, advert or loading screen covers the game.
    /// </summary>
    IEnumerator Begin()
    {
        while (Pointer.IsDown) yield return null;
        HideCurrencies(true);
        while (Pointer.IsDown || !Interruptions.IsGameClear) yield return null;
        HideCurrencies(true); // hides the currency counters again, because a change of the game mode may have shown them
        PopUpAnimator.Trigger(Play);
    }

    void HideCurrencies(bool hide)
    {
        var screen = GetComponentInParent<UnitorBaseScreenController>();
        if (screen != null) screen.HidesCurrencies = hide;
    }

    /// <summary>Shows the pop-up above the blurred game, and cancels a click that has already begun.</summary>
    public void OnAnimationStarted()
    {
        Pointer.Cancel();
        Content.Active = true;
        Background.CreateBackground();
    }

    public void PlaySound() => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.LevelUpStar, music: 0);

    /// <summary>
    /// Closes the pop-up after the player's tap. Does nothing if the player has already tapped, or if there is no new level to show.
    /// </summary>
    public void OnTapToContinue()
    {
        if (!_callbackQueueOnContinue.TryDequeue(out var callback)) return;
        Pointer.AbsorbDoubleClick();
        PopUpAnimator.Trigger(Continue);
        HideCurrencies(false);
        UnitorGame.EventAggregator?.Trigger(new EventPlayerProfileLevelUpClosing(_level));
        callback();
    }

    public void OnAnimationFinished()
    {
        HideContent();
        if (_callbackQueueOnFinished.TryDequeue(out var callback)) callback();
    }

    /// <summary>Closes the pop-up and discards all levels that it still has to present. Their callbacks are not called.</summary>
    public void Cancel()
    {
        StopRoutines();
        _callbackQueueOnContinue.Clear();
        _callbackQueueOnFinished.Clear();
        PopUpAnimator.ClearTrigger(Play);
        PopUpAnimator.ClearTrigger(Continue);
        PopUpAnimator.Play(Idle);
        HideContent();
    }

    void HideContent()
    {
        Background.ReleaseBackground();
        Content.Active = false;
    }

    protected override void OnShow() => PopUpAnimator.Enabled = true;

    protected override void OnHide() => PopUpAnimator.Enabled = false;
}
