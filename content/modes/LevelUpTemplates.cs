/*
 * Builds the objects for gaining experience and for reaching a new player level. Celebration
 * assembles the pop-up: Middle creates the visible parts and returns the ones that change later as
 * a Parts record, and Animate then drives them through the states of one Animator. Rewards and Way
 * build the row of reward cards and the bar with four marks; both take their measurements as
 * parameters, and Middle places them below the ribbon. The LevelUpPopUp component connects both
 * halves: it holds the labels and displays, and its methods are called back from the clips and
 * from the tap.
 */
namespace Content;

/// <summary>The stars that fly to the experience bar, and the pop-up for a new player level.</summary>
public static class LevelUpTemplates
{
    /// <summary>
    /// The sorting order of the pop-up for a new player level: above the whole main screen with its help hand and flying stars, but below
    /// the windows.
    /// </summary>
    const int AboveTheGame = 10;

    /// <summary>
    /// The trail comes before the star's picture, so the particles are drawn beneath it. Both
    /// variables are assigned inside the initializer, which is why the controller that needs them
    /// is added after it.
    /// </summary>
    public static readonly Template<XPChunkController> Star = new(() =>
    {
        return new SceneObject("XPStar", Rect.Centre(34, 33))
        {
            new SceneObject("Trail", Rect.Centre(10, 10)).Add(new Particles
            {
                Sprite = Sprites.DotParticle,
                StartColor = Colors.Xp,
                Size = (5, 11),
                Speed = (10, 50),
                Gravity = 0,
                Life = (0.25f, 0.5f),
            }).Assign(out var trail),
            Ui.Decoration("Star", Rect.Fill(), Sprites.XpParticle).Assign(out var star),
        }.Add(new XPChunkController { ChunkImage = star, ParticleEmitter = trail });
    });

    /// <summary>
    /// Builds the pop-up and returns its component, which the experience bar also needs. The order
    /// matters: the component takes the animator in its initializer, while the clips call methods
    /// of the component. So the animator is created without states, and Animate adds them at the
    /// end.
    /// </summary>
    public static LevelUpPopUp Celebration()
    {
        // An area over the whole screen that receives the tap to continue. It starts disabled, and
        // only the state "Waiting" enables it, so a tap during the opening or closing animation
        // does not trigger a second transition.
        var tap = new SceneObject("Tap", Rect.Fill()) { new PointerArea(), new DefaultButton() }.Add(new Button { Interactable = false });
        var group = new CanvasGroup();
        // The content starts inactive. The group belongs to this object, so its alpha fades
        // backdrop, middle and tap area together.
        var content = new SceneObject("Content", Rect.Fill(), active: false)
        {
            group,
            SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }).Assign(out var backdrop),
            Middle(out var parts),
            tap,
        };
        // These two names are the triggers that the transitions in Animate listen to. A trigger
        // used there must also be listed here.
        var animator = new Animator(LevelUpPopUp.Play, LevelUpPopUp.Continue);
        var popUp = new LevelUpPopUp
        {
            Content = content,
            Background = backdrop,
            Level = parts.Level,
            Displays = parts.Rewards,
            LevelUpProgressBar = parts.Way,
            PopUpAnimator = animator,
        };
        tap.Clicked += popUp.OnTapToContinue;
        Animate(animator, popUp, group, tap, parts);
        // Animator and component sit beside the content, not in it, so they are not switched off
        // together with it.
        return new SceneObject("LevelUp", Rect.Fill()) { new Canvas { SortingOrder = AboveTheGame }, animator, content }.Add(popUp);
    }

    /// <summary>Parts of the pop-up for a new player level that are animated or filled with values.</summary>
    sealed record Parts(
        Particles[] Confetti, SceneObject Star, Label Level, SceneObject Ribbon, LevelUpRewardDisplay[] Rewards, LevelUpProgressBar Way,
        Label Hint);

    /// <summary>
    /// Creates the parts in the 720 × 1280 layout, from back to front. The ribbon begins at 542 and
    /// the star ends at 230 + 360 = 590, so the ribbon, added later, covers the star's lowest 48
    /// units.
    /// </summary>
    static SceneObject Middle(out Parts parts)
    {
        var middle = new SceneObject("Middle", Ui.ReferenceScreen(Anchor.Centre))
        {
            Ui.Rays(Rect.FromTopLeft(-260, -200, 1240, 1240)).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(30, 120, 660, 600), Sprites.Glow).Assign(out var glow),
            Ui.Confetti(Rect.FromTopLeft(20, 120, 680, 460), Sprites.BarParticle).Assign(out var bars),
            Ui.Confetti(Rect.FromTopLeft(20, 120, 680, 460), Sprites.StarParticle).Assign(out var stars),
            new SceneObject("Star", Rect.FromTopLeft(180, 230, 360, 360))
            {
                Ui.Decoration("Picture", Rect.Fill(), Sprites.LevelUpStar),
                Ui.Text("Number", Ui.OnBaseline(TextStyles.LevelNumber, 180, 233), TextStyles.LevelNumber).Assign(out var level),
            }.Assign(out var star),
            new SceneObject("Ribbon", Rect.FromTopLeft(88, 542, 544, 120))
            {
                Ui.Decoration("Left", Rect.FromTopLeft(0, 18, 93, 102), Sprites.RibbonTail),
                Ui.Decoration("Right", Rect.FromTopLeft(451, 18, 93, 102), Sprites.RibbonTail).Assign(out var right),
                Ui.Decoration("Band", Rect.FromTopLeft(51, 0, 442, 102), Sprites.Ribbon),
                Ui.Text("Title", Ui.OnBaseline(TextStyles.Title, 272, 71.3f), TextStyles.Title, "level_up.title"),
            }.Assign(out var ribbon),
            Rewards(706, gap: 4, out var rewards),
            Way(Rect.FromTopLeft(105.1f, 963.1f, 509.8f, 39.8f), TextStyles.Row, Colors.Reached).Assign(out var way),
            Ui.Text("Continue", Ui.OnBaseline(TextStyles.TapHint, 360, 1164), TextStyles.TapHint, "level_up.continue").Assign(out var hint),
        };
        // Both tails use the same picture; a negative width scale mirrors the right one.
        right.Object.LocalScale = new(-1, 1, 1);
        (rays.Color, glow.Color) = (Colors.PrizeLight.Faded(0.5f), Colors.PrizeLight.Faded(0.7f));
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        parts = new([bars, stars], star, level, ribbon, rewards, way, hint);
        return middle;
    }

    /// <summary>Returns a row with the rewards for reaching a player level.</summary>
    public static SceneObject Rewards(float y, float gap, out LevelUpRewardDisplay[] rewards)
    {
        // The array has the same order as the cards in the row, from left to right. Animate uses
        // this order to let the cards appear one after another.
        rewards =
        [
            Money(Economy.LevelUpRewardType.Coins, Sprites.Coin),
            Money(Economy.LevelUpRewardType.Diamonds, Sprites.Diamond),
            Places(Economy.LevelUpRewardType.ParkingLot, Sprites.MoreSlots),
            Places(Economy.LevelUpRewardType.TrackSlot, Sprites.LongerRoad),
        ];
        var row = new SceneObject("Rewards", Rect.FromTopLeft(0, y, 720, 188)) { Ui.CentredRow(gap) };
        foreach (var reward in rewards) row.Add(reward);
        return row;
    }

    /// <summary>
    /// An amount of currency is written by a CurrencyDisplay, which gets the card's label and icon.
    /// The reward display refers to it instead of to the label.
    /// </summary>
    static LevelUpRewardDisplay Money(Economy.LevelUpRewardType type, Sprite icon)
    {
        var card = Card(icon, out var image, out var amount);
        var display = card.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = image, Prefix = "+", ShortFrom = 1000 });
        return card.Add(new LevelUpRewardDisplay { Type = type, Display = display });
    }

    /// <summary>
    /// Places are a plain number without a currency, so the reward display gets the label itself
    /// and the icon is left as created.
    /// </summary>
    static LevelUpRewardDisplay Places(Economy.LevelUpRewardType type, Sprite icon) =>
        Card(icon, out _, out var amount).Add(new LevelUpRewardDisplay { Type = type, Amount = amount });

    /// <summary>
    /// The minimum size gives the row the card's measurements, as its own rectangle is left at
    /// default. With four cards and a gap of 4, the row takes 4 × 156 + 3 × 4 = 636 of the 720
    /// units.
    /// </summary>
    static SceneObject Card(Sprite icon, out Image image, out Label amount) => new("Reward", default)
    {
        new LayoutElement { MinSize = new(156, 188) },
        Ui.Decoration("Shadow", Rect.Fill(-5, -1, -5, -11), Sprites.ButtonShadow),
        Ui.Decoration("Card", Rect.Fill(), Sprites.RewardCard),
        Ui.Decoration("Icon", Rect.FromTopLeft(34, 22, 88, 88), icon).Assign(out image),
        Ui.Text("Amount", Ui.OnBaseline(TextStyles.Reward, 78, 158, width: 124), TextStyles.Reward).Assign(out amount),
    };

    /// <summary>Returns a bar that shows the player's progress towards player levels that bring diamonds.</summary>
    /// <param name="reached">The text colour of level numbers that the player has reached.</param>
    /// <param name="size">The scale of the marks on the bar. Each mark stands for a player level.</param>
    public static LevelUpProgressBar Way(Rect rect, TextStyle numbers, Color reached, float size = 1)
    {
        // The four marks are created at the same place, the centre of the bar's inside, and handed
        // to the bar component in BarDisplays.
        LevelUpProgressBarItem[] stations = [Station(), Station(), Station(), Station()];
        var inside = new SceneObject("Inside", Rect.Fill(8.9f, 8.1f, 8.9f, 8))
        {
            Ui.Decoration("Fill", Rect.Fill(), Sprites.DiamondsFill).Assign(out var fill),
        };
        foreach (var station in stations) inside.Add(station);
        return new SceneObject("WayToDiamonds", rect)
        {
            Ui.Decoration("Track", Rect.Fill(), Sprites.BarTrack),
            inside,
        }.Add(new LevelUpProgressBar { LevelFill = fill.Object.Add(new AnchoredProgressBarFill()), BarDisplays = stations });

        LevelUpProgressBarItem Station()
        {
            // "Done" comes after the first two pictures and has their full size, so it covers them
            // when it is shown. The number's baseline is at 99, 31 units below the mark's lower
            // edge at 68.
            var station = new SceneObject("Station", Rect.Centre(68, 68))
            {
                Ui.Decoration("Ahead", Rect.Fill(), Sprites.Station),
                Ui.Decoration("Diamonds", Rect.Fill(13), Sprites.Diamond),
                new SceneObject("Done", Rect.Fill())
                {
                    Ui.Decoration("Ground", Rect.Fill(), Sprites.StationDone),
                    Ui.Decoration("Check", Rect.Fill(13), Sprites.Check),
                }.Assign(out var done),
                Ui.Text("Level", Ui.OnBaseline(numbers, 34, 99), numbers).Assign(out var level),
            };
            // Scales the whole mark, including the number and its distance from the picture.
            station.SetScale(size);
            return station.Add(new LevelUpProgressBarItem
            {
                Level = level,
                LevelColor = numbers.Color,
                ReachedLevelColor = reached,
                DiamondChecked = done,
            });
        }
    }

    /// <summary>
    /// Defines the cycle Idle, Opening, Waiting, Closing and back to Idle, so the same pop-up can
    /// be played again for the next level.
    /// </summary>
    static void Animate(Animator animator, LevelUpPopUp popUp, CanvasGroup group, Button tap, Parts parts)
    {
        // Times in seconds from the start of a clip. The opening lasts until "ready"; "leave" is
        // the length of the closing clip.
        const float fade = 0.2f, rewards = 0.4f, ready = 0.8f, leave = 0.25f;
        Action<float> alpha = value => group.Alpha = value;
        // The group fades in first, the star pops up, and the ribbon unfolds sideways from width
        // 0. The hint stays invisible until the next state, because a tap has no effect before
        // then.
        var play = new Clip(ready)
            .At(0, popUp.OnAnimationStarted).At(0.05f, popUp.PlaySound)
            .Move(alpha, 0, 1, 0, fade)
            .Pop(parts.Star, 1.12f, 0.05f, 0.45f)
            .Move(width => parts.Ribbon.LocalScale = new(width, 1, 1), 0, 1, fade, 0.45f, Eases.OutBack)
            .Pop(parts.Way.Object, 1.05f, rewards, ready)
            .Hold(parts.Hint.SetAlpha, 0);
        foreach (var confetti in parts.Confetti) play.At(rewards, () => confetti.Emit(20)).At(rewards, confetti.Play);
        for (int i = 0; i < parts.Rewards.Length; i++)
        {
            // Each card starts 0.07 after the previous one. The fourth starts at 0.4 + 3 × 0.07 =
            // 0.61 and ends at 0.8, exactly when the clip does. With another card or a longer
            // delay, "ready" must grow too.
            float start = rewards + i * 0.07f;
            play.Pop(parts.Rewards[i].Object, 1.12f, start, start + 0.19f);
        }
        // Loops until the tap. The swing is added to 1, so the hint's scale varies around its
        // normal size.
        var wait = new Clip(1.6f, loop: true).Swing(breath => parts.Hint.Object.SetScale(1 + breath), 0.04f).Hold(parts.Hint.SetAlpha, 1);
        // The callback comes at the very end, when the group has reached alpha 0, so that the
        // component is not told earlier that the pop-up is gone.
        var end = new Clip(leave).Move(alpha, 1, 0, ease: Eases.InCubic).At(leave, popUp.OnAnimationFinished);
        // "Opening" and "Closing" move on by themselves when their clips end; "Idle" and "Waiting"
        // need a trigger. Enabling the button on entry and disabling it on leaving keeps it usable
        // in "Waiting" only.
        animator.With(
            new State(LevelUpPopUp.Idle, new Clip(0)).On(LevelUpPopUp.Play, "Opening"),
            new State("Opening", play).After("Waiting"),
            new State("Waiting", wait)
                .OnEnter(() => tap.Interactable = true).OnLeave(() => tap.Interactable = false).On(LevelUpPopUp.Continue, "Closing"),
            new State("Closing", end).After(LevelUpPopUp.Idle));
    }
}
