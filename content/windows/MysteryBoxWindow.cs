/*
 * Builds the mystery box window: a big animated box with puzzle pieces for the collected keys,
 * above a row of small boxes. The factory creates one Animator with the parameters named by the
 * controller, and gives it both to the controller and to BigBox. BigBox adds two sets of states to
 * it, one from MoveBox for the box and one from LightPieces for the puzzle. The controller drives
 * both through PuzzleCount, Claimable, Open, Reset and SkipAnimation. The row and the "Ready"
 * overlay occupy the same place and are passed to the controller as separate objects.
 */
namespace Content;

/// <summary>Shows a row of five small boxes, and the big mystery box that opens after enough completed rows.</summary>
public static class MysteryBoxWindow
{
    /// <summary>
    /// Shared by the claim button, the gift button and the video button of each small box, so the
    /// player finds the button to press in one place.
    /// </summary>
    static readonly Rect OpenButtonRect = Rect.FromTopLeft(194, 984, 332, 106);

    public static readonly Template<MysteryBoxWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(626, 148, 72, 74));
        var claim = GreenButton("Claim");
        var gift = GreenButton("Gift");
        // Starts hidden to match the off state of the ToggleState below, which shows and hides
        // this button.
        gift.Object.Active = false;
        MysteryBoxKeyButtonController[] boxes = [.. Enumerable.Range(0, MysteryBoxManager.BoxesInRow).Select(i => Box(Left(i)))];
        var group = new CanvasGroup();
        // The fade changes the alpha of the CanvasGroup, so the whole row appears as one in a
        // quarter of a second.
        var row = new SceneObject("Row", Rect.Fill()) { group, Motion.Play(new Clip(0.25f).Move(alpha => group.Alpha = alpha, 0, 1)) };
        foreach (var box in boxes) row.Add(box);
        row.Add(gift);
        row.Add(new ToggleState
        {
            OnStateValuePresets = [new SceneObjectActivePreset(gift.Object, true)],
            OffStateValuePresets = [new SceneObjectActivePreset(gift.Object, false)],
        });
        // Comes after the boxes and the gift button have been added, so the trigger receives a
        // finished row.
        row.Add(BoxesTutorial.Trigger(row, gift.Object));
        // A second row of opened boxes at the same positions as the real ones, together with the
        // claim button. It starts inactive and goes to the controller as its ClaimOverlay.
        var ready = new SceneObject("Ready", Rect.Fill(), active: false) { claim };
        for (int i = 0; i < boxes.Length; i++) ready.Add(OpenedBox(Left(i)));
        // Each parameter that the states below react to must be listed here. The states themselves
        // are added later, when BigBox runs.
        var animator = new Animator(
            MysteryBoxWindowController.PuzzleCount, MysteryBoxWindowController.Claimable, MysteryBoxWindowController.Open,
            MysteryBoxWindowController.Reset, MysteryBoxWindowController.SkipAnimation);
        return SharedWindow.Build(
            new MysteryBoxWindowController
            {
                FeatureID = FeatureIDs.MysteryBox,
                CloseButton = close,
                ClaimOverlay = ready,
                IntermediateBoxesParent = row,
                ClaimButton = claim,
                FirstTimeButton = gift,
                MysteryBoxAnimator = animator,
                PuzzleCountDisplay = Ui.Text("Keys", Ui.OnBaseline(TextStyles.Tab, 360, 752), TextStyles.Tab.OnCream).Assign(out var keys),
                MysteryBoxKeysButtonsControllers = boxes,
            },
            Rect.FromTopLeft(27, 163, 666, 986),
            BigBox(animator),
            Ui.Sign(Rect.FromTopLeft(164, 112, 392, 104), TextStyles.BigButton, "boxes.title"),
            close.Object,
            keys.Object,
            row,
            ready);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.MysteryBox,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndStore,
    });

    static Button GreenButton(string name) => Ui.Button(name, OpenButtonRect, Buttons.Yes, TextStyles.Sign, "open");

    /// <summary>
    /// The boxes are 112 wide and 118.5 apart, which leaves gaps of 6.5. Index 0 starts at 67 and
    /// index 4 at 541, so five boxes end at 653 and are centred on x = 360.
    /// </summary>
    static float Left(int index) => 67 + 118.5f * index;

    /// <summary>
    /// Creates a small mystery box with a button. All these buttons have the same position, because only one of them is visible at a time.
    /// </summary>
    static MysteryBoxKeyButtonController Box(float left)
    {
        TextStyle style = TextStyles.Rate.OnCream;
        // The parts of all the looks are created at once, and the state presets further down
        // choose between them. The available background is 4 larger on each side, 120 by 186 in
        // place of 112 by 178, which still fits into the gaps between the boxes.
        SceneObject
            collected = Ground(left, Sprites.Row, 0),
            available = Ground(left, Sprites.ReadyRow, 4),
            locked = Ground(left, Sprites.RowLocked, 0),
            used = Picture(left, ElementIds.UsedPrizeBox),
            closed = Picture(left, ElementIds.PrizeBox),
            check = Mark(left, Sprites.Check),
            padlock = Mark(left, Sprites.Lock),
            unknown = Ui.Text("Unknown", Ui.OnBaseline(style, left + 56, 922), style, "boxes.unknown").Object;
        var open = Ui.Button("Open", OpenButtonRect, Buttons.Video, TextStyles.Offer, "open", Sprites.Video, 60);
        var prize = new SceneObject("Prize", Rect.Fill())
        {
            Ui.Decoration("Icon", Rect.FromTopLeft(left + 9, 894, 42, 42), Sprite.Empty).Assign(out var icon),
            Ui.Line("Amount", left + 53, 922, 52, style).Assign(out var amount),
        };
        // Each entry lists the objects that belong to one state. The keys come from the enum's
        // member names, so a renamed member stays in step, but a new member needs an entry of its
        // own. A locked box has the "Unknown" text where the other two have the prize.
        var looks = new MultiStateSceneObjectBehaviour
        {
            StatePresets = new Dictionary<string, IReadOnlyList<SceneObject>>
            {
                [nameof(MysteryBoxButtonState.Locked)] = [locked, closed, padlock, unknown],
                [nameof(MysteryBoxButtonState.Available)] = [available, closed, prize, open.Object],
                [nameof(MysteryBoxButtonState.Collected)] = [collected, used, prize, check],
            },
        };
        // The backgrounds come before the pictures and the pictures before the marks, so that the
        // check and the padlock lie on top. An object missing from this list would not be part of
        // the box, even if a preset names it.
        return new SceneObject("Box", Rect.Fill())
        {
            collected, available, locked, used, closed, check, padlock, unknown, prize, open, looks,
        }.Add(new MysteryBoxKeyButtonController
        {
            CurrencyDisplay = prize.Add(new CurrencyDisplay
            {
                CurrencyImage = icon,
                TextField = amount,
                SpriteSize = SpriteSize.RewardMinor,
                ShortFrom = 1000,
            }),
            VideoButton = open.Object.Add(new VideoButtonWithErrorMessage { Button = open, LocationID = "mysteryBox" }),
            Looks = looks,
        });
    }

    /// <summary>Creates an opened small box without its prize. Such boxes are shown while the big box can be opened.</summary>
    static SceneObject OpenedBox(float left) => new("Opened", Rect.Fill())
    {
        Ground(left, Sprites.Row, 0),
        new SceneObject("Middle", Rect.Fill(0, 30, 0, -30)) { Picture(left, ElementIds.UsedPrizeBox), Mark(left, Sprites.Check) },
    };

    /// <param name="grown">How far the background of a small mystery box extends beyond its usual edges, on each side.</param>
    static SceneObject Ground(float left, Sprite sprite, float grown) =>
        Ui.Decoration("Ground", Rect.FromTopLeft(left - grown, 789 - grown, 112 + 2 * grown, 178 + 2 * grown), sprite).Object;

    /// <summary>
    /// The sprite is left empty because the GameModeSpriteSwitcher on the same object supplies it
    /// from the ID.
    /// </summary>
    static SceneObject Picture(float left, GameModeSpriteID id)
    {
        var box = Ui.Decoration("Picture", Rect.FromTopLeft(left + 10, 798, 92, 92), Sprite.Empty).Object;
        box.Add(new GameModeSpriteSwitcher { SpriteID = id });
        return box;
    }

    static SceneObject Mark(float left, Sprite sprite) => Ui.Decoration("Mark", Rect.FromTopLeft(left + 63, 796, 44, 44), sprite).Object;

    /// <summary>
    /// Creates the parts of the big box and then adds the states that move them. The animator sits
    /// on this object and must be the one the controller holds.
    /// </summary>
    static SceneObject BigBox(Animator animator)
    {
        // The pivot lies at the middle of the box's foot, about 31 units above the lower edge of
        // its 280 high picture. Scaling and turning therefore leave the foot in place on the
        // shadow.
        var foot = new System.Numerics.Vector2(0.5f, 0.11f);
        var sceneObject = new SceneObject("BigBox", Rect.Fill())
        {
            Ui.Rays(Rect.FromTopLeft(70, 170, 580, 580)).Assign(out var rays),
            Ui.Decoration("Glow", Rect.FromTopLeft(140, 250, 440, 420), Sprites.Glow).Assign(out var glow),
            Ui.Decoration("Shadow", Rect.FromTopLeft(243.7f, 583.9f, 232.6f, 38.2f), Sprites.BoxShadow),
            Ui.Decoration("Light", Rect.FromTopLeft(50, 220, 620, 560), Sprites.Glow).Assign(out var light),
            new SceneObject("Sheet", Rect.FromTopLeft(48, 184, 624, 932))
            {
                new ClipArea(),
                Ui.Confetti(Rect.FromTopLeft(22, 46, 580, 340), Sprites.BarParticle).Assign(out var bars),
                Ui.Confetti(Rect.FromTopLeft(22, 46, 580, 340), Sprites.StarParticle).Assign(out var stars),
            },
            new SceneObject("Box", Rect.FromTopLeft(220, 338, 280, 280).WithPivot(foot))
            {
                Ui.Decoration("Base", Rect.Fill(), Sprites.Box("mystery-box-base")),
                Ui.Decoration("Lid", Rect.Fill(), Sprites.Box("mystery-box-lid")).Assign(out var lid),
            }.Assign(out var box),
            animator,
        };
        (rays.Color, glow.Color, light.Color) = (Colors.Coins.Faded(0.5f), Colors.PrizeLight.Faded(0.9f), Color.FromRgb(0xFFF3C0));
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        // Both sets contain a state named "Fits" and their states refer to each other by name, so
        // they are added in separate calls and must not be merged into one array.
        animator.With(MoveBox(box, lid, light, [bars, stars])).With(LightPieces(sceneObject));
        return sceneObject;
    }

    /// <summary>
    /// Returns the states of the box. The normal round is Closed, Ready while the box is claimable,
    /// Opens, Falls and Closed again. If Claimable goes off during Ready, the box returns to
    /// Closed.
    /// </summary>
    static State[] MoveBox(SceneObject box, Image lid, Image light, Particles[] confetti)
    {
        const string closed = "Closed", ready = "Ready", fits = "Fits", falls = "Falls";
        // Ready and Opens use the same large scale, so the box doesn't jump in size when it starts
        // to open. The other two are times in seconds: the end of the shaking and the length of
        // the opening.
        const float large = 1.107f, shakes = 0.4f, opened = 1.2f;
        // Read before any clip runs, because the clips take this as the height at which the box
        // stands.
        float ground = box.AnchoredPosition.Y;
        Action<float> size = box.SetScale, height = box.SetY, turn = angle => box.SetAngle(angle), glow = light.SetAlpha,
            lidX = lid.Object.SetX, lidY = lid.Object.SetY, lidTurn = angle => lid.Object.SetAngle(angle), lidAlpha = lid.SetAlpha;

        // The hop and the tilt to 5 degrees and back end at 0.5 s. The box then stands still until
        // the loop starts again at 1.2 s.
        var hop = Standing(1.2f, large, 1, loop: true).Hop(height, ground, 34, 0, 0.5f)
            .Move(turn, 0, 5, 0, 0.2f, Eases.OutQuad).Move(turn, 5, 0, 0.2f, 0.5f, Eases.InOutQuad);
        // After shaking for 0.4 s the lid flies off: it moves 260 sideways while turning, rises
        // 240 by 0.7 s and sinks back to 120 by 1 s. It fades out from 0.75 s to 1 s, and the
        // light follows from 0.9 s.
        var open = new Clip(opened).Shake(turn, shakes).Hold(height, ground).Hold(size, large)
            .Move(lidX, 0, 260, shakes, 1).Move(lidTurn, 0, -260, shakes, 1)
            .Move(lidY, 0, 240, shakes, 0.7f, Eases.OutQuad).Move(lidY, 240, 120, 0.7f, 1, Eases.InQuad)
            .Move(lidAlpha, 1, 0, 0.75f, 1).Move(glow, 1, 0, 0.9f)
            .At(0, () => Sound.Play(Sounds?.OpenBoxWindup)).At(shakes, () => Sound.Play(Sounds?.OpenBox)).At(shakes, Celebrate);
        // The box starts 420 above the ground and bounces to rest. Standing also puts the lid back
        // and makes it visible again, which undoes the end of the opening.
        var fall = Standing(0.5f, 1, 0).Move(height, ground + 420, ground, ease: Eases.OutBounce).At(0.2f, () => Sound.Play(Sounds?.BoxArrival));
        // Opens has no After, so the opened box keeps its last pose until Reset or SkipAnimation.
        // Fits has an empty clip and only picks the next state: Ready if the box is claimable,
        // otherwise Closed.
        return
        [
            Skips(new State(closed, Standing(0, 1, 0))).While(MysteryBoxWindowController.Claimable, ready),
            Skips(new State(ready, hop)).On(MysteryBoxWindowController.Open, "Opens").Unless(MysteryBoxWindowController.Claimable, closed)
                .OnEnter(() => Rain(true)).OnLeave(() => Rain(false)),
            Skips(new State("Opens", open)).On(MysteryBoxWindowController.Reset, falls),
            Skips(new State(falls, fall)).After(closed),
            new State(fits, new Clip(0)).While(MysteryBoxWindowController.Claimable, ready).After(closed),
        ];

        // Sets every property that the clips of the box change. A state built on it therefore
        // shows the right pose whichever state came before, and a property newly animated
        // elsewhere should be held here too.
        Clip Standing(float seconds, float scale, float lit, bool loop = false) => new Clip(seconds, loop)
            .Hold(height, ground).Hold(size, scale).Hold(turn, 0).Hold(glow, lit).Hold(lidX, 0).Hold(lidY, 0).Hold(lidTurn, 0).Hold(lidAlpha, 1);

        // Starts or stops the steady confetti. Ready calls it on entering and on leaving, so the
        // rain ends however that state is left.
        void Rain(bool falls)
        {
            foreach (var piece in confetti)
                if (falls) piece.Play();
                else piece.Stop();
        }

        // A single burst of 25 pieces from each of the two kinds, 50 in all, at the moment the lid
        // comes off.
        void Celebrate()
        {
            foreach (var piece in confetti) piece.Emit(25);
        }

        // Gives a state the way out to Fits. Fits itself is not wrapped, since it is the target.
        static State Skips(State state) => state.On(MysteryBoxWindowController.SkipAnimation, fits);
    }

    static SoundModel? Sounds => GameMode.Current?.GameModeSkin.SoundModel;

    /// <summary>Creates a row of puzzle pieces, and the animation states that show one piece for each collected key.</summary>
    static State[] LightPieces(SceneObject sceneObject)
    {
        const string fits = "Fits";
        const int most = MysteryBoxSystemRewardsObject.MaxKeys;
        var pieces = new SceneObject[most];
        // The hole and its piece share one rectangle. The piece is added second, so it covers the
        // hole when its scale is 1 and leaves it open at 0. The places are 86 apart and 78 wide.
        for (int i = 0; i < most; i++)
        {
            var hole = Rect.FromTopLeft(236 + 86 * i, 640, 78, 78);
            sceneObject.Add(Ui.Decoration("Hole", hole, Sprites.PuzzleHole));
            sceneObject.Add(pieces[i] = Ui.Decoration("Piece", hole, Sprites.PuzzlePiece).Object);
        }
        List<State> states = [];
        // One resting state for each count, from no pieces up to and including all of them.
        for (int lit = 0; lit <= most; lit++)
        {
            var rest = new State(Lit(lit), Pieces(lit, 0)).On(MysteryBoxWindowController.SkipAnimation, fits);
            // Added keys appear one at a time, while a lower count is shown at once. With 1 lit
            // and a new count of 3, the path is "2 comes", "2 lit", "3 comes", "3 lit". From 2 lit
            // to a count of 0 it goes straight to "0 lit".
            for (int keys = 0; keys <= most; keys++)
                if (keys != lit) rest.When(MysteryBoxWindowController.PuzzleCount, keys, keys > lit ? Comes(lit + 1) : Lit(keys));
            states.Add(rest);
        }
        for (int last = 1; last <= most; last++)
        {
            // Earlier pieces stay at full size while the new one pops. For last = 2, the piece at
            // index 0 is held at 1 and the piece at index 1 grows. The state then leads to its
            // resting state, where the key count is compared again.
            var pop = Pieces(last - 1, 0.3f).Pop(pieces[last - 1], 1.3f, 0, 0.3f).At(0, () => Sound.Play(Sounds?.NewSlotArrivalAnim));
            states.Add(new State(Comes(last), pop).After(Lit(last)));
        }
        var fit = new State(fits, new Clip(0));
        // Covers each count including the current one, so a skipped animation lands directly on
        // the right resting state without any pops.
        for (int keys = 0; keys <= most; keys++) fit.When(MysteryBoxWindowController.PuzzleCount, keys, Lit(keys));
        return [.. states, fit];

        // States find each other by these names, so both the definitions and the transitions must
        // take them from these two functions.
        static string Lit(int count) => $"{count} lit";
        static string Comes(int count) => $"{count} comes";

        // Holds the scale of all the pieces, not only the lit ones, so the picture doesn't depend
        // on the state before. Pieces(2, 0) sets the first two to 1 and the rest to 0.
        Clip Pieces(int lit, float seconds)
        {
            var clip = new Clip(seconds);
            for (int i = 0; i < most; i++) clip.Hold(pieces[i].SetScale, i < lit ? 1 : 0);
            return clip;
        }
    }
}
