/*
 * Creates the questions with two answers and two windows that can ask them. Build makes the common
 * layout around a Question component, which holds the title, text, icon and answer buttons. The
 * general window adds Sale and Payment, each with a callback for its own type of setup; the window
 * for leaving has no such parts. When a question is asked, the Asked event adapts the window's
 * height. The two aliases tell apart controller classes that have the same name in Framework and
 * Game.
 */
using System.Globalization;
using LeaveWindowController = Framework.ConfirmationWindowController;
using GameWindowController = Game.ConfirmationWindowController;

namespace Content;

/// <summary>Questions with two answers, and the windows that ask them.</summary>
public static class ConfirmationWindows
{
    /// <summary>
    /// Can show a unit that is sold or a product paid with toy money, because it includes Sale and
    /// Payment. Questions of the types UnitSaleSetup and ToyPaymentSetup need this window.
    /// </summary>
    public static readonly Asset<WindowDefinition> Confirmation = new(() => new()
    {
        ID = WindowID.Confirmation,
        Template = new Template<GameWindowController>(() => Build(
            question => new GameWindowController { Question = question, ShowBanner = true }, Sale, Payment)),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// Has the common layout alone. A setup with its own type of details would be shown here
    /// without them.
    /// </summary>
    public static readonly Asset<WindowDefinition> BeforeLeaving = new(() => new()
    {
        ID = "LeaveConfirmation",
        Template = new Template<LeaveWindowController>(() => Build(question => new LeaveWindowController { Question = question })),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>
    /// Creates a new setup at each access, so the text suits the game mode of that moment. Storing
    /// the result would keep the text of an earlier mode.
    /// </summary>
    public static ConfirmationWindowSetup Leave => BeforeLeavingWith("confirm.leave.text");

    /// <summary>The question for a player who leaves the game while no unit earns money.</summary>
    public static ConfirmationWindowSetup LeaveEmptyRoad => BeforeLeavingWith("confirm.leave.empty");

    public static ConfirmationWindowSetup LeaveUnsaved => BeforeLeavingWith("confirm.leave.unsaved");

    /// <summary>
    /// The order gives the more serious warning priority. If progress cannot be saved and no unit
    /// is on the road, the player reads about saving. With working storage, 0 units lead to
    /// LeaveEmptyRoad and 3 units to Leave. The second test needs a current game mode.
    /// </summary>
    public static ConfirmationWindowSetup LeaveQuestion() =>
        ADataStorage.AnyCannotSave ? LeaveUnsaved :
        GameMode.Current!.EarningArea.GetNumberOfUnitsOnRoad() == 0 ? LeaveEmptyRoad : Leave;

    static ConfirmationWindowSetup BeforeLeavingWith(string text) => new()
    {
        TitleTerm = "confirm.leave",
        MainTextTerm = ModeTerms.ForCurrentMode(text).Term,
        NoTerm = "confirm.leave.no",
        YesTerm = "confirm.leave.yes",
    };

    /// <summary>
    /// Can be created once and kept, since none of its terms depends on the game mode.
    /// </summary>
    public static readonly Asset<ConfirmationWindowSetup> ThrowBoxAway = new(() => new()
    {
        TitleTerm = "confirm.box",
        MainTextTerm = "confirm.box.text",
        NoTerm = "confirm.sell.no",
        YesTerm = "confirm.yes",
    });

    /// <summary>Returns the question that is asked before the player's best unit is sold in the bin.</summary>
    public static UnitSaleSetup SellBestUnit(SlotUnitController unit, CurrencyAmount amount) => new()
    {
        TitleTerm = ModeTerms.SellUnit.Value.CurrentTerm,
        MainTextTerm = "confirm.sell.text",
        NoTerm = "confirm.sell.no",
        YesTerm = ModeTerms.Sell.Value.CurrentTerm,
        UnitSprite = GameMode.Current!.GameModeSkin.GetUnitSkinByLevel(unit.Level).GetFrontSprite(),
        UnitLevel = unit.Level,
        Amount = amount,
    };

    /// <param name="price">The price as a formatted text. <paramref name="money"/> is the amount of toy money that the player has, also as
    /// a formatted text.</param>
    public static ToyPaymentSetup PayWithToyMoney(CatalogueEntry product, string price, string money) => new()
    {
        TitleTerm = "toy",
        NoTerm = "confirm.no",
        YesTerm = "toy.buy",
        Picture = product.Picture,
        Price = price,
        Money = money,
    };

    /// <summary>Builds a window that asks questions. It gets smaller for a question without a picture.</summary>
    /// <param name="more">Functions that create parts of the window that only some questions need, such as the picture of a unit that is
    /// sold.</param>
    static T Build<T>(Func<Question, T> controller, params ReadOnlySpan<Func<Question, SceneObject>> more) where T : BaseWindowController
    {
        // Serves as the size of the icon and as the height that the window loses when a question
        // has no picture, so both stay equal.
        const float picture = 180;
        // The left button is the refusal and the right one the consent. They are 258 wide and
        // cover 96 to 354 and 366 to 624, which centres the pair at 360 with a gap of 12. The
        // terms given here are replaced by those of the question.
        AnswerButton left = Answer(96, "confirm.no"), right = Answer(366, "confirm.yes");
        var question = new SceneObject("Question", Rect.Fill())
        {
            Ui.Sign(Rect.FromTopLeft(129, 338, 462, 100.5f), TextStyles.Sign, "").Assign(out var sign),
            Ui.Decoration("Icon", Rect.FromTopLeft(270, 470, picture, picture), Sprite.Empty).Assign(out var icon),
            new SceneObject("Below", Ui.ReferenceScreen(Anchor.Bottom))
            {
                Ui.Text("MainText", Ui.OnBaseline(TextStyles.Button, 360, 718, width: 530), TextStyles.Button.OnCream with { Wraps = true }, "")
                    .Assign(out var text),
                left.Button,
                right.Button,
            },
        }.Add(new Question
        {
            TitleLocalize = sign.GetInChildren<Localize>()!,
            MainTextLocalize = text.Get<Localize>()!,
            IconImage = icon,
            LeftButton = left,
            RightButton = right,
        });
        // Each function gets the question so that its details can be connected to it.
        foreach (var part in more) question.Object.Add(part(question));
        // The frame is given by margins, not by a size, so it follows the height of its parent:
        // 1280 - 385 - 333 = 562 with a picture, and 1100 - 718 = 382 without.
        var window = SharedWindow.Build(controller(question), Rect.Fill(53, 385, 53, 333), question.Object);
        // Must be read after the window is built, because that is what gives the question its
        // parent.
        var screen = question.Object.Parent!;
        question.Asked += MakeRoom;
        // Gives the window a size for an empty setup, before any question has been asked.
        MakeRoom(new());
        window.CloseWindowOnBackPress = false; // the back key presses one of the answers instead
        return window;

        // Changes the height of the whole area, not of single parts. The text and the buttons are
        // anchored to the bottom and move along with it.
        void MakeRoom(ConfirmationWindowSetup asked) => screen.SizeDelta = new(720, asked.HasPicture ? 1280 : 1280 - picture);
    }

    /// <summary>
    /// Shows the unit, its level and what the player gets for it. The parts start empty, and the
    /// Show callback fills them from a UnitSaleSetup.
    /// </summary>
    static SceneObject Sale(Question question)
    {
        const float coin = 35.8f;
        TextStyle quiet = TextStyles.PriceOnCream with { Font = FontFace.Medium, Size = 28, Color = Colors.QuietText };
        // Two nested rows: the outer one keeps the words and the amount together, the inner one
        // the coin and the number. As both are centred, the line stays in the middle for short and
        // long numbers.
        var price = new SceneObject("Price", Rect.FromTopLeft(100, 732.5f, 520, 40))
        {
            Ui.CentredRow(10),
            Ui.Text("YouGet", default, quiet, "confirm.sell.price"),
            new SceneObject("Amount", default)
            {
                Ui.CentredRow(4),
                Ui.Icon(Sprites.Coin, coin).Assign(out var icon),
                Ui.Text("Number", default, TextStyles.PriceOnCream).Assign(out var number),
            },
        };
        // Holds both the number and the coin, so one SetCurrency call below updates the two
        // together.
        var display = price.Add(new CurrencyDisplay { TextField = number, CurrencyImage = icon });
        return new SceneObject("Sale", Rect.Fill())
        {
            Ui.Decoration("Stand", Rect.FromTopLeft(159, 581, 402, 88), Sprites.Stand),
            Ui.UnitShadow(Rect.FromTopLeft(248.3f, 617.1f, 223.3f, 25.7f)),
            Ui.Decoration("Unit", Rect.FromTopLeft(226.7f, 438.3f, 266.7f, 266.7f), Sprite.Empty).Assign(out var unit),
            Ui.LevelPill(Rect.FromTopLeft(360, 641, 0, 38), out var level),
            price,
            new QuestionDetails<UnitSaleSetup>
            {
                Question = question,
                Show = sale =>
                {
                    // The sprite and level come ready from the setup. The level is written with
                    // the invariant culture, so its digits do not depend on the device's language
                    // settings.
                    unit.Sprite = sale.UnitSprite;
                    level.Text = sale.UnitLevel.ToString(CultureInfo.InvariantCulture);
                    display.SetCurrency(sale.Amount);
                },
            },
        };
    }

    /// <summary>
    /// Shows the product above the note that no real money is used, and a line with the price and
    /// the player's toy money.
    /// </summary>
    static SceneObject Payment(Question question)
    {
        // The colour is set after OnCream, so that the quiet one wins over what OnCream chooses.
        TextStyle text = new TextStyle(31).OnCream, amounts = new TextStyle(28) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(170, 398, 380, 300), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        var line = Ui.Text("Amounts", Ui.OnBaseline(amounts, 360, 746), amounts, "toy.amounts");
        // Fills the placeholders of "toy.amounts". The names set in Show have to match those in
        // the translated texts.
        var parameters = line.Object.Add(new TermParameters());
        return new SceneObject("Payment", Rect.Fill())
        {
            glow,
            Ui.Decoration("Product", Rect.FromTopLeft(268, 450, 184, 184), Sprite.Empty).Assign(out var image),
            Ui.Text("NoRealMoney", Ui.OnBaseline(text, 360, 702), text, "toy.only"),
            line,
            new QuestionDetails<ToyPaymentSetup>
            {
                Question = question,
                Show = payment =>
                {
                    // Price and money arrive as formatted texts and are inserted unchanged; the
                    // first parameter is the price, the second what the player has.
                    image.Sprite = payment.Picture;
                    parameters.Set("PARAM1", payment.Price);
                    parameters.Set("PARAM2", payment.Money);
                },
            },
        };
    }

    /// <summary>
    /// Creates an answer button and returns it with its face and label, so the question can change
    /// the look and the text of each answer.
    /// </summary>
    static AnswerButton Answer(float x, string term)
    {
        // The label keeps this distance from the lower edge. Its middle is thus at (106 - 8.2) / 2
        // = 48.9 and not at 53, which centres the text on the raised part of the button.
        const float lip = 8.2f;
        var button = new Button();
        // Face, lights and label share one object, so ButtonFace can handle them as a unit while
        // the shadow stays separate.
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Picture("Face", Rect.Fill(), Sprites.TintedButton).Assign(out var face),
            Ui.Decoration("Lights", Rect.Fill(), Sprites.TintedButtonLights),
            Ui.Text("Label", Rect.Fill(14, 0, 14, lip), TextStyles.MainButton, term).Assign(out var label),
        };
        // The result is discarded because the new object stays reachable through the button that
        // is added to it. Build places it in the window by way of that button.
        _ = new SceneObject("Button", Rect.FromTopLeft(x, 784, 258, 106))
        {
            button,
            Ui.Decoration("Shadow", Buttons.Yes.ShadowRect, Sprites.ButtonShadow).Assign(out var shadow),
            contents,
            new ButtonFace { Button = button, Appearance = new(Sprites.TintedButton), Face = face, Shadow = shadow, Contents = contents },
        };
        return new(button, face, label.Get<Localize>()!);
    }
}
