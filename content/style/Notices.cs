namespace Content;

/// <summary>Short texts that rise from an object and disappear.</summary>
public static class Notices
{
    /// <summary>Shows an amount of money that the player has just earned.</summary>
    public static readonly Template<CurrencyAddDisplay> Amount = new(() =>
    {
        const float seconds = 0.9f, shrinkStart = 0.7f;
        var text = Ui.Text("Amount", Rect.Centre(0, 0), TextStyles.Bar);
        var display = new SceneObject("Amount", Rect.Centre(0, 0))
        {
            new Canvas { SortingOrder = 1 }, // above the level signs of the zoo
            text,
        }.Add(new CurrencyAddDisplay { TextField = text, Prefix = "+", UpdateTextColor = true, SwapColors = true });
        // The text shrinks instead of fading, because its dark outline would be visible through transparent letters.
        display.Object.Add(Motion.Play(new Clip(seconds)
            .Move(display.Rise, 0, 1).Move(text.Object.SetScale, 1, 0.5f, shrinkStart).At(seconds, display.Despawn)));
        return display;
    });
}
