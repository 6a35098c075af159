using System.Collections;
using System.Globalization;

namespace Game;

/// <summary>The level that is celebrated.</summary>
public sealed record LevelUpContext(int Level, GameMode GameMode)
{
    public GameModeDefinition GameModeDefinition { get; } = GameMode.Definition;
}

/// <summary>
/// The celebration of a new player level. Its animator begins with "Play", which calls <see cref="OnAnimationStarted"/>, waits for a
/// tap, and ends with "Continue", whose last call is <see cref="OnAnimationFinished"/>. While a window covers the screen it stands still.
/// </summary>
public sealed class LevelUpPopUp : AViewBehaviour
{
    /// <summary>States and triggers of the animator.</summary>
    public const string Idle = "Idle", Play = "Play", Continue = "Continue";

    readonly Queue<Action> _callbackQueueOnContinue = [], _callbackQueueOnFinished = [];
    int _level;

    /// <summary>Switched off while there is nothing to celebrate.</summary>
    public required SceneObject Content { get; init; }
    public required AWindowBlurredBackground Background { get; init; }
    public required Label Level { get; init; }
    public required IReadOnlyList<LevelUpRewardDisplay> Displays { get; init; }
    public required LevelUpProgressBar LevelUpProgressBar { get; init; }
    public required Animator PopUpAnimator { get; init; }

    /// <summary>Also while it fades away after the tap.</summary>
    public bool IsSeen => Content.Active;

    /// <param name="context">The level, and the mode whose rewards are shown.</param>
    /// <param name="onContinue">The player has tapped.</param>
    /// <param name="onFinished">Nothing is left to be seen.</param>
    public void Activate(LevelUpContext context, Action onContinue, Action onFinished)
    {
        _callbackQueueOnContinue.Enqueue(onContinue);
        _callbackQueueOnFinished.Enqueue(onFinished);
        _level = context.Level;
        Level.Text = _level.ToString(CultureInfo.InvariantCulture);
        foreach (var display in Displays) display.Initialize(_level, context.GameMode);
        LevelUpProgressBar.Initialize(_level, context.GameMode.Economy);
        HideCurrencies(true);
        StartRoutine(Begin());
    }

    /// <summary>Not beneath a new unit, an advert or the loading picture.</summary>
    IEnumerator Begin()
    {
        while (!Interruptions.IsGameClear) yield return null;
        HideCurrencies(true); // a journey that has ended meanwhile has brought them back
        PopUpAnimator.Trigger(Play);
    }

    void HideCurrencies(bool hide)
    {
        var screen = GetComponentInParent<UnitorBaseScreenController>();
        if (screen != null) screen.HidesCurrencies = hide;
    }

    /// <summary>Takes the screen as a window does.</summary>
    public void OnAnimationStarted()
    {
        Pointer.Cancel();
        Content.Active = true;
        Background.CreateBackground();
    }

    public void PlaySound() => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.LevelUpStar, music: 0);

    /// <summary>Counts only while an announcement waits for it.</summary>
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
        PutAway();
        if (_callbackQueueOnFinished.TryDequeue(out var callback)) callback();
    }

    /// <summary>Ends all announcements without a word.</summary>
    public void Cancel()
    {
        StopRoutines();
        _callbackQueueOnContinue.Clear();
        _callbackQueueOnFinished.Clear();
        PopUpAnimator.ClearTrigger(Play);
        PopUpAnimator.ClearTrigger(Continue);
        PopUpAnimator.Play(Idle);
        PutAway();
    }

    void PutAway()
    {
        Background.ReleaseBackground();
        Content.Active = false;
    }

    protected override void OnShow() => PopUpAnimator.Enabled = true;

    protected override void OnHide() => PopUpAnimator.Enabled = false;
}
