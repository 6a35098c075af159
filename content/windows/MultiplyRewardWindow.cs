/*
 * Builds a window that shows the plain reward and the multiplied reward side by side, with a video
 * button to accept and a button to decline. Card makes both reward cards and returns their
 * RewardCard components, so the controller can fill them while their objects are placed as
 * children. The sign, the factor on the star and the amounts receive their contents through the
 * controller's references.
 */
namespace Content;

/// <summary>Offers to multiply a reward if the player watches a video.</summary>
public static class MultiplyRewardWindow
{
    public static readonly Template<MultiplyRewardWindowController> Window = new(() =>
    {
        var video = Ui.Button("Video", Rect.FromTopLeft(94, 658, 532, 120), Buttons.Video, TextStyles.Offer, "multiply.all", Sprites.Video, 62);
        var decline = Ui.Button("Decline", Rect.FromTopLeft(204, 790, 312, 102), Buttons.No, new(36), "multiply.decline");
        var sign = Ui.Sign(Rect.FromTopLeft(101.8f, 288, 516.5f, 104), TextStyles.Reward, "");
        // Centred at (517, 530), almost exactly on the right card, whose centre is (516, 529), so
        // that the glow marks the multiplied reward. Move it together with that card.
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(367, 380, 300, 300), Sprites.Glow);
        glow.Color = Colors.PrizeLight;
        var factor = new TextStyle(34);
        // The star's centre, about (612, 442), lies near the top right corner of the right card.
        // The turn is applied to the parent, so the factor tilts with the star.
        var star = new SceneObject("Times", Rect.FromTopLeft(565.1f, 395.1f, 93.8f, 93.8f))
        {
            Ui.Decoration("Star", Rect.Fill(), Sprites.Burst),
            Ui.Text("Factor", Ui.OnBaseline(factor, 46.9f, 58.5f), factor).Assign(out var times),
        }.SetAngle(8);
        // The cards span 103 to 305 and 415 to 617, which is symmetrical about x = 360, and the
        // arrow is centred in the gap.
        RewardCard one = Card(103), many = Card(415);
        return SharedWindow.Build(
            new MultiplyRewardWindowController
            {
                OpensUnderDoubleClick = true,
                BaseReward = one,
                MultipliedReward = many,
                HintLocalize = sign.GetInChildren<Localize>()!,
                DeclineButton = decline,
                VideoButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video }),
                MultiplierDisplay = Ui.Times(times),
            },
            Rect.FromTopLeft(53, 339, 614, 616),
            glow.Object,
            sign,
            one.Object,
            Ui.Decoration("Arrow", Rect.FromTopLeft(322, 490, 76, 76), Sprites.Arrow).Object,
            many.Object,
            star,
            video.Object,
            decline.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.MultiplyReward, Template = Window });

    /// <summary>
    /// Only x differs between the cards. The picture and the amount are both centred on 101, half
    /// of the card's width of 202. The CurrencyDisplay gets just the text, because the picture is
    /// handed to the RewardCard itself.
    /// </summary>
    static RewardCard Card(float x)
    {
        var style = new TextStyle(40);
        return new SceneObject("Reward", Rect.FromTopLeft(x, 435, 202, 188))
        {
            Ui.Decoration("Card", Rect.Fill(), Sprites.RewardCard),
            Ui.Decoration("Picture", Rect.FromTopLeft(45, 11, 112, 112), Sprite.Empty).Assign(out var image),
            Ui.Text("Amount", Ui.OnBaseline(style, 101, 159), style).Assign(out var text),
        }.Add(new RewardCard { Picture = image, Amount = text.Object.Add(new CurrencyDisplay { TextField = text }) });
    }
}
