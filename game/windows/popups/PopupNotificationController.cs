namespace Game;

/// <summary>A short text for the banner. It may be out of date when its turn comes.</summary>
public abstract class APopUpNotification
{
    public virtual bool IsStillValid => true;

    public abstract void ApplyTo(Localize message, TermParameters parameters);
}

/// <param name="isStillValid">None for a text that never grows old.</param>
public class LocalizedPopUpNotification(string messageTerm, Func<bool>? isStillValid = null) : APopUpNotification
{
    public override bool IsStillValid => isStillValid?.Invoke() ?? true;

    public override void ApplyTo(Localize message, TermParameters parameters)
    {
        parameters.Enabled = false;
        message.Term = messageTerm;
    }
}

/// <summary>Slides texts over the screen, one at a time. They stop nobody.</summary>
public sealed class PopupNotificationController
{
    const float AnimDuration = 1.5f;

    readonly Queue<APopUpNotification> _waiting = [];
    bool _isPlaying;

    public required Localize MessageTextDisplay { get; init; }
    public required TermParameters MessageParamsManager { get; init; }

    /// <summary>Its trigger "Show" plays the banner.</summary>
    public required Animator NotificationAnimator { get; init; }

    public void EnqueueNotification(APopUpNotification notification)
    {
        _waiting.Enqueue(notification);
        if (!_isPlaying) ShowNext();
    }

    void ShowNext()
    {
        _isPlaying = false;
        while (!_isPlaying && _waiting.TryDequeue(out var next))
            SafeCall.Invoke(next, this, static (next, banner) => banner.Show(next), "banner");
    }

    void Show(APopUpNotification next)
    {
        if (!next.IsStillValid) return;
        _isPlaying = true;
        UnitorGame.Instance!.WaitAndInvoke(AnimDuration, ShowNext); // before its text, which may fail
        next.ApplyTo(MessageTextDisplay, MessageParamsManager);
        NotificationAnimator.Object.Active = true;
        NotificationAnimator.Trigger("Show");
    }
}
