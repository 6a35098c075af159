namespace Content;

/// <summary>A banner that slides down from the upper edge of the screen with a short message, and up again.</summary>
public static class TextBanner
{
    /// <param name="parent">The object to which the banner is added.</param>
    public static PopupNotificationController Build(SceneObject parent)
    {
        const float hidden = 60, shown = -228, leaves = 1.3f;
        var text = Ui.Text("Text", default, TextStyles.Row, "");
        var pill = Ui.MessagePill("TextBanner", new Rect(Anchor.Top, Anchor.Top, Anchor.Centre, new(0, hidden), new(0, 66)), text);
        var slide = new Clip(leaves + 0.2f)
            .Move(pill.Object.SetY, hidden, shown, end: 0.2f, ease: Eases.OutBack)
            .Move(pill.Object.SetY, shown, hidden, leaves, ease: Eases.InQuad);
        var animator = pill.Object.Add(new Animator("Show").With(
            new State("Rest", new Clip(0).Hold(pill.Object.SetY, hidden)).On("Show", "Slide"),
            new State("Slide", slide).On("Show", "Slide").After("Rest")));
        parent.Add(pill);
        return new()
        {
            MessageTextDisplay = text.Get<Localize>()!,
            MessageParamsManager = text.Object.Add(new TermParameters()),
            NotificationAnimator = animator,
        };
    }
}
