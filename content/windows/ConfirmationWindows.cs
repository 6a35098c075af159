using System.Globalization;
using LeaveWindowController = Framework.ConfirmationWindowController;
using GameWindowController = Game.ConfirmationWindowController;

namespace Content;

/// <summary>Questions with two answers, and the windows that ask them.</summary>
public static class ConfirmationWindows
{
    public static readonly Asset<WindowDefinition> Confirmation = new(() => new()
    {
        ID = WindowID.Confirmation,
        Template = new Template<GameWindowController>(() => Build(
            question => new GameWindowController { Question = question, ShowBanner = true }, Sale, Payment)),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    public static readonly Asset<WindowDefinition> BeforeLeaving = new(() => new()
    {
        ID = "LeaveConfirmation",
        Template = new Template<LeaveWindowController>(() => Build(question => new LeaveWindowController { Question = question })),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    public static ConfirmationWindowSetup Leave => BeforeLeavingWith("confirm.leave.text");

    /// <summary>For a player who has nobody on the road. If he leaves all the same, his best car goes out by itself.</summary>
    public static ConfirmationWindowSetup LeaveEmptyRoad => BeforeLeavingWith("confirm.leave.empty");

    public static ConfirmationWindowSetup LeaveUnsaved => BeforeLeavingWith("confirm.leave.unsaved");

    public static ConfirmationWindowSetup LeaveQuestion() =>
        ADataStorage.AnyCannotSave ? LeaveUnsaved :
        GameMode.Current!.EarningArea.GetNumberOfUnitsOnRoad() == 0 ? LeaveEmptyRoad : Leave;

    static ConfirmationWindowSetup BeforeLeavingWith(string text) => new()
    {
        TitleTerm = "confirm.leave",
        MainTextTerm = ModeTerms.Here(text).Term,
        NoTerm = "confirm.leave.no",
        YesTerm = "confirm.leave.yes",
    };

    public static readonly Asset<ConfirmationWindowSetup> ThrowBoxAway = new(() => new()
    {
        TitleTerm = "confirm.box",
        MainTextTerm = "confirm.box.text",
        NoTerm = "confirm.sell.no",
        YesTerm = "confirm.yes",
    });

    /// <summary>The bin asks it before it buys the player's best unit.</summary>
    public static UnitSaleSetup SellBestUnit(SlotUnitController unit, CurrencyAmount amount) => new()
    {
        TitleTerm = ModeTerms.SellUnit.Value.CurrentTerm,
        MainTextTerm = "confirm.sell.text",
        NoTerm = "confirm.sell.no",
        YesTerm = ModeTerms.Sell.Value.CurrentTerm,
        UnitSprite = GameMode.Current!.GameModeSkin.GetUnitSkinByLevel(unit.Level).TakeFront(),
        UnitLevel = unit.Level,
        Amount = amount,
    };

    /// <param name="price">As it is written, like the player's money.</param>
    public static ToyPaymentSetup PayWithToyMoney(CatalogueEntry product, string price, string money) => new()
    {
        TitleTerm = "toy",
        NoTerm = "confirm.no",
        YesTerm = "toy.buy",
        Picture = product.Picture,
        Price = price,
        Money = money,
    };

    /// <summary>The window is lower by the room of the picture for a question that has none.</summary>
    /// <param name="more">What only some of the questions show.</param>
    static T Build<T>(Func<Question, T> controller, params ReadOnlySpan<Func<Question, SceneObject>> more) where T : BaseWindowController
    {
        const float picture = 180;
        AnswerButton left = Answer(96, "confirm.no"), right = Answer(366, "confirm.yes");
        var question = new SceneObject("Question", Rect.Fill())
        {
            Ui.Sign(Rect.Drawn(129, 338, 462, 100.5f), Texts.Sign, "").Named(out var sign),
            Ui.Still("Icon", Rect.Drawn(270, 470, picture, picture), Sprite.Empty).Named(out var icon),
            new SceneObject("Below", Ui.DrawnScreen(Corner.Bottom))
            {
                Ui.Text("MainText", Ui.OnFoot(Texts.Button, 360, 718, width: 530), Texts.Button.OnCream with { Wraps = true }, "").Named(out var text),
                left.Button,
                right.Button,
            },
        }.Add(new Question
        {
            TitleLocalize = sign.GetDown<Localize>()!,
            MainTextLocalize = text.Get<Localize>()!,
            IconImage = icon,
            Left = left,
            Right = right,
        });
        foreach (var part in more) question.Object.Add(part(question));
        var window = SharedWindow.Build(controller(question), Rect.Fill(53, 385, 53, 333), question.Object);
        var screen = question.Object.Parent!;
        question.Asked += MakeRoom;
        MakeRoom(new());
        window.CloseWindowOnBackPress = false; // it answers itself
        return window;

        void MakeRoom(ConfirmationWindowSetup asked) => screen.SizeDelta = new(720, asked.HasPicture ? 1280 : 1280 - picture);
    }

    static SceneObject Sale(Question question)
    {
        const float coin = 35.8f;
        TextStyle quiet = Texts.PriceOnCream with { Font = FontFace.Medium, Size = 28, Color = Colors.QuietText };
        var price = new SceneObject("Price", Rect.Drawn(100, 732.5f, 520, 40))
        {
            Ui.Centred(10),
            Ui.Text("YouGet", default, quiet, "confirm.sell.price"),
            new SceneObject("Amount", default)
            {
                Ui.Centred(4),
                Ui.Icon(Sprites.Coin, coin).Named(out var icon),
                Ui.Text("Number", default, Texts.PriceOnCream).Named(out var number),
            },
        };
        var display = price.Add(new CurrencyDisplay { TextField = number, CurrencyImage = icon });
        return new SceneObject("Sale", Rect.Fill())
        {
            Ui.Still("Stand", Rect.Drawn(159, 581, 402, 88), Sprites.Stand),
            Ui.UnitShadow(Rect.Drawn(248.3f, 617.1f, 223.3f, 25.7f)),
            Ui.Still("Unit", Rect.Drawn(226.7f, 438.3f, 266.7f, 266.7f), Sprite.Empty).Named(out var unit),
            Ui.LevelPill(Rect.Drawn(360, 641, 0, 38), out var level),
            price,
            new QuestionDetails<UnitSaleSetup>
            {
                Question = question,
                Show = sale =>
                {
                    unit.Sprite = sale.UnitSprite;
                    level.Text = sale.UnitLevel.ToString(CultureInfo.InvariantCulture);
                    display.SetCurrency(sale.Amount);
                },
            },
        };
    }

    static SceneObject Payment(Question question)
    {
        TextStyle text = new TextStyle(31).OnCream, amounts = new TextStyle(28) { Font = FontFace.Medium }.OnCream with { Color = Colors.QuietText };
        var glow = Ui.Still("Glow", Rect.Drawn(170, 398, 380, 300), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        var line = Ui.Text("Amounts", Ui.OnFoot(amounts, 360, 746), amounts, "toy.amounts");
        var parameters = line.Object.Add(new TermParameters());
        return new SceneObject("Payment", Rect.Fill())
        {
            glow,
            Ui.Still("Product", Rect.Drawn(268, 450, 184, 184), Sprite.Empty).Named(out var picture),
            Ui.Text("NoRealMoney", Ui.OnFoot(text, 360, 702), text, "toy.only"),
            line,
            new QuestionDetails<ToyPaymentSetup>
            {
                Question = question,
                Show = payment =>
                {
                    picture.Sprite = payment.Picture;
                    parameters.Set("PARAM1", payment.Price);
                    parameters.Set("PARAM2", payment.Money);
                },
            },
        };
    }

    static AnswerButton Answer(float x, string term)
    {
        const float lip = 8.2f;
        var button = new Button();
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Picture("Face", Rect.Fill(), Sprites.TintedButton).Named(out var face),
            Ui.Still("Lights", Rect.Fill(), Sprites.TintedButtonLights),
            Ui.Text("Label", Rect.Fill(14, 0, 14, lip), Texts.MainButton, term).Named(out var label),
        };
        _ = new SceneObject("Button", Rect.Drawn(x, 784, 258, 106))
        {
            button,
            Ui.Still("Shadow", Buttons.Yes.ShadowRect, Sprites.ButtonShadow).Named(out var shadow),
            contents,
            new ButtonFace { Button = button, Look = new(Sprites.TintedButton), Face = face, Shadow = shadow, Contents = contents },
        };
        return new(button, face, label.Get<Localize>()!);
    }
}
