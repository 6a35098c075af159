/*
 * Builds the place where notifications appear and the template for a single one. Manager creates
 * one object that carries the notification manager, which gets the Toast template and that object
 * as the parent for new toasts, and two notices that hold their messages as a term and an icon.
 */
namespace Content;

/// <summary>Small notifications at the top of the screen, for example about trouble with saves. They do not interrupt the game.</summary>
public static class Toasts
{
    const float Width = 506, Height = 108;

    static readonly Template<AInGameNotificationController> Toast = new(() =>
    {
        // The icon ends at 19 + 58 = 77, so the texts start 14 to the right of it. They end at 91
        // + 375 = 466, which leaves 40 free at the right edge of the 506 wide toast.
        const float textLeft = 91, textWidth = 375;
        // Lets clicks pass through to the game, which goes on underneath the toast.
        var body = new CanvasGroup { BlocksPointer = false };
        var texts = new SceneObject("Texts", Rect.FromTopLeft(textLeft, 0, textWidth, Height))
        {
            new Column { ChildAlignment = Anchor.Left, ChildForceExpandHeight = false },
            Text("Title", TextStyles.Tab.OnCream).Assign(out var title),
            Text("Info", TextStyles.Toast).Assign(out var info),
        };
        return new SceneObject("Toast", Rect.At(Anchor.Top, 0, 0, Width, Height))
        {
            new SceneObject("Body", Rect.Fill())
            {
                body,
                Ui.Decoration("Shadow", Rect.Fill(-10, 3, -10, -13), Sprites.ButtonShadow),
                Ui.Decoration("Sheet", Rect.Fill(), Sprites.SpeechBubble),
                Ui.Decoration("Icon", Rect.FromTopLeft(19, 21, 58, 58), Sprites.Info).Assign(out var icon),
                texts,
            },
        }.Add(new InGameNotificationController { Body = body, TitleText = title, InfoText = info, Icon = icon });
    });

    public static SceneObject Manager()
    {
        const float top = 69;
        // This object has no height, as it merely marks a position 69 below the upper edge; the y
        // is negative because it counts upwards. Toasts hang from that point.
        var sceneObject = new SceneObject("Toasts", Rect.At(Anchor.Top, 0, -top, Width, 0));
        sceneObject.Add(new InGameNotificationManager { NotificationTemplate = Toast, ParentTransform = sceneObject });
        sceneObject.Add(new SaveTroubleNotice { Trouble = new("saves.trouble", Sprites.Info), Recovery = new("saves.recovery", Sprites.Info) });
        sceneObject.Add(new MissingPicturesNotice { Notice = new("pictures.missing", Sprites.Info) });
        return sceneObject;
    }

    static UniversalTranslationBehaviour Text(string name, TextStyle style)
    {
        var text = Ui.Text(name, default, style);
        text.Align = Anchor.Left;
        return text.Object.Add(new UniversalTranslationBehaviour { Text = text });
    }
}
