namespace Content;

/// <summary>Short texts that rise from an object and disappear.</summary>
public static class Notices
{
    /// <summary>Shows an amount of money that the player has just earned.</summary>
    public static readonly Template<CurrencyAddDisplay> Amount = new(() =>
    {
        var text = Ui.Text("Amount", Rect.Centre(0, 0), TextStyles.Bar);
        var display = new SceneObject("Amount", Rect.Centre(0, 0)) { Ui.RaisedCanvas, text }
            .Add(new CurrencyAddDisplay { TextField = text, Prefix = "+", UpdateTextColor = true, SwapColors = true });
        display.Object.Add(Motion.Play(new Clip(0.9f)
            .Move(text.Object.SetY, 0, 60, ease: Eases.OutQuad).Move(text.SetAlpha, 1, 0, 0.6f).At(0.9f, display.Despawn)));
        return display;
    });
}
