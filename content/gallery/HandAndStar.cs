/*
 * Gathers small interactive pieces, most of which work on their own, around one longer flow. A
 * click on "Next level" shows the star and starts its animation, whose end reports to the
 * indicator. The callback given to the indicator hides the star and sends LevelAnnounced.
 * LightsInTurn, which has been waiting for that event since the click, then darkens its row of
 * stars and lights them again. The same lights can also be started by their own button, so its
 * Interactable state keeps the two ways from overlapping.
 */
using System.Collections;

namespace Content;

public static class HandAndStar
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 12,
        Title = "A hand that taps, a star that announces",
        Template = new(Build),
        Moves = true,
    });

    /// <summary>
    /// Four buttons of this width stand in the bottom row, 152 apart. The gaps are thus 8, and the
    /// last button ends at 456 + 144 = 600.
    /// </summary>
    const float ButtonsY = 720, ButtonWidth = 144;

    static readonly TextStyle Small = new(28);

    static SceneObject Build()
    {
        // The star starts inactive, so it is not seen before the first announcement.
        var star = new SceneObject("Star", Rect.FromTopLeft(150, 130, 300, 300), active: false)
        {
            Ui.Decoration("Picture", Rect.Fill(), Sprites.LevelUpStar),
            Ui.Text("Number", Ui.OnBaseline(TextStyles.LevelNumber, 150, 192), TextStyles.LevelNumber).Assign(out var level),
        };
        var indicator = star.Add(new IncomingLevelUpIndicator { LevelText = level });
        // The star grows until 0.4 seconds, stands until 1.2 and shrinks until 1.4. The report to
        // the indicator comes at the very end, so change its time together with the length of the
        // clip.
        star.Add(new Animator().With(new State("Announce", new Clip(1.4f)
            .Move(star.SetScale, 0, 1, end: 0.4f, ease: Eases.OutBack)
            .Move(star.SetScale, 1, 0, start: 1.2f, ease: Eases.InBack)
            .At(1.4f, indicator.OnAnimationFinished))));
        var row = InTurn(out var lights);
        var button = Ui.Button("Announce", Rect.FromTopLeft(150, 560, 300, 100), Buttons.Yes, TextStyles.Button, out var caption);
        caption.Text = "Next level";
        button.Clicked += () =>
        {
            // The star must be active before the announcement starts, because the indicator and
            // the animator sit on it.
            star.Active = true;
            var mode = GameMode.Current!;
            // Only the display looks ahead: a player at level 4 sees 5, and the economy is left as
            // it is.
            indicator.ShowNewLevel(new(mode.Economy.GetPlayerLevel() + 1, mode), () =>
            {
                star.Active = false;
                UnitorGame.EventAggregator?.Trigger(new LevelAnnounced());
            });
            // The lights begin to wait right after the click, while the star still needs 1.4
            // seconds. They are therefore listening by the time the event is sent.
            lights.PlayAfterAnnouncement();
        };
        var hand = HandTemplates.Helper();
        return new("Exhibit", Rect.Fill())
        {
            row, Rays(), Comet(), Tap(), Advice(), star, button, Holding(), Banner(), Hint(), Video(),
            hand, new HelpHandPlayTapAnim { HandController = hand, TapTarget = button.Object },
        };
    }

    static SceneObject InTurn(out LightsInTurn lights)
    {
        // The five stars are 70 apart and end at 20 + 4 * 70 + 64 = 364, which leaves room for the
        // button at 400.
        Image[] stars = [.. Enumerable.Range(0, 5).Select(static i => Ui.Decoration("Star", Rect.FromTopLeft(20 + i * 70, 20, 64, 64), Sprites.RatingStar))];
        var button = Button("In turn", 400, 10, 190);
        var sceneObject = new SceneObject("InTurn", Rect.FromTopLeft(0, 0, 600, 110))
        {
            button, new LightsInTurn { Button = button, Stars = stars }.Assign(out lights),
        };
        foreach (var star in stars) sceneObject.Add(star);
        return sceneObject;
    }

    /// <summary>Creates light rays in the colour that the current game mode uses for the glow behind new units.</summary>
    static Image Rays()
    {
        var rays = Ui.Rays(Rect.FromTopLeft(140, 120, 320, 320));
        // The switcher added next is given no target, so the material whose colour it changes has
        // to be on the same object.
        rays.Object.Add(new DynamicMaterial());
        rays.Object.Add(new GameModeDynamicMaterialColorSwitcher { ColorID = ElementIds.NewUnitGlow });
        return rays;
    }

    /// <summary>
    /// Creates a glossy star that moves along an ellipse and leaves a trail. Both have the colour that the current game mode uses for the
    /// sparks around new units.
    /// </summary>
    static SceneObject Comet()
    {
        var head = Ui.Decoration("Head", Rect.Centre(60, 60), Sprites.RatingStarOff);
        head.Object.Add(new UnitMaterialComponent { TargetImages = [head], UnitMaterial = new(Color.White, Shininess: 0.6f, Glossiness: 0.4f) });
        head.Object.Add(new GameModeUnitMaterialColorSwitcher { ColorID = ElementIds.NewUnitSparks });
        // The orbit has no size and only marks the centre. The trail sits on the moving Comet
        // object and not on the orbit, or it would have no movement to follow. Its own colour is
        // white and fades from 0.8 to 0, so that the switcher decides the hue.
        return new("Orbit", Rect.FromTopLeft(300, 280, 0, 0))
        {
            new SceneObject("Comet")
            {
                new Trail { Width = 34, Seconds = 0.7f, Colors = new([(0, Color.White)], [(0, 0.8f), (1, 0)]) },
                new GameModeParticleTrailColorSwitcher { ColorID = ElementIds.NewUnitSparks },
                new TransformAnimatorUltimate
                {
                    GlobalTimeSettings = new() { Duration = 5, EaseFunction = EaseFunctions.Linear },
                    Position = new() { Shape = Shape.Circle(default, new(350, 260)) },
                },
                head,
            },
        };
    }

    /// <summary>
    /// Creates a button that looks like a hand. Each click changes the sprite of the hand, and switches a portrait between a man and a
    /// woman.
    /// </summary>
    static SceneObject Tap()
    {
        // Both switchers start with the sprites of the off state, the hand and the man, so the
        // pictures are right before the first click.
        GameModeSpriteSwitcher hand = new() { SpriteID = ElementIds.Hand }, player = new() { SpriteID = ElementIds.Man };
        var button = new Button();
        var toggle = new ToggleGameModeSpriteIDButton { OnSprite = ElementIds.HandPress, OffSprite = ElementIds.Hand, Button = button, Target = hand };
        var look = new ToggleState
        {
            OnStateValuePresets = [new GameModeSpriteSwitcherSpriteIDPreset(player, ElementIds.Woman)],
            OffStateValuePresets = [new GameModeSpriteSwitcherSpriteIDPreset(player, ElementIds.Man)],
        };
        // The toggle changes only the hand by itself. This listener passes its state on to the
        // portrait, so the first click shows the pressed hand and the woman, and the second brings
        // back the hand and the man.
        toggle.OnStatusChanged.AddListener(pressed => look.State = pressed);
        return new("Tap", Rect.FromTopLeft(0, 440, 600, 100))
        {
            new SceneObject("Hand", Rect.FromTopLeft(20, 0, 100, 100)) { new Image(), hand, button, toggle },
            new SceneObject("Player", Rect.FromTopLeft(480, 0, 100, 100)) { new Image(), player, look },
        };
    }

    /// <summary>Creates a text of two sentences in the language that the player has chosen.</summary>
    static Label Advice()
    {
        var text = Ui.Text("Advice", Rect.FromTopLeft(130, 440, 340, 100), new TextStyle(22) { Wraps = true }.OnCream);
        // The two terms fill the numbered places of the format in order, so a third sentence needs
        // both a place and a term.
        text.Object.Add(new FormatTranslations { Text = text, Format = "{[1]} {[2]}" }).SetTranslations("hint.merge", "hint.level");
        return text;
    }

    static SceneObject Holding()
    {
        var button = new HoldableButton();
        var appearance = Buttons.Neutral.Appearance;
        var text = Ui.Text("Seconds", Rect.Centre(0, 0, 0, 4), Small);
        text.Text = "Hold";
        // The invariant format keeps the decimal point whatever the language of the device, as in
        // "2.0 s".
        button.OnHoldDown.AddListener(seconds => text.Text = FormattableString.Invariant($"{seconds:0.0} s"));
        // Shadow and face get their variables while the list is being filled, so ButtonFace, which
        // needs both, has to come after them. The text follows the face so that it is drawn over
        // it.
        return new("Hold", Rect.FromTopLeft(0, ButtonsY, ButtonWidth, 84))
        {
            button,
            Ui.Decoration("Shadow", Buttons.Neutral.ShadowRect, Buttons.Neutral.Shadow).Assign(out var shadow),
            Ui.Picture("Face", Rect.Fill(), appearance.Normal).Assign(out var face),
            text,
            new ButtonFace { Button = button, Appearance = appearance, Face = face, Shadow = shadow, Label = text },
        };
    }

    static Button Banner()
    {
        var button = Button("Banner", 152, ButtonsY, ButtonWidth);
        // The click does nothing while there is no window manager or no queue for notifications.
        button.Clicked += static () =>
            UnitorGame.WindowExt?.PopUpNotifications?.EnqueueNotification(new LocalizedPopUpNotification("hint.merge"));
        return button;
    }

    static Button Hint()
    {
        var button = Button("Hint", 304, ButtonsY, ButtonWidth);
        // No click handler is attached here. The component reacts to the button on whose object it
        // sits.
        button.Object.Add(new ShowHintMessageOnClick { TermToShow = "hint.box" });
        return button;
    }

    /// <summary>Creates a button that plays a video. It is pale while no video is available.</summary>
    static Button Video()
    {
        var button = Button("Video", 456, ButtonsY, ButtonWidth);
        // The component takes over the button, including its paleness: SetGraphicAlpha selects
        // that way of showing that no video is available.
        button.Object.Add(new AutoVideoButton
        {
            Button = button,
            LocationID = "gallery",
            WhenRewardedVideoAvailabilityChanged = ActionOnRewardedVideoAvailabilityChanged.SetGraphicAlpha,
        });
        return button;
    }

    /// <summary>
    /// The name serves as both the object's name and the caption, so renaming a button also changes
    /// what the player reads.
    /// </summary>
    static Button Button(string name, float x, float y, float width)
    {
        var button = Ui.Button(name, Rect.FromTopLeft(x, y, width, 84), Buttons.Neutral, Small, out var caption);
        caption.Text = name;
        return button;
    }

    /// <summary>
    /// The event carries no data; its type alone tells the waiting routine that the star is gone.
    /// </summary>
    sealed record LevelAnnounced : IEvent;

    /// <summary>
    /// After a click on a button or the announcement of a new level, darkens a row of stars and lights them again one by one. The button is
    /// disabled until all stars are lit.
    /// </summary>
    sealed class LightsInTurn : Component
    {
        /// <summary>
        /// Appending, waiting and killing all use this name, so they concern the same sequence and
        /// leave other tracks alone.
        /// </summary>
        const string Track = "Gallery";

        public required Button Button { get; init; }
        public required IReadOnlyList<Image> Stars { get; init; }

        protected override void OnStarted() => Button.Clicked += () => StartRoutine(Play());

        /// <summary>
        /// Ends a running sequence together with the component, so that it does not go on colouring
        /// stars of a closed exhibit. A missing sequencer or sequence is accepted.
        /// </summary>
        protected override void OnDestroyed() => AGame.Service<ISequencer>()?.GetTrackSequence(Track)?.Kill();

        public void PlayAfterAnnouncement() => StartRoutine(Wait());

        IEnumerator Wait()
        {
            yield return new WaitForEvent<LevelAnnounced>();
            // A disabled button means that the lights are already running. The announcement then
            // starts nothing, so two runs never mix on the track.
            if (Button.Interactable) StartRoutine(Play());
        }

        IEnumerator Play()
        {
            // Disabling the button comes before anything is queued, because this state is also the
            // mark that Wait checks.
            Button.Interactable = false;
            var sequencer = AGame.Service<ISequencer>()!;
            // Darkening is queued on the same track as the colour steps instead of being called
            // directly, so it takes its turn before the first star lights up.
            sequencer.Append(Darken, track: Track);
            sequencer.Append(Stars.Select(star => new GraphicColorSequenceAction(star, Color.White, 0.4f)), Track);
            // Appending only queues the steps. Without this wait, the button would be enabled
            // again before the stars are lit.
            yield return new WaitForSequenceEnd(Track);
            Button.Interactable = true;
        }

        void Darken()
        {
            foreach (var star in Stars) star.Color = Colors.Ink;
        }
    }
}
