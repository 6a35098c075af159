namespace Content;

/// <summary>News that the player should know of, on a sheet below the upper edge. They stop nobody.</summary>
public static class Toasts
{
    const float Width = 506, Height = 108;

    static readonly Template<AInGameNotificationController> Toast = new(() =>
    {
        const float textLeft = 91, textWidth = 375;
        var body = new CanvasGroup { BlocksPointer = false };
        var texts = new SceneObject("Texts", Rect.Drawn(textLeft, 0, textWidth, Height))
        {
            new Column { ChildAlignment = Corner.Left, ChildForceExpandHeight = false },
            Text("Title", Texts.Tab.OnCream).Named(out var title),
            Text("Info", Texts.Toast).Named(out var info),
        };
        return new SceneObject("Toast", Rect.At(Corner.Top, 0, 0, Width, Height))
        {
            new SceneObject("Body", Rect.Fill())
            {
                body,
                Ui.Still("Shadow", Rect.Fill(-10, 3, -10, -13), Sprites.ButtonShadow),
                Ui.Still("Sheet", Rect.Fill(), Sprites.SpeechBubble),
                Ui.Still("Icon", Rect.Drawn(19, 21, 58, 58), Sprites.Info).Named(out var icon),
                texts,
            },
        }.Add(new InGameNotificationController { Body = body, TitleText = title, InfoText = info, Icon = icon });
    });

    public static SceneObject Manager()
    {
        const float top = 69;
        var place = new SceneObject("Toasts", Rect.At(Corner.Top, 0, -top, Width, 0));
        place.Add(new InGameNotificationManager { NotificationTemplate = Toast, ParentTransform = place });
        place.Add(new SaveTroubleNotice { Trouble = new("saves.trouble", Sprites.Info), Recovery = new("saves.recovery", Sprites.Info) });
        place.Add(new MissingPicturesNotice { Notice = new("pictures.missing", Sprites.Info) });
        return place;
    }

    static UniversalTranslationBehaviour Text(string name, TextStyle style)
    {
        var text = Ui.Text(name, default, style);
        text.Align = Corner.Left;
        return text.Object.Add(new UniversalTranslationBehaviour { Text = text });
    }
}
