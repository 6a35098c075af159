using Content.Looks;
using Engine;
using Framework.View.Windows;
using Framework.View.Windows.Util;

namespace Content.Windows;

/// <summary>Questions with two answers, and the windows that ask them.</summary>
public static class ConfirmationWindows
{
    public static readonly Asset<WindowDefinition> BeforeLeaving = new(() => new()
    {
        ID = "LeaveConfirmation",
        Template = new Template<ConfirmationWindowController>(() => Build(question => new ConfirmationWindowController { Question = question })),
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    public static readonly Asset<ConfirmationWindowSetup> Leave = new(() => new()
    {
        TitleTerm = "confirm.leave",
        MainTextTerm = "confirm.leave.text",
        NoTerm = "confirm.leave.no",
        YesTerm = "confirm.leave.yes",
    });

    static T Build<T>(Func<Question, T> controller) where T : BaseWindowController
    {
        AnswerButton left = Answer(96, "confirm.no"), right = Answer(366, "confirm.yes");
        var question = new SceneObject("Question", Rect.Fill())
        {
            Ui.Sign(Rect.Drawn(144, 338, 432, 100.5f), Texts.Sign, "").Named(out var sign),
            Ui.Still("Icon", Rect.Drawn(270, 470, 180, 180), Sprites.CoinsFew).Named(out var icon),
            Ui.Text("MainText", Ui.OnFoot(Texts.Button, 360, 718), Texts.Button.OnCream, "").Named(out var text),
            left.Button,
            right.Button,
        }.Add(new Question
        {
            TitleLocalize = sign.GetDown<Localize>()!,
            MainTextLocalize = text.Get<Localize>()!,
            IconImage = icon,
            Left = left,
            Right = right,
        });
        return SharedWindow.Build(controller(question), Rect.Drawn(53, 385, 614, 562), hasCloseButton: false, question.Object);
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
