namespace Content;

/// <summary>
/// The scene in which the player agrees to the terms and decides about personalised adverts. It is shown before the game uses a server for
/// the first time, and again if the address of the server has changed.
/// </summary>
public static class ConsentScene
{
    const int AboveLoadingScreen = 101;

    public static readonly Template<ConsentController> Terms = new(() =>
    {
        var agree = Ui.Button("Agree", Rect.FromTopLeft(204, 774, 312, 116), Buttons.Yes, TextStyles.BigButton with { Size = 44 }, "consent.agree");
        return Dialog("consent.title", "consent.text", 390, agree).Add(new ConsentController { AcceptButton = agree });
    });

    public static readonly Template<ConsentController> Adverts = new(() =>
    {
        var no = Ui.Button("No", Rect.FromTopLeft(96, 784, 258, 106), Buttons.No, new(42), "confirm.no");
        var yes = Ui.Button("Yes", Rect.FromTopLeft(366, 784, 258, 106), Buttons.Yes, new(42), "confirm.yes");
        return Dialog("consent.adverts", "consent.adverts.text", 410, no, yes).Add(new ConsentController { AcceptButton = yes, RejectButton = no });
    });

    public static readonly SceneTemplate Consent = new("Consent", () =>
    [
        new("Consent", Rect.Fill())
        {
            new Canvas { SortingLayer = AboveLoadingScreen },
            new UiRaycaster(),
            new ConsentManager { PrivacyPolicyAndToSTemplate = Terms, PersonalizedAdsPopup = Adverts },
        },
    ])
    {
        Resources = () => [.. Art.Pages("interface"), FontFace.Heavy.Letters(Engine.Terms.Characters), FontFace.Medium.Letters(Engine.Terms.Characters)],
    };

    static SceneObject Dialog(string title, string text, float width, params ReadOnlySpan<Button> buttons)
    {
        var style = new TextStyle(31) { Font = FontFace.Medium, LineSpacing = 1.1f, Wraps = true }.OnCream;
        var message = Ui.Text("Text", Rect.FromTopLeft(360 - width / 2, 510, width, 200), style, text);
        message.Object.Add(new TermParameters()).Set("PARAM1", GameServer.Address?.Host ?? "");
        var frame = SharedWindow.Frame(Rect.FromTopLeft(53, 385, 614, 562));
        frame.Add(Ui.Decoration("Sheet", Rect.Fill(21, 21, 21, 33), Sprites.WindowSheet));
        var screen = new SceneObject("Screen", Ui.ReferenceScreen(Anchor.Centre))
        {
            frame, Ui.Sign(Rect.FromTopLeft(164, 338, 392, 100.5f), new(46), title), message,
        };
        foreach (var button in buttons) screen.Add(button);
        var backdrop = SharedWindow.Backdrop(Colors.Shade with { A = 0.5f });
        backdrop.Object.Add(new BackgroundCapture { Background = backdrop, Dialog = screen });
        return new SceneObject("Question", Rect.Fill()) { new PointerArea(), backdrop, screen };
    }

    /// <summary>
    /// Takes the blurred picture of the game behind a consent dialog, without the dialog itself. Other windows do this by themselves.
    /// </summary>
    sealed class BackgroundCapture : Component
    {
        public required WindowBlurredBackground Background { get; init; }
        public required SceneObject Dialog { get; init; }

        protected override void OnStarted()
        {
            Dialog.Active = false;
            Background.CreateBackground();
            Dialog.Active = true;
        }
    }
}
