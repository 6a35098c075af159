/*
 * Builds one object with a band for each kind of reward, such as money, a unit or skipped time.
 * Manager creates the bands, puts a pop-up component on each and lists these components in a
 * NotificationQueueManager. The bands share one place on the screen and start hidden, so two shown
 * at once would overlap. Band makes the picture, the rays, the texts and the animation, and the
 * pop-up components get references to the pieces they need.
 */
namespace Content;

/// <summary>Pop-ups across the whole width of the screen that show what the player has just received.</summary>
public static class RewardPopUps
{
    const int AboveWindows = 20;
    const float PictureSize = 120;

    sealed class Band
    {
        public readonly SceneObject Object;
        public readonly Animator Animator = new();
        public readonly Image Rays = Ui.Rays(Rect.Centre(320, 320)), Picture;
        /// <summary>
        /// SecondText is created for every band but enters the scene only through TwoLines; in a
        /// band with one line it stays detached.
        /// </summary>
        public readonly Label Text, SecondText = Ui.Text("SecondText", default, TextStyles.Row);

        /// <param name="term">The key of the pop-up's text. Empty if the game chooses the key later; null if the game writes the text
        /// itself.</param>
        /// <param name="size">The width and height of the picture in the pop-up.</param>
        /// <param name="hasTwoLines">Whether the pop-up has a second, smaller line of text.</param>
        public Band(string name, Sprite sprite, string? term = null, float size = PictureSize, bool hasTwoLines = false)
        {
            // Times are in seconds: the band opens until 0.2, stands still, and closes from 1.4 to
            // the end at 1.6, while the rays grow and the picture pops from 0.1 to 0.4. A height
            // of 150 around the middle at 420 covers 345 to 495 below the top of the screen.
            const float height = 150, middle = 420, seconds = 1.6f, opens = 0.2f, closes = 1.4f;
            Picture = Ui.Decoration("Picture", Rect.Centre(size, size), sprite);
            Picture.PreserveAspect = true;
            Text = Ui.Text("Text", default, TextStyles.RewardPopUp, term);
            Rays.Color = Colors.PrizeLight.Faded(0.6f);
            // The pivot is in the centre, so scaling the height opens and closes the band around
            // its middle line rather than from an edge.
            Object = new SceneObject(name, Rect.Top(height) with { Pivot = Anchor.Centre, Position = new(0, -middle) }, active: false)
            {
                Ui.Decoration("Band", Rect.Fill(), Sprites.Banner),
                new SceneObject("Line", Rect.Fill(24, 0, 24, 0))
                {
                    Ui.CentredRow(30),
                    new SceneObject("Prize", default) { new LayoutElement { MinSize = new(size) }, Rays, Picture },
                    hasTwoLines ? TwoLines() : Text.Object,
                },
                Animator.With(new State("Show", new Clip(seconds)
                    .Move(SetHeight, 0, 1, end: opens, ease: Eases.OutBack)
                    .Move(SetHeight, 1, 0, closes, ease: Eases.InQuad)
                    .Move(Rays.Object.SetScale, 0, 1, opens / 2, 2 * opens, Eases.OutQuad)
                    .Move(turn => Rays.Object.LocalAngles = new(0, 0, turn), 0, -20)
                    .Pop(Picture.Object, 1.15f, opens / 2, 2 * opens))),
            };

            // Object is still unassigned while the initializer above passes this method to the
            // clip. That works as long as the clip calls it later, once the constructor has set
            // the field; a call during construction would fail on null.
            void SetHeight(float fraction) => Object!.LocalScale = new(1, fraction, 1);

            SceneObject TwoLines() => new("Texts", default)
            {
                new Column
                {
                    ChildAlignment = Anchor.Left,
                    ChildForceExpandWidth = false,
                    ChildForceExpandHeight = false,
                    Spacing = -2,
                    Padding = new(0, 6, 0, 0),
                },
                Text,
                SecondText,
            };
        }
    }

    public static SceneObject Manager()
    {
        // At 170, the unit's picture is taller than the band of 150 and stands out by 10 above and
        // below.
        Band money = new("Currency", Sprites.CoinsFew), unit = new("Unit", Sprite.Empty, size: 170);
        Band upgrade = new("Upgrade", Sprites.EarningsUp, ""), multiplier = new("EarningMultiplier", Sprites.CoinBoost, "reward.multiplier");
        Band turbo = new("Turbo", Sprites.Turbo, "", hasTwoLines: true);
        Band potion = new("TimePotion", Sprites.MiddleTimePotion, hasTwoLines: true);
        Band boxes = new("GoldenBoxes", Sprites.Box("golden-box"));
        // Half the default picture size is 60, so the pill is centred on the lower edge of the
        // picture. This holds because the upgrade band keeps the default size.
        upgrade.Picture.Object.Add(Ui.LevelPill(Rect.Centre(46, 38, 0, -PictureSize / 2), out var level));
        // Each band has to appear twice: its component in NotificationDisplays, so that the queue
        // knows it, and its Object among the children, so that it is in the scene. Add returns the
        // component, which lets one expression attach it and list it. The group does not block the
        // pointer, so taps reach what lies beneath a pop-up.
        return new("RewardPopUps")
        {
            new Canvas { SortingLayer = AboveWindows },
            new CanvasGroup { BlocksPointer = false },
            new NotificationQueueManager
            {
                NotificationDisplays =
                [
                    money.Object.Add(new CurrencyInfoPopUp
                    {
                        Animator = money.Animator,
                        RewardImage = money.Picture,
                        Pulse = money.Rays,
                        CurrencyDisplay = money.Text.Object.Add(new CurrencyDisplay { TextField = money.Text, Prefix = "+" }),
                    }),
                    unit.Object.Add(new UnitReceivedPopUp
                    {
                        Animator = unit.Animator,
                        UnitImage = unit.Picture,
                        UnitNameDisplay = unit.Text,
                    }),
                    upgrade.Object.Add(new UpgradePopUp
                    {
                        Animator = upgrade.Animator,
                        Icon = upgrade.Picture,
                        LevelNumber = level,
                        MessageLocalize = upgrade.Text.Get<Localize>()!,
                        MessageLocalizeParams = upgrade.Text.Object.Add(new TermParameters()),
                    }),
                    multiplier.Object.Add(new EarningMultiplierPopUp { Animator = multiplier.Animator }),
                    boxes.Object.Add(new GoldenBoxPopUp { Animator = boxes.Animator, NumberOfBoxesText = Ui.Times(boxes.Text) }),
                    potion.Object.Add(new TimeSkipPopUp
                    {
                        Animator = potion.Animator,
                        Picture = potion.Picture.Object,
                        SkippedTime = potion.Text,
                        CoinsGained = potion.SecondText.Object.Add(new CurrencyDisplay { TextField = potion.SecondText, Prefix = "+" }),
                    }),
                    turbo.Object.Add(new SpeedUpPopUp
                    {
                        Animator = turbo.Animator,
                        SpeedupPopUpTitle = turbo.Text.Get<Localize>()!,
                        SpeedupPopUpSubtitle = turbo.SecondText,
                        TitleTermTurbo = "reward.turbo",
                        TitleTermNitro = "reward.nitro",
                        SubtitleTerm = "reward.speed",
                    }),
                ],
            },
            money.Object,
            unit.Object,
            upgrade.Object,
            multiplier.Object,
            turbo.Object,
            potion.Object,
            boxes.Object,
        };
    }
}
