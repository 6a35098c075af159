/*
 * Builds the special-offer window from scene objects and publishes it under WindowID.SpecialOffer.
 * The template first creates the close button, the turning rays, the gold card and the large
 * offer, then SharedWindow.Build joins them to a controller that holds the offer. Closing with the
 * button hands back a result with Bought set to false, so the opener can tell a declined offer
 * from a purchase.
 */
namespace Content;

/// <summary>Shows a special offer, and how long it lasts.</summary>
public static class SpecialOfferWindow
{
    public static readonly Template<SpecialOfferWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(620, 208, 72, 74));
        close.Object.Add(new CloseWindowButton { ReturnValue = new SpecialOfferWindowResult(Bought: false) });
        // These coordinates are relative to the panel: -309 + 1240 / 2 = 311, half of its width of
        // 622, so the rays turn about its vertical middle line. A new panel width needs a new x
        // here.
        var rays = Ui.Rays(Rect.FromTopLeft(-309, -369, 1240, 1240));
        rays.Color = Colors.PrizeLight.Faded(0.45f);
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        var panel = new SceneObject("Panel", Rect.FromTopLeft(49, 229, 622, 832))
        {
            rays,
            Ui.Decoration("Shadow", Rect.FromTopLeft(-21, -17, 664, 884), Sprites.WindowShadow),
            Ui.Decoration("Card", Rect.Fill(), Sprites.GoldCard),
        };
        var offer = OfferTemplates.Large();
        return SharedWindow.Build(
            new SpecialOfferWindowController
            {
                SpecialOfferDisplay = offer,
                ActionOnBeingOccluded = WindowOccludedAction.None, // keeps this window active below others, so that it receives the store's answer
            },
            SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }, (panel, 60)),
            panel,
            offer.Object,
            Ui.Sign(Rect.FromTopLeft(154, 174, 412, 104), TextStyles.BigButton, "offer"),
            close.Object,
            OfferTemplates.TimeLeft(Rect.FromTopLeft(239, 1089, 242, 66), Rect.FromTopLeft(19, 12, 42, 42), 149, 44, 30),
            StoreTemplates.Note(1215.2f));
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.SpecialOffer, Template = Window });
}
