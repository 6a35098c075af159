namespace Game;

/// <summary>A short message that slides over the screen. It is skipped if it is no longer valid when its turn comes.</summary>
public abstract class APopUpNotification
{
    public virtual bool IsStillValid => true;

    public abstract void ApplyTo(Localize message, TermParameters parameters);
}

/// <param name="isStillValid">Returns whether the message is still true when its turn comes. Null if it always is.</param>
public class LocalizedPopUpNotification(string messageTerm, Func<bool>? isStillValid = null) : APopUpNotification
{
    public override bool IsStillValid => isStillValid?.Invoke() ?? true;

    public override void ApplyTo(Localize message, TermParameters parameters)
    {
        parameters.Enabled = false;
        message.Term = messageTerm;
    }
}

/// <summary>Slides short messages over the screen, one at a time, without interrupting the player.</summary>
public sealed class PopupNotificationController
{
    const float AnimDuration = 1.5f;

    readonly Queue<APopUpNotification> _waiting = [];
    bool _isPlaying;

    public required Localize MessageTextDisplay { get; init; }
    public required TermParameters MessageParamsManager { get; init; }

    /// <summary>Slides the message over the screen when its trigger "Show" is set.</summary>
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
        UnitorGame.Instance!.WaitAndInvoke(AnimDuration, ShowNext); // first, because the next message must come even if the line below throws an exception
        next.ApplyTo(MessageTextDisplay, MessageParamsManager);
        NotificationAnimator.Object.Active = true;
        NotificationAnimator.Trigger("Show");
    }
}
