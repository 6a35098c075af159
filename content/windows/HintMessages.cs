/*
 * Defines the message that pops up, rises, fades and removes itself, and the manager that is given
 * its template. Manager() also supplies the terms for each kind of refusal, so callers need not
 * know the wording.
 */
namespace Content;

/// <summary>Short messages that tell the player that something is not possible now.</summary>
public static class HintMessages
{
    const int AboveTheRest = 100;

    static readonly Template<HintMessageController> Message = new(() =>
    {
        var text = Ui.Text("Text", Rect.Centre(0, 0), TextStyles.Row, "");
        var pill = Ui.MessagePill("Pill", Rect.Centre(0, 66), text);
        // Lets presses through to whatever lies below the message, since it is drawn above the
        // rest.
        var group = new CanvasGroup { BlocksPointer = false };
        var canvas = new Canvas { SortingOrder = AboveTheRest };
        var message = new HintMessageController
        {
            MessageLocalize = text.Get<Localize>()!,
            MessageText = text,
            MessageCanvas = canvas,
            LerpToCenterParameter = 0.15f,
        };
        // The pill grows until 0.12 while rising 60 units until 0.2, rests, and fades from 1.4 to
        // 1.8. Despawn comes at the very end; if the clip is made longer, it must move too, or the
        // fade is cut off.
        var clip = new Clip(1.8f)
            .Move(scale => pill.Object.LocalScale = new(scale, scale, 1), 0.8f, 1, end: 0.12f, ease: Eases.OutBack)
            .Move(y => pill.Object.AnchoredPosition = new(0, y, 0), 0, 60, end: 0.2f, ease: Eases.OutQuad)
            .Move(alpha => group.Alpha = alpha, 1, 0, start: 1.4f)
            .At(1.8f, message.Despawn);
        return new SceneObject("HintMessage") { canvas, group, pill, new Animator().With(new State("Rise", clip)) }.Add(message);
    });

    public static SceneObject Manager() => new("HintMessages")
    {
        new HintMessagesManager
        {
            // The mode's term for a full track is read when the manager is built, not when a
            // message appears.
            Template = Message,
            Negative = Colors.Refusal,
            AllSlotsOccupied = "refusal.slots",
            TrackIsFull = ModeTerms.TrackIsFull.Value,
            TryAgainLater = "refusal.later",
            UnavailableOffline = "refusal.offline",
            QuestNotFinished = "refusal.quest",
            NothingToMerge = "refusal.merge",
            InsufficientFunds = "refusal.funds",
        },
    };
}
