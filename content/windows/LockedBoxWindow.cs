/*
 * Builds the promo code window from two full-size views, the closed chest with its ways to get a
 * code and the reward with its opening animation, plus a spinner for waiting. All three go to one
 * PromoCodeOfferWindowController as separate objects. Light makes the backdrop of both views, and
 * Opening makes the animator that is added to the reward view. Out variables collect the inner
 * parts while a view is being created, so each view must be complete before the code that uses its
 * parts.
 */
namespace Content;

/// <summary>
/// The window of a locked box. The player opens the box by watching a video. If the game has a web page, a remote setting can let the
/// player visit that page instead.
/// </summary>
public static class LockedBoxWindow
{
    public static readonly Template<PromoCodeOfferWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(574, 306, 72, 74));
        // The page, submit and video buttons have no rectangle of their own because the Row in
        // "Ways" lays them out.
        var page = Ui.SquareButton("Page", default, Buttons.Shop, Sprites.Globe, 70);
        var submit = Ui.Button("Submit", default, Buttons.Yes, TextStyles.MainButton, "code.submit");
        var video = Ui.Button("Video", default, Buttons.Video, TextStyles.MainButton, out var caption, Sprites.Video, 62, "code.get");
        var claim = Ui.Button("Claim", Rect.FromTopLeft(194, 778, 332, 116), Buttons.Yes, TextStyles.Sign, "code.claim");
        var text = TextStyles.Explanation;
        // The usual, invalid and taken texts share this baseline, so they would overlap if more
        // than one were visible. The controller receives each as a separate object.
        var below = Ui.OnBaseline(text, 360, 738);
        var chest = new SceneObject("Chest", Rect.Fill())
        {
            Light(Rect.FromTopLeft(125, 295, 470, 470), Rect.FromTopLeft(150, 340, 420, 380), 0.45f),
            Ui.Decoration("Stand", Rect.FromTopLeft(159, 605, 402, 88), Sprites.Stand),
            Ui.Decoration("Box", Rect.FromTopLeft(240, 412, 240, 240), Sprites.Box("code-box")),
            Ui.Text("Text", below, text, "code.text").Assign(out var usual),
            Ui.Text("Invalid", below, text, "code.invalid").Assign(out var invalid),
            Ui.Text("Taken", below, text, "code.taken").Assign(out var taken),
            new SceneObject("Ways", Rect.FromTopLeft(120, 770, 480, 120))
            {
                new Row { Spacing = 8, ChildForceExpandWidth = false }, page, submit, video,
            },
        };
        page.Object.Add(new OpenURLButton());
        // The smallest widths and two gaps fill the 480 of "Ways" exactly: 116 + 228 + 120 + 2 * 8
        // = 480. This button has no flexible size, so spare width goes to the submit and video
        // buttons. Change one of these numbers only together with the others.
        page.Object.Add(new LayoutElement { MinSize = new(116, 0) });
        submit.Object.Add(new LayoutElement { MinSize = new(228, 0), FlexibleSize = new(1) });
        video.Object.Add(new LayoutElement { MinSize = new(120, 0), FlexibleSize = new(1) });
        var waiting = Ui.Spinner(Rect.FromTopLeft(300, 540, 120, 116));
        waiting.Color = Colors.QuietText;
        // These particles are not started here. Opening emits them in one burst when the box
        // opens.
        var stars = new Particles { Sprite = Sprites.StarParticle, StartColors = Colors.Confetti, Size = (14, 30), Speed = (250, 500), Gravity = 900 };
        // The present and the amount start with empty sprites. Two CurrencyDisplay components on
        // this object fill them: one has only the large image, the other has the small icon and
        // the number.
        var reward = new SceneObject("Reward", Rect.Fill())
        {
            Light(Rect.FromTopLeft(110, 290, 500, 500), Rect.FromTopLeft(130, 320, 460, 420), 0.6f),
            Ui.Decoration("Box", Rect.FromTopLeft(240, 462, 240, 240), Sprites.Box("code-box")).Assign(out var box),
            Ui.Decoration("Present", Rect.FromTopLeft(270, 384, 180, 180), Sprite.Empty).Assign(out var image),
            new SceneObject("Stars", Rect.FromTopLeft(300, 500, 120, 40)) { stars },
            new SceneObject("Amount", Rect.FromTopLeft(100, 690.5f, 520, 72))
            {
                Ui.CentredRow(gap: 12),
                Ui.Icon(Sprite.Empty, 72).Assign(out var icon),
                Ui.Text("Number", Rect.Centre(0, 0), TextStyles.BigAmount with { LowerColor = Color.FromRgb(0xC9FBFF) }).Assign(out var number),
            }.Assign(out var amount),
            claim,
        };
        // Must follow the initialiser above, which assigns box, image and amount.
        reward.Add(Opening(box, image.Object, amount, stars));
        claim.Object.Add(Motion.Spring(claim.Object));
        return SharedWindow.Build(
            new PromoCodeOfferWindowController
            {
                CloseButton = close,
                GetTheCodeButton = page,
                SubmitCodeButton = submit,
                VideoCaption = caption.Object,
                GetTheCodeVideoButton = video.Object.Add(new VideoButtonWithErrorMessage { Button = video, LocationID = "promoCode" }),
                ClaimButton = claim,
                Chest = chest,
                LoadingOverlay = waiting.Object,
                ChestText = usual.Object,
                CodeInvalidText = invalid.Object,
                CodeTakenText = taken.Object,
                Reward = reward,
                RewardedCurrencyDisplays =
                [
                    reward.Add(new CurrencyDisplay { CurrencyImage = image, SpriteSize = SpriteSize.RewardMinor }),
                    reward.Add(new CurrencyDisplay { CurrencyImage = icon, TextField = number }),
                ],
                SuspendCurrencyFlyIns = true,
            },
            Rect.FromTopLeft(73, 323, 574, 626),
            chest,
            waiting.Object,
            reward,
            Ui.Sign(Rect.FromTopLeft(164, 272, 392, 104), TextStyles.BigButton, "code.title"),
            close.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.PromoCode,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    /// <summary>Creates the animation in which the box shakes and bursts open, and the present jumps out.</summary>
    static Animator Opening(Image box, SceneObject present, SceneObject amount, Particles stars)
    {
        // The moment, in seconds, when the shaking ends and the box opens. The sprite change, the
        // sound, the stars and the jump of the present all hang on it, so they move together if it
        // changes.
        const float opens = 0.4f;
        // The resting height is read once, before the clip can move the present, so it must be
        // taken from the untouched layout.
        float top = present.AnchoredPosition.Y;
        Action<float> size = box.Object.SetScale;
        // The box shakes until 0.4 s, then changes to its open sprite and springs from 0.85 to
        // full size by 0.7 s. The present rises 80 units to its resting height by 0.75 s, and the
        // amount pops from 0.6 s to 0.9 s, where the clip ends. The closed sprite is set at 0
        // because a second run would otherwise start with the open box.
        return Motion.Play(new Clip(0.9f).Shake(angle => box.Object.SetAngle(angle), opens)
            .At(0, () => box.Sprite = Sprites.Box("code-box")).At(0, static () => Sound.Play(Sounds?.OpenBoxWindup))
            .At(opens, () => box.Sprite = Sprites.Box("code-box-open")).At(opens, static () => Sound.Play(Sounds?.OpenBox))
            .At(opens, () => stars.Emit(16))
            .Hold(size, 1).Move(size, 0.85f, 1, opens, 0.7f, Eases.OutBack)
            .Move(present.SetY, top - 80, top, opens, 0.75f, Eases.OutBack).Pop(present, 1.12f, opens, 0.75f)
            .Pop(amount, 1.12f, 0.6f, 0.9f));
    }

    /// <summary>
    /// Looked up each time a sound is due, so a clip built under one game mode plays the sounds of
    /// the mode that is current then. The result is null when there is no current mode.
    /// </summary>
    static SoundModel? Sounds => GameMode.Current?.GameModeSkin.SoundModel;

    /// <summary>
    /// Only the rays are faded by the strength, for example 0.45 behind the chest and 0.6 behind
    /// the reward. The glow has the same colour in both.
    /// </summary>
    static SceneObject Light(Rect rays, Rect glow, float strength)
    {
        // The rays must come first in this list, since the motion further down needs the variable
        // they assign.
        var light = new SceneObject("Light", Rect.Fill())
        {
            Ui.Rays(rays).Assign(out var turning),
            Ui.Decoration("Glow", glow, Sprites.Glow).Assign(out var still),
            Motion.TurnSlowly(turning.Object),
        };
        (turning.Color, still.Color) = (Colors.Coins.Faded(strength), Colors.PrizeLight);
        return light;
    }
}
