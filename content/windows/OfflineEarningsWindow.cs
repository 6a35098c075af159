namespace Content;

/// <summary>Welcomes back who was away.</summary>
public static class OfflineEarningsWindow
{
    /// <summary>Amounts swell at once, and settle when they have nearly arrived.</summary>
    static readonly Curve Swelling = new(new(0, 0), new(0.06f, 1), new(0.94f, 1), new(1, 0));

    public static readonly Template<OfflineEarningsWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.Drawn(616, 154, 72, 74));
        var claim = Ui.Button("Claim", Rect.Drawn(200, 944, 320, 106), Buttons.Yes, Texts.MainButton, "offline.claim");
        var video = VideoOffer(out var videoAmount, out var videoTimes);
        var gift = Gift(out var giftAmount, out var giftTimes);
        var better = new SceneObject("Better", Rect.Drawn(78, 686, 564, 126))
        {
            video,
            gift,
            new ToggleState
            {
                OnStateValuePresets = [new SceneObjectActivePreset(video.Object, false), new SceneObjectActivePreset(gift.Object, true)],
                OffStateValuePresets = [new SceneObjectActivePreset(video.Object, true), new SceneObjectActivePreset(gift.Object, false)],
            },
        };
        better.Add(ReturnLesson.Trigger(better, gift.Object));
        var diamonds = DiamondOffer(out var diamondsAmount, out var diamondsTimes);
        var caption = Texts.Message with { Wraps = false, Color = Colors.QuietText, Look = TextLook.Plain };
        var amount = new SceneObject("Amount", Rect.Drawn(78, 536, 564, 71.7f))
        {
            Ui.Centred(gap: 12),
            Ui.Icon(Sprites.Coin, 71.7f).Named(out var coin),
            Ui.Text("Number", Rect.Centre(0, 0), Texts.BigAmount).Named(out var number),
            Display(coin, number).Named(out var amountDisplay),
        };
        var turning = coin.Object.Add(new SpriteSheet { Frames = Turns(7), Fps = 12, Loop = false, Enabled = false });
        var window = new OfflineEarningsWindowController
        {
            CurrenciesInOverlay = [GameModeCurrencyID.Rare],
            TurningCoin = turning,
            SendScreenViewEvent = true,
            OpensUnderClicks = true,
            ClaimButton = claim,
            CloseButton = close,
            VideoRewardButton = video,
            DiamondRewardButton = diamonds,
            TutorialClaimButton = gift,
            EarningsAmountDisplay = amountDisplay,
            MultipliedEarningsAmountDisplays = [videoAmount, giftAmount],
            DiamondsAmountDisplay = diamondsAmount,
            MultiplierDisplays = [videoTimes, giftTimes],
            DiamondsMultiplierText = diamondsTimes,
            EaseCurve = Eases.OutCubic,
            ScaleCurve = Swelling.At,
        };
        var earned = Ui.Text("Caption", Ui.OnFoot(caption, 360, 522), caption, "offline.earned");
        ModeTerms.Follow(earned, ModeTerms.UnitsEarned);
        return SharedWindow.Build(window, Rect.Drawn(37, 169, 646, 938),
            Ui.Sign(Rect.Drawn(134, 118, 452, 104), Texts.BigButton, "offline.title"),
            close.Object,
            Sleepers(),
            earned.Object,
            amount,
            TimeAway(),
            better,
            diamonds.Object,
            claim.Object,
            new SceneObject("PopIn")
            {
                new WindowElementsPopInAnimator
                {
                    ElementsToAnimate = [new(better), new(diamonds.Object), new(claim.Object)],
                    InitialDelay = 0.1f,
                    ElementPopInDuration = 0.3f,
                    ElementPopInInterval = 0.08f,
                },
            });
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.OfflineEarnings, Template = Window });

    /// <summary>As many as fit into the time in which the amount counts. The coin ends on its face.</summary>
    static IReadOnlyList<Sprite> Turns(int count)
    {
        var turn = Enumerable.Range(1, 8).Select(Sprites.TurningCoin).ToArray();
        return [.. Enumerable.Repeat(turn, count).SelectMany(static one => one), turn[0]];
    }

    static SceneObject Sleepers()
    {
        var picture = Ui.Still("Picture", Rect.Drawn(80.5f, 250.5f, 559, 229), Sprites.NightRoad).Object;
        picture.Add(Sleeper(54.2f, best: 0));
        picture.Add(Sleeper(278.2f, best: -2));
        var breath = new Clip(3.2f, loop: true);
        Snore("z", 245.5f, 103.5f, 28, 0);
        Snore("z", 271.5f, 79.5f, 38, 0.5f);
        Snore("Z", 303.5f, 55.5f, 48, 1);
        picture.Add(Motion.Always(breath));
        return picture;

        void Snore(string text, float x, float y, float size, float start)
        {
            const float seconds = 2.2f, fade = 0.4f, way = 9;
            var style = new TextStyle(size);
            var letter = Ui.Text("Snore", Ui.OnFoot(style, x, y), style);
            letter.Text = text;
            float foot = letter.Object.AnchoredPosition.Y, end = start + seconds;
            picture.Add(letter);
            breath.Move(letter.Object.SetY, foot - way, foot + way, start, end)
                .Move(letter.SetAlpha, 0, 1, start, start + fade)
                .Move(letter.SetAlpha, 1, 0, end - fade, end);
        }
    }

    /// <param name="best">0 for the player's best unit, or how many levels below that.</param>
    static SceneObject Sleeper(float x, int best) => new("Sleeper", Rect.Drawn(x, 55.8f, 202.7f, 202.7f))
    {
        Ui.UnitShadow(Rect.Drawn(16.4f, 135.9f, 169.7f, 19.5f)),
        Ui.Still("Unit", Rect.Fill(), Sprites.Coin).Named(out var unit),
        new OffsetUnitDisplay { UnitImage = unit, LevelOffset = best },
    };

    static SceneObject TimeAway()
    {
        const float wall = 8.1f;
        var style = new TextStyle(22).OnCream;
        var text = Ui.Text("Duration", Ui.OnFoot(style, 634, 655) with { Pivot = Corner.Right, Size = new(134, 0) }, style);
        text.Align = Corner.Right;
        return new SceneObject("TimeAway", Rect.Fill())
        {
            Ui.Still("Clock", Rect.Drawn(88, 622, 43.5f, 43.5f), Sprites.Clock),
            Ui.Still("Track", Rect.Drawn(139.1f, 627.1f, 355.7f, 37.7f), Sprites.BarTrack),
            new SceneObject("Inside", Rect.Drawn(139.1f + wall, 627.1f + wall, 355.7f - 2 * wall, 37.7f - 2 * wall))
            {
                Ui.Still("Fill", Rect.Fill(), Sprites.TimeFill).Object.Add(new AnchoredProgressBarFill()).Named(out var bar),
            },
            text,
            new OfflineEarningsLimitDisplay { ProgressBar = bar, OfflineDurationText = text },
        };
    }

    static VideoButton VideoOffer(out CurrencyDisplay amount, out ValueDisplay times)
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Still("Icon", Rect.Drawn(28, 18, 79.4f, 79.4f), Sprites.Video),
            Amount(36, 78, Texts.BigButton, out amount),
            BetterTimes(out times),
        };
        var button = Ui.Button("Video", Rect.Fill(), Buttons.Video, contents);
        return button.Object.Add(new VideoButtonWithErrorMessage { Button = button, LocationID = "offline" });
    }

    /// <summary>Stands in the place of the video when a lesson pays for it.</summary>
    static Button Gift(out CurrencyDisplay amount, out ValueDisplay times)
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            new SceneObject("Amount", Rect.Drawn(152, 36, 260, 50))
            {
                Ui.Centred(gap: 10),
                Ui.Icon(Sprites.Coin, 50).Named(out var icon),
                Ui.Text("Number", Rect.Centre(0, 0), Texts.BigButton).Named(out var number),
                Display(icon, number).Named(out amount),
            },
            BetterTimes(out times),
        };
        var gift = Ui.Button("Gift", Rect.Fill(), Buttons.Yes, contents);
        gift.Object.Active = false;
        return gift;
    }

    static SceneObject BetterTimes(out ValueDisplay times) => Times(10.1f, 67, new TextStyle(33), out times);

    static PurchaseWithDiamondsButton DiamondOffer(out CurrencyDisplay amount, out ValueDisplay times)
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Still("Diamond", Rect.Drawn(28, 22, 58.9f, 58.9f), Sprites.Diamond),
            Ui.Text("Cost", Ui.OnFoot(Texts.Reward, 118, 68), Texts.Reward).Named(out var cost),
            Amount(29, 71, Texts.Sign, out amount),
            Times(6.1f, 63, Texts.Rate, out times),
        };
        var button = Ui.Button("Diamonds", Rect.Drawn(78, 820, 564, 116), Buttons.Diamonds, contents);
        return button.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = button, DiamondCostText = cost });
    }

    static SceneObject Amount(float y, float foot, TextStyle style, out CurrencyDisplay display)
    {
        const float left = 170, gap = 60;
        var text = Ui.Text("Amount", Ui.OnFoot(style, gap, foot - y) with { Pivot = Corner.Left, Size = new(200, 0) }, style);
        text.Align = Corner.Left;
        var icon = Ui.Still("Icon", Rect.Drawn(0, 0, 50, 50), Sprites.Coin);
        return new SceneObject("Amount", Rect.Drawn(left, y, 220, 50)) { icon, text, Display(icon, text).Named(out display) };
    }

    static CurrencyDisplay Display(Image icon, Label text) => new() { CurrencyImage = icon, TextField = text };

    /// <summary>How many times as much it is, on a crooked star.</summary>
    static SceneObject Times(float y, float foot, TextStyle style, out ValueDisplay times)
    {
        const float left = 444.1f, middle = 490, degrees = 8;
        var number = Ui.Text("Number", Ui.OnFoot(style, middle - left, foot - y), style);
        times = Ui.Times(number);
        return new SceneObject("Times", Rect.Drawn(left, y, 91.7f, 91.7f))
        {
            Ui.Still("Star", Rect.Fill(), Sprites.Burst),
            number,
        }.Turned(degrees);
    }
}
