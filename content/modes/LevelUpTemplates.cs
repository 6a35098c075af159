namespace Content;

/// <summary>Experience on its way, and the celebration that it leads to.</summary>
public static class LevelUpTemplates
{
    /// <summary>Above the whole screen, its hand and its flying stars, but below the windows.</summary>
    const int AboveTheGame = 10;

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
            }).Named(out var trail),
            Ui.Still("Star", Rect.Fill(), Sprites.XpParticle).Named(out var star),
        }.Add(new XPChunkController { ChunkImage = star, ParticleEmitter = trail });
    });

    public static LevelUpPopUp Celebration()
    {
        var tap = new SceneObject("Tap", Rect.Fill()) { new PointerArea(), new GoOnButton() }.Add(new Button { Interactable = false });
        var group = new CanvasGroup();
        var content = new SceneObject("Content", Rect.Fill(), active: false)
        {
            group,
            SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }).Named(out var backdrop),
            Middle(out var parts),
            tap,
        };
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
        return new SceneObject("LevelUp", Rect.Fill()) { new Canvas { SortingOrder = AboveTheGame }, animator, content }.Add(popUp);
    }

    /// <summary>What the clips move and the pop-up fills.</summary>
    sealed record Parts(
        Particles[] Confetti, SceneObject Star, Label Level, SceneObject Ribbon, LevelUpRewardDisplay[] Rewards, LevelUpProgressBar Way,
        Label Hint);

    static SceneObject Middle(out Parts parts)
    {
        var middle = new SceneObject("Middle", Ui.DrawnScreen(Corner.Centre))
        {
            Ui.Rays(Rect.Drawn(-260, -200, 1240, 1240)).Named(out var rays),
            Ui.Still("Glow", Rect.Drawn(30, 120, 660, 600), Sprites.Glow).Named(out var glow),
            Ui.Confetti(Rect.Drawn(20, 120, 680, 460), Sprites.BarParticle).Named(out var bars),
            Ui.Confetti(Rect.Drawn(20, 120, 680, 460), Sprites.StarParticle).Named(out var stars),
            new SceneObject("Star", Rect.Drawn(180, 230, 360, 360))
            {
                Ui.Still("Picture", Rect.Fill(), Sprites.LevelUpStar),
                Ui.Text("Number", Ui.OnFoot(Texts.LevelNumber, 180, 233), Texts.LevelNumber).Named(out var level),
            }.Named(out var star),
            new SceneObject("Ribbon", Rect.Drawn(88, 542, 544, 120))
            {
                Ui.Still("Left", Rect.Drawn(0, 18, 93, 102), Sprites.RibbonTail),
                Ui.Still("Right", Rect.Drawn(451, 18, 93, 102), Sprites.RibbonTail).Named(out var right),
                Ui.Still("Band", Rect.Drawn(51, 0, 442, 102), Sprites.Ribbon),
                Ui.Text("Title", Ui.OnFoot(Texts.Title, 272, 71.3f), Texts.Title, "level_up.title"),
            }.Named(out var ribbon),
            Rewards(706, gap: 4, out var rewards),
            Way(Rect.Drawn(105.1f, 963.1f, 509.8f, 39.8f), Texts.Row, Colors.Reached).Named(out var way),
            Ui.Text("Continue", Ui.OnFoot(Texts.TapHint, 360, 1164), Texts.TapHint, "level_up.continue").Named(out var hint),
        };
        right.Object.LocalScale = new(-1, 1, 1);
        (rays.Color, glow.Color) = (Colors.PrizeLight.Faded(0.5f), Colors.PrizeLight.Faded(0.7f));
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        parts = new([bars, stars], star, level, ribbon, rewards, way, hint);
        return middle;
    }

    /// <summary>What a level brings, side by side.</summary>
    public static SceneObject Rewards(float y, float gap, out LevelUpRewardDisplay[] rewards)
    {
        rewards =
        [
            Money(Economy.LevelUpRewardType.Coins, Sprites.Coin),
            Money(Economy.LevelUpRewardType.Diamonds, Sprites.Diamond),
            Places(Economy.LevelUpRewardType.ParkingLot, Sprites.MorePlaces),
            Places(Economy.LevelUpRewardType.TrackSlot, Sprites.LongerRoad),
        ];
        var row = new SceneObject("Rewards", Rect.Drawn(0, y, 720, 188)) { Ui.Centred(gap) };
        foreach (var reward in rewards) row.Add(reward);
        return row;
    }

    static LevelUpRewardDisplay Money(Economy.LevelUpRewardType type, Sprite icon)
    {
        var card = Card(icon, out var picture, out var amount);
        var display = card.Add(new CurrencyDisplay { TextField = amount, CurrencyImage = picture, Prefix = "+", ShortFrom = 1000 });
        return card.Add(new LevelUpRewardDisplay { Type = type, Display = display });
    }

    static LevelUpRewardDisplay Places(Economy.LevelUpRewardType type, Sprite icon) =>
        Card(icon, out _, out var amount).Add(new LevelUpRewardDisplay { Type = type, Amount = amount });

    static SceneObject Card(Sprite icon, out Image picture, out Label amount) => new("Reward", default)
    {
        new LayoutElement { MinSize = new(156, 188) },
        Ui.Still("Shadow", Rect.Fill(-5, -1, -5, -11), Sprites.ButtonShadow),
        Ui.Still("Card", Rect.Fill(), Sprites.RewardCard),
        Ui.Still("Icon", Rect.Drawn(34, 22, 88, 88), icon).Named(out picture),
        Ui.Text("Amount", Ui.OnFoot(Texts.Reward, 78, 158, width: 124), Texts.Reward).Named(out amount),
    };

    /// <summary>The way to the next diamonds.</summary>
    /// <param name="reached">The number of a level that the player has.</param>
    /// <param name="size">Of the stations.</param>
    public static LevelUpProgressBar Way(Rect rect, TextStyle numbers, Color reached, float size = 1)
    {
        LevelUpProgressBarItem[] stations = [Station(), Station(), Station(), Station()];
        var inside = new SceneObject("Inside", Rect.Fill(8.9f, 8.1f, 8.9f, 8))
        {
            Ui.Still("Fill", Rect.Fill(), Sprites.DiamondsFill).Named(out var fill),
        };
        foreach (var station in stations) inside.Add(station);
        return new SceneObject("WayToDiamonds", rect)
        {
            Ui.Still("Track", Rect.Fill(), Sprites.BarTrack),
            inside,
        }.Add(new LevelUpProgressBar { LevelFill = fill.Object.Add(new AnchoredProgressBarFill()), BarDisplays = stations });

        LevelUpProgressBarItem Station()
        {
            var station = new SceneObject("Station", Rect.Centre(68, 68))
            {
                Ui.Still("Ahead", Rect.Fill(), Sprites.Station),
                Ui.Still("Diamonds", Rect.Fill(13), Sprites.Diamond),
                new SceneObject("Done", Rect.Fill())
                {
                    Ui.Still("Ground", Rect.Fill(), Sprites.StationDone),
                    Ui.Still("Check", Rect.Fill(13), Sprites.Check),
                }.Named(out var done),
                Ui.Text("Level", Ui.OnFoot(numbers, 34, 99), numbers).Named(out var level),
            };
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

    static void Animate(Animator animator, LevelUpPopUp popUp, CanvasGroup group, Button tap, Parts parts)
    {
        const float fade = 0.2f, rewards = 0.4f, ready = 0.8f, leave = 0.25f;
        Action<float> alpha = value => group.Alpha = value;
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
            float start = rewards + i * 0.07f;
            play.Pop(parts.Rewards[i].Object, 1.12f, start, start + 0.19f);
        }
        var wait = new Clip(1.6f, loop: true).Swing(breath => parts.Hint.Object.SetScale(1 + breath), 0.04f).Hold(parts.Hint.SetAlpha, 1);
        var end = new Clip(leave).Move(alpha, 1, 0, ease: Eases.InCubic).At(leave, popUp.OnAnimationFinished);
        animator.With(
            new State(LevelUpPopUp.Idle, new Clip(0)).On(LevelUpPopUp.Play, "Opening"),
            new State("Opening", play).After("Waiting"),
            new State("Waiting", wait)
                .OnEnter(() => tap.Interactable = true).OnLeave(() => tap.Interactable = false).On(LevelUpPopUp.Continue, "Closing"),
            new State("Closing", end).After(LevelUpPopUp.Idle));
    }
}
