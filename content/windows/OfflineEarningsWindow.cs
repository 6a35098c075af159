/*
 * Builds the window that counts up the offline earnings and offers to claim them as they are, or
 * multiplied for a video or for diamonds. Small methods create the offers and hand out their
 * displays through out parameters. The template collects these in OfflineEarningsWindowController,
 * and SharedWindow.Build puts the controller and the visible objects together. The video and the
 * gift share one place, and a ToggleState decides which of them is shown. Sleepers and TimeAway
 * add the animated picture and the bar for the time away.
 */
namespace Content;

/// <summary>Shows what was earned while the player was away, and offers to multiply it.</summary>
public static class OfflineEarningsWindow
{
    /// <summary>Enlarges the display of an amount while its number counts up. Near the end, the display shrinks back.</summary>
    static readonly Curve Swelling = new(new(0, 0), new(0.06f, 1), new(0.94f, 1), new(1, 0));

    public static readonly Template<OfflineEarningsWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(616, 154, 72, 74));
        var claim = Ui.Button("Claim", Rect.FromTopLeft(200, 944, 320, 106), Buttons.Yes, TextStyles.MainButton, "offline.claim");
        var video = VideoOffer(out var videoAmount, out var videoTimes);
        var gift = Gift(out var giftAmount, out var giftTimes);
        // The video and the gift both fill this rectangle, so only one of them may be active. The
        // On state shows the gift and the Off state shows the video; both lists name both objects,
        // so a switch in either direction leaves nothing behind.
        var better = new SceneObject("Better", Rect.FromTopLeft(78, 686, 564, 126))
        {
            video,
            gift,
            new ToggleState
            {
                OnStateValuePresets = [new SceneObjectActivePreset(video.Object, false), new SceneObjectActivePreset(gift.Object, true)],
                OffStateValuePresets = [new SceneObjectActivePreset(video.Object, true), new SceneObjectActivePreset(gift.Object, false)],
            },
        };
        better.Add(ReturnTutorial.Trigger(better, gift.Object));
        var diamonds = DiamondOffer(out var diamondsAmount, out var diamondsTimes);
        var caption = TextStyles.Message with { Wraps = false, Color = Colors.QuietText, Effect = TextEffect.Plain };
        var amount = new SceneObject("Amount", Rect.FromTopLeft(78, 536, 564, 71.7f))
        {
            Ui.CentredRow(gap: 12),
            Ui.Icon(Sprites.Coin, 71.7f).Assign(out var coin),
            Ui.Text("Number", Rect.Centre(0, 0), TextStyles.BigAmount).Assign(out var number),
            Display(coin, number).Assign(out var amountDisplay),
        };
        // Seven half turns of the coin take about as long as the animation in which the amount counts up.
        var turning = coin.Object.Add(new SpriteSheet { Frames = Turns(7), Fps = 12, Loop = false, Enabled = false });
        // MultipliedEarningsAmountDisplays and MultiplierDisplays both list the video first and
        // the gift second. The hidden one of the two is included, so its numbers can be right when
        // it is shown.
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
        // The caption starts with a fixed term and then follows the game mode, as the earnings may
        // come from different units.
        var earned = Ui.Text("Caption", Ui.OnBaseline(caption, 360, 522), caption, "offline.earned");
        ModeTerms.Follow(earned, ModeTerms.UnitsEarned);
        return SharedWindow.Build(window, Rect.FromTopLeft(37, 169, 646, 938),
            Ui.Sign(Rect.FromTopLeft(134, 118, 452, 104), TextStyles.BigButton, "offline.title"),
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
                    // Better stands for both the video and the gift, so whichever is active pops
                    // in with it. The order here is from the top of the window to the bottom.
                    ElementsToAnimate = [new(better), new(diamonds.Object), new(claim.Object)],
                    InitialDelay = 0.1f,
                    ElementPopInDuration = 0.3f,
                    ElementPopInInterval = 0.08f,
                },
            });
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new() { ID = WindowID.OfflineEarnings, Template = Window });

    /// <summary>
    /// Returns the frames of a coin that makes <paramref name="count"/> half turns and ends with one side facing the player.
    /// </summary>
    static IReadOnlyList<Sprite> Turns(int count)
    {
        var turn = Enumerable.Range(1, 8).Select(Sprites.TurningCoin).ToArray();
        // Eight pictures make one half turn. The first picture is added once more at the end, so
        // the coin stops facing the player: 7 half turns give 7 * 8 + 1 = 57 frames. A count of 0
        // gives just that one picture.
        return [.. Enumerable.Repeat(turn, count).SelectMany(static one => one), turn[0]];
    }

    static SceneObject Sleepers()
    {
        var picture = Ui.Decoration("Picture", Rect.FromTopLeft(80.5f, 250.5f, 559, 229), Sprites.NightRoad).Object;
        picture.Add(Sleeper(54.2f, levelOffset: 0));
        picture.Add(Sleeper(278.2f, levelOffset: -2));
        // One loop moves all three letters. The last one starts at 1 s and takes 2.2 s, which
        // gives the length of 3.2 s. A letter that starts later needs a longer clip.
        var breath = new Clip(3.2f, loop: true);
        Snore("z", 245.5f, 103.5f, 28, 0);
        Snore("z", 271.5f, 79.5f, 38, 0.5f);
        Snore("Z", 303.5f, 55.5f, 48, 1);
        picture.Add(Motion.Play(breath));
        return picture;

        // Places a letter on the picture and adds its moves to the shared clip, so it has to be
        // called before the clip is played.
        void Snore(string text, float x, float y, float size, float start)
        {
            const float seconds = 2.2f, fade = 0.4f, way = 9;
            var style = new TextStyle(size);
            var letter = Ui.Text("Snore", Ui.OnBaseline(style, x, y), style);
            letter.Text = text;
            float foot = letter.Object.AnchoredPosition.Y, end = start + seconds;
            picture.Add(letter);
            // The letter rises by 18 in all, from 9 below its place to 9 above it. It fades in
            // during the first 0.4 s and out during the last 0.4 s. With a start of 0.5 these are
            // 0.5 to 0.9 s and 2.3 to 2.7 s, so it is invisible when it jumps back.
            breath.Move(letter.Object.SetY, foot - way, foot + way, start, end)
                .Move(letter.SetAlpha, 0, 1, start, start + fade)
                .Move(letter.SetAlpha, 1, 0, end - fade, end);
        }
    }

    /// <param name="levelOffset">The level of the sleeping unit minus the level of the player's best unit: 0 or negative. The sleeping unit
    /// has at least level 1.</param>
    static SceneObject Sleeper(float x, int levelOffset) => new("Sleeper", Rect.FromTopLeft(x, 55.8f, 202.7f, 202.7f))
    {
        Ui.UnitShadow(Rect.FromTopLeft(16.4f, 135.9f, 169.7f, 19.5f)),
        Ui.Decoration("Unit", Rect.Fill(), Sprites.Coin).Assign(out var unit),
        new OffsetUnitDisplay { UnitImage = unit, LevelOffset = levelOffset },
    };

    static SceneObject TimeAway()
    {
        // The thickness of the track's edge. It is taken off on all four sides, which leaves 339.5
        // by 21.5 for the fill, so a full bar doesn't cover the edge.
        const float wall = 8.1f;
        var style = new TextStyle(22).OnCream;
        // The pivot is at the right end, so a longer text grows to the left from x = 634. Its
        // width of 134 reaches back to x = 500, just past the end of the track at 494.8.
        var text = Ui.Text("Duration", Ui.OnBaseline(style, 634, 655) with { Pivot = Anchor.Right, Size = new(134, 0) }, style);
        text.Align = Anchor.Right;
        return new SceneObject("TimeAway", Rect.Fill())
        {
            Ui.Decoration("Clock", Rect.FromTopLeft(88, 622, 43.5f, 43.5f), Sprites.Clock),
            Ui.Decoration("Track", Rect.FromTopLeft(139.1f, 627.1f, 355.7f, 37.7f), Sprites.BarTrack),
            new SceneObject("Inside", Rect.FromTopLeft(139.1f + wall, 627.1f + wall, 355.7f - 2 * wall, 37.7f - 2 * wall))
            {
                Ui.Decoration("Fill", Rect.Fill(), Sprites.TimeFill).Object.Add(new AnchoredProgressBarFill()).Assign(out var bar),
            },
            text,
            new OfflineEarningsLimitDisplay { ProgressBar = bar, OfflineDurationText = text },
        };
    }

    static VideoButton VideoOffer(out CurrencyDisplay amount, out ValueDisplay times)
    {
        // Amount and BetterTimes assign the two out parameters here, so the caller gets displays
        // that already belong to this button.
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Icon", Rect.FromTopLeft(28, 18, 79.4f, 79.4f), Sprites.Video),
            Amount(36, 78, TextStyles.BigButton, out amount),
            BetterTimes(out times),
        };
        var button = Ui.Button("Video", Rect.Fill(), Buttons.Video, contents);
        return button.Object.Add(new VideoButtonWithErrorMessage { Button = button, LocationID = "offline" });
    }

    /// <summary>Creates the button that replaces the video offer during a tutorial. It gives as much as the video.</summary>
    static Button Gift(out CurrencyDisplay amount, out ValueDisplay times)
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            new SceneObject("Amount", Rect.FromTopLeft(152, 36, 260, 50))
            {
                Ui.CentredRow(gap: 10),
                Ui.Icon(Sprites.Coin, 50).Assign(out var icon),
                Ui.Text("Number", Rect.Centre(0, 0), TextStyles.BigButton).Assign(out var number),
                Display(icon, number).Assign(out amount),
            },
            BetterTimes(out times),
        };
        var gift = Ui.Button("Gift", Rect.Fill(), Buttons.Yes, contents);
        // Agrees with the Off state of the ToggleState in Window, so the video is shown until the
        // state is switched on.
        gift.Object.Active = false;
        return gift;
    }

    /// <summary>
    /// The video and the gift share these numbers, so the star stays in place when one replaces the
    /// other.
    /// </summary>
    static SceneObject BetterTimes(out ValueDisplay times) => Times(10.1f, 67, new TextStyle(33), out times);

    /// <summary>
    /// Returns the component that handles the purchase, not the button itself. Both are on the same
    /// object, so Window can place the offer through diamonds.Object.
    /// </summary>
    static PurchaseWithDiamondsButton DiamondOffer(out CurrencyDisplay amount, out ValueDisplay times)
    {
        var contents = new SceneObject("Contents", Rect.Fill())
        {
            Ui.Decoration("Diamond", Rect.FromTopLeft(28, 22, 58.9f, 58.9f), Sprites.Diamond),
            Ui.Text("Cost", Ui.OnBaseline(TextStyles.Reward, 118, 68), TextStyles.Reward).Assign(out var cost),
            Amount(29, 71, TextStyles.Sign, out amount),
            Times(6.1f, 63, TextStyles.Rate, out times),
        };
        var button = Ui.Button("Diamonds", Rect.FromTopLeft(78, 820, 564, 116), Buttons.Diamonds, contents);
        return button.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = button, DiamondCostText = cost });
    }

    static SceneObject Amount(float y, float foot, TextStyle style, out CurrencyDisplay display)
    {
        const float left = 170, gap = 60;
        // Both y and foot are measured in the button, but the text lies in the panel, so its
        // baseline is foot - y: 78 - 36 = 42 for the video. The pivot at the left keeps the number
        // 10 to the right of the coin, however long it gets.
        var text = Ui.Text("Amount", Ui.OnBaseline(style, gap, foot - y) with { Pivot = Anchor.Left, Size = new(200, 0) }, style);
        text.Align = Anchor.Left;
        var icon = Ui.Decoration("Icon", Rect.FromTopLeft(0, 0, 50, 50), Sprites.Coin);
        return new SceneObject("Amount", Rect.FromTopLeft(left, y, 220, 50)) { icon, text, Display(icon, text).Assign(out display) };
    }

    static CurrencyDisplay Display(Image icon, Label text) => new() { CurrencyImage = icon, TextField = text };

    /// <summary>Creates a tilted star with the factor by which an offer multiplies the earnings.</summary>
    static SceneObject Times(float y, float foot, TextStyle style, out ValueDisplay times)
    {
        // The star is 91.7 wide and starts at 444.1, so its middle is at about 490. The number is
        // centred there, at 490 - 444.1 = 45.9 within the star. A new left needs a new middle.
        const float left = 444.1f, middle = 490, degrees = 8;
        var number = Ui.Text("Number", Ui.OnBaseline(style, middle - left, foot - y), style);
        times = Ui.Times(number);
        // The angle is set on the parent, so the star and the number tilt together.
        return new SceneObject("Times", Rect.FromTopLeft(left, y, 91.7f, 91.7f))
        {
            Ui.Decoration("Star", Rect.Fill(), Sprites.Burst),
            number,
        }.SetAngle(degrees);
    }
}
