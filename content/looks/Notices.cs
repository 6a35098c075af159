/*
 * Holds templates for two short texts, an earned amount and a refusal. Each builds its text and
 * controller first, then plays a clip once that lifts and fades the text and finally despawns the
 * controller.
 */
using Engine;
using Game.Windows.Hints;
using Game.Windows.Hud;

namespace Content.Looks;

/// <summary>Short texts that rise from a place and are gone.</summary>
public static class Notices
{
    /// <summary>An amount that has just been earned.</summary>
    public static readonly Template<CurrencyAddDisplay> Amount = new(() =>
    {
        var text = Ui.Text("Amount", Rect.Centre(0, 0), Texts.Bar);
        var display = new SceneObject("Amount", Rect.Centre(0, 0)) { text }
            .Add(new CurrencyAddDisplay { TextField = text, Prefix = "+", UpdateTextColor = true, SwapColors = true });
        // The text rises during all 0.9 s but fades only from 0.6 s on. Despawn sits at the clip's
        // end; if the clip gets longer, move it too, or the text vanishes early.
        display.Object.Add(Motion.Once(new Clip(0.9f).Move(text.Object.SetY, 0, 60, ease: Eases.OutQuad).Move(text.SetAlpha, 1, 0, 0.6f).At(0.9f, display.Despawn)));
        return display;
    });

    /// <summary>The answer to a tap that is refused.</summary>
    public static readonly Template<HintMessageController> Refusal = new(() =>
    {
        var text = Ui.Text("Text", Rect.Centre(0, 0), Texts.Row);
        var message = new Localize();
        text.Object.Add(message);
        var hint = new SceneObject("Refusal", Rect.Centre(0, 0)) { text }.Add(new HintMessageController { Message = message, Text = text });
        hint.Object.Add(Motion.Once(new Clip(1.5f).Pop(text.Object, 1.1f, 0, 0.25f).Move(text.Object.SetY, 0, 90, ease: Eases.OutQuad)
            .Move(text.SetAlpha, 1, 0, 1.1f).At(1.5f, hint.Despawn)));
        return hint;
    });
}
