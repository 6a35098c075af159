/*
 * Assembles the quest button with its extras, and the pop-up for a finished quest. Entry joins the
 * button, which is gated by an unlock, with the claim button from InstantClaim and the trigger of
 * the tutorial. Done builds the pop-up together with the animator that moves it. The methods only
 * create objects and connect them; components such as QuestInstantClaimButton and
 * QuestCompletedPopUp receive the references and act on them later. The end point of the pop-up's
 * flight is written as plain offsets, so moving the quest button means changing Done too.
 */
namespace Content;

/// <summary>The parts of the main screen that belong to quests.</summary>
public static class QuestTemplates
{
    /// <summary>
    /// Returns the button that opens the quests, and a button that claims a multiplied reward for a video.
    /// </summary>
    public static SceneObject Entry()
    {
        var button = Ui.MainButton("Quests", 0, 0, Buttons.Extra, Sprites.Quests, 65.3f, out _, "quests");
        var sceneObject = FeatureTemplates.Gated(
            FeatureIDs.Quests, UnlockType.ExclusiveToMainGameMode, 603, 1155, 106, button, "quests", Sprites.Quests, out var gate);
        // The same instance goes onto the button and into QuestsHint below, so that the hint asks
        // the button's own activator for the unlock level.
        var activator = new QuestsButtonActivator();
        button.Object.Add(activator);
        button.Object.Add(new OpenWindowButton { WindowDefinition = QuestsWindow.Definition });
        var badges = FeatureTemplates.Badges(button.Object, 43.4f);
        button.Object.Add(new QuestsHint { UniqueID = FeatureIDs.Quests, UnlockLevelProvider = activator, Badges = badges });
        var glow = Ui.Decoration("Glow", Rect.Centre(176, 176, 0, 2), Sprites.Glow);
        glow.Color = Colors.ButtonLight;
        // Starts switched off; QuestCompletedNotification gets this object, wrapped with a
        // priority, as the one to show.
        glow.Object.Active = false;
        glow.Object.Add(Motion.Play(new Clip(1.2f, loop: true).Pulse(glow.Object, 0.15f, 0, 1.2f)));
        gate.Object.Add(glow);
        // Puts the glow before its siblings, so that it is drawn behind them. This has to come
        // after the glow is added to the gate, because the index counts among the gate's children.
        glow.Object.Index = 0;
        gate.Object.Add(new QuestCompletedNotification
        {
            NotificationObject = glow.Object.Add(new MutuallyExclusiveSceneObject { PriorityForMutex = 10 }),
        });
        return new("QuestsEntry", Rect.Fill()) { sceneObject, InstantClaim(), QuestsTutorial.Trigger(button.Object) };
    }

    /// <summary>
    /// Returns the claim button in a parent that fills the screen. The group lies on that parent,
    /// so its alpha also covers the video icon and the badge.
    /// </summary>
    static SceneObject InstantClaim()
    {
        const float side = 74;
        var caption = new TextStyle(20);
        // Invisible and without reaction to the pointer at first, until QuestInstantClaimButton,
        // which receives this group, changes it.
        var group = new CanvasGroup { Alpha = 0, Interactable = false, BlocksPointer = false };
        // Both parts are centred at 37, half of the side: the text directly, the icon because 12.9
        // + 48.2 / 2 = 37. If the side changes, the icon's left edge must be adapted by hand.
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Icon", Rect.FromTopLeft(12.9f, 7.7f, 48.2f, 48.2f), Sprite.Empty).Assign(out var icon),
            Ui.Text("Amount", Ui.OnBaseline(caption, side / 2, 69.5f), caption).Assign(out var amount),
        };
        var button = Ui.Button("ClaimQuests", Rect.FromTopLeft(635, 1079, side, side), Buttons.Video.Square, contents);
        button.Object.Add(Ui.Decoration("ForVideo", Rect.FromTopLeft(-6, -10, 34, 34), Sprites.Video));
        button.Object.Add(Ui.Badge(-6, -7, 38, TextStyles.Badge with { Size = 21.7f }, out var number));
        button.Object.Add(new QuestInstantClaimButton
        {
            CanvasGroup = group,
            VideoButton = button.Object.Add(new VideoButtonWithErrorMessage { Button = button, LocationID = "instantQuest" }),
            RewardDisplay = amount.Object.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = icon }),
            NumUnclaimedQuestsDisplay = number,
        });
        return new("InstantClaim", Rect.Fill()) { group, button };
    }

    /// <summary>
    /// Returns the pop-up that tells the player about a finished quest. It slides in from the right, in front of the road, and then shrinks
    /// into the button that opens the quests.
    /// </summary>
    public static Button Done()
    {
        // Times in seconds within the clip. The pop-up can be clicked for 1.7 seconds (0.5 to 2.2)
        // and shrinks during the last 0.2.
        const float arrived = 0.25f, clickable = 0.5f, leaves = 2.2f, gone = 2.4f;
        var button = new Button();
        var group = new CanvasGroup { Alpha = 0, Interactable = false, BlocksPointer = false };
        var pill = new SceneObject("QuestDone", Rect.FromTopLeft(429, 977, 268, 70))
        {
            Ui.RaisedCanvas, // otherwise, parts of the landscape would cover the pop-up
            group,
            button,
            Ui.Picture("Pill", Rect.Fill(), Sprites.MessagePill),
            Ui.Decoration("Check", Rect.FromTopLeft(19, 11, 46, 46), Sprites.Check),
            Ui.Text("Text", Ui.OnBaseline(TextStyles.Amount, 161, 45), TextStyles.Amount, "quests.done"),
        };
        float x = pill.AnchoredPosition.X, y = pill.AnchoredPosition.Y;
        Action<float> setX = pill.SetX, setY = pill.SetY, setScale = pill.SetScale;
        // The offsets lead from the centre of the pill, (563, 1012), to (656, 1208), the centre of
        // the 106 wide quest button at (603, 1155). The y offset is negative because heights count
        // upwards here. Clicks are switched off at 0 as well, because another finished quest can
        // restart the clip while the pop-up is clickable.
        var show = new Clip(gone)
            .Move(setX, x + 300, x, end: arrived, ease: Eases.OutCubic)
            .Move(setX, x, x + 93, leaves, ease: Eases.InQuad)
            .Move(setY, y, y - 196, leaves, ease: Eases.InQuad)
            .Move(setScale, 1, 0, leaves, ease: Eases.InQuad)
            .Move(alpha => group.Alpha = alpha, 0, 1, end: 0.1f)
            .At(0, () => SetClickable(false))
            .At(clickable, () => SetClickable(true))
            .At(leaves, () => SetClickable(false));
        // Rest keeps the pop-up invisible. Show goes back to Rest at its end, or starts again from
        // the beginning if the trigger comes while it is playing.
        var animator = pill.Add(new Animator("QuestCompleted").With(
            new State("Rest", new Clip(0).Hold(alpha => group.Alpha = alpha, 0)).On("QuestCompleted", "Show"),
            new State("Show", show).On("QuestCompleted", "Show").After("Rest")));
        pill.Add(new QuestCompletedPopUp { Animator = animator, Button = button });
        return button;

        // Changes both flags together, so that the pop-up never swallows clicks meant for the road
        // behind it while it can't be clicked itself.
        void SetClickable(bool clickable) => (group.Interactable, group.BlocksPointer) = (clickable, clickable);
    }
}
