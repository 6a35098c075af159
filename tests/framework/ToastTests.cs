/*
 * Checks how in-game notifications are stacked, queued and reused. The constructor gives the
 * notification manager a template that builds toasts and records them in _toasts. The tests then
 * send texts through Show, advance time with Frame, and compare Seen, which turns the active
 * toasts into text such as "a:0 b:-60".
 */
namespace Tests;

public class ToastTests : GameTest
{
    const float Height = 50;

    /// <summary>
    /// Filled by the template, so its count is the number of toasts built, not the number visible.
    /// A count that stays at 3 shows that toasts are used again.
    /// </summary>
    readonly List<(SceneObject Object, Label Text)> _toasts = [];

    public ToastTests()
    {
        var sceneObject = new SceneObject("toasts", Rect.Top(0));
        Template<AInGameNotificationController> template = new(() =>
        {
            var toast = new SceneObject("toast", Rect.At(Anchor.Top, 0, 0, 100, Height))
            {
                new SceneObject("body", Rect.Fill()) { new CanvasGroup().Assign(out var body), new Image().Assign(out var icon) },
                new SceneObject("title") { new Label().Assign(out var title), new UniversalTranslationBehaviour { Text = title }.Assign(out var titleText) },
                new SceneObject("info") { new Label().Assign(out var info), new UniversalTranslationBehaviour { Text = info }.Assign(out var infoText) },
            }.Add(new InGameNotificationController { Body = body, Icon = icon, TitleText = titleText, InfoText = infoText });
            // Keeps the label of the info text, not that of the title, because Show passes its
            // text to the info label.
            _toasts.Add((toast.Object, info));
            return toast;
        });
        // The sequencer service is registered before the manager joins the scene.
        Scenes.Active.Add(new SceneObject("services") { new RegisterISequencer() });
        Scenes.Active.Add(sceneObject);
        sceneObject.Add(new InGameNotificationManager { NotificationTemplate = template, ParentTransform = sceneObject });
        Frame();
    }

    /// <summary>The text and vertical position of each visible toast, from top to bottom.</summary>
    string Seen => string.Join(' ', from toast in _toasts
                                    where toast.Object.Active
                                    orderby toast.Object.AnchoredPosition.Y descending
                                    select $"{toast.Text.Text}:{toast.Object.AnchoredPosition.Y}");

    void Show(string text) => AGame.Service<IInGameNotificationManager>()!.ShowNotification(new(new(text, IsTerm: false)));

    [Fact]
    public void At_most_three_toast_notifications_are_visible_and_others_wait_until_one_of_these_disappears()
    {
        foreach (string text in (string[])["a", "b", "c"]) Show(text);
        Frame(10);
        Show("d");
        Show("e");
        // Places are 60 apart, which is the toast height of 50 plus a gap of 10. The texts d and e
        // are still waiting, so they are missing here.
        Assert.Equal("a:0 b:-60 c:-120", Seen);
        Frame(50); // the first three toasts disappear, and the next two move up
        Assert.Equal("d:0 e:-60", Seen);
        Frame(40);
        Assert.Equal(("", 3), (Seen, _toasts.Count));
        Show("f");
        // The text f takes the top place, and no fourth toast is built for it.
        Assert.Equal(("f:0", 3), (Seen, _toasts.Count));
    }

    [Fact]
    public void When_a_toast_notification_disappears_the_others_move_up_at_a_constant_speed()
    {
        // Starting a 20 frames before the others makes it disappear first, while b and c still
        // have time left and have to move.
        Show("a");
        Frame(20);
        Show("b");
        Show("c");
        Show("d");
        while (!Seen.StartsWith("b:", StringComparison.Ordinal)) Frame();
        List<string> steps = [Seen];
        // Moving up 60 units at 6 a frame takes ten frames. The eleventh frame shows that the
        // toasts stop at their places.
        for (int i = 0; i < 11; i++)
        {
            Frame();
            steps.Add(Seen);
        }
        Assert.Equal(["b:-60 c:-120 d:-180", "b:-54 c:-114 d:-174"], steps[..2]);
        Assert.Equal(["b:0 c:-60 d:-120", "b:0 c:-60 d:-120"], steps[^2..]);
        // The last movement happens in the tenth frame and not earlier, which rules out a faster
        // or slowing movement.
        Assert.NotEqual(steps[^2], steps[^3]);
    }
}
