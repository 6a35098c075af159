/*
 * Builds the full-screen window around the presentation of a new unit: the ground, a gradient,
 * turning rays, sparks, a title and the close button. The unit's own scene is not built here;
 * Stage holds only a TemplateSwitcher, which goes to the controller. The template makes the
 * objects first, then adds the components that follow the game mode, and finally hands the
 * references to NewUnitDiscoveredWindowController. Opening and Closing fade the content as a
 * whole.
 */
namespace Content;

/// <summary>Covers the whole screen while a new unit is presented and put together.</summary>
public static class NewUnitWindow
{
    static readonly Asset<TweenWindowAnimationPreset> Opening = new(() => Fade(0, 1, 0.2f)), Closing = new(() => Fade(1, 0, 0.16f));

    public static readonly Template<NewUnitDiscoveredWindowController> Window = new(() =>
    {
        var close = Ui.Button("Close", Rect.FromTopLeft(208, 1078, 304, 116), Buttons.Yes, TextStyles.BigButton, "new_unit.close");
        close.Object.Add(new CloseWindowButton());
        var hand = HandTemplates.Helper();
        var sparks = new Particles
        {
            Sprite = Sprites.DotParticle,
            Size = (6, 12),
            Speed = (10, 30),
            Direction = (60, 120),
            Gravity = -6,
            Life = (3, 5),
            Rate = 3,
        };
        // The fades animate a CanvasGroup, so it has to stay on the object that
        // WindowAnimationPresetsController gets as Content. Without it, they would have nothing to
        // act on.
        var content = new SceneObject("Content", Rect.Fill())
        {
            new CanvasGroup(),
            Ui.Picture("Ground", Rect.Fill(), Sprites.Showroom).Assign(out var ground),
            new SceneObject("Gradient", Rect.Fill()).Add(new SmoothGradient
            {
                CatchesPointer = false,
                TopLeftColor = Colors.White.Faded(0),
                TopRightColor = Colors.White.Faded(0),
                BottomLeftColor = Colors.White,
                BottomRightColor = Colors.White,
            }).Assign(out var gradient),
            new SceneObject("Light", Ui.ReferenceScreen(Anchor.Centre))
            {
                Ui.Rays(Rect.FromTopLeft(-400, -110, 1520, 1520)).Assign(out var rays),
                Ui.Decoration("Glow", Rect.FromTopLeft(-20, 320, 760, 660), Sprites.Glow).Assign(out var glow),
                new SceneObject("Sparks", Rect.FromTopLeft(110, 440, 500, 420))
                {
                    sparks, new GameModeParticleColorSwitcher { ColorID = ElementIds.NewUnitSparks },
                },
            },
            new SceneObject("Upper", Ui.ReferenceScreen(Anchor.Top))
            {
                Ui.Sign(Rect.FromTopLeft(144, 58, 432, 121.5f), TextStyles.Title, out var title, ModeTerms.NewUnit.Value.DefaultTerm),
            },
            new SceneObject("Stage", Rect.Fill()).Add(new TemplateSwitcher()).Assign(out var stage),
            new SceneObject("Lower", Ui.ReferenceScreen(Anchor.Bottom)) { close },
            hand,
        };
        // The sign is created with the default term, and from here on its text follows the game
        // mode. The ground, the gradient, the rays and the glow do the same with their colours,
        // through one colour ID for each.
        ModeTerms.Follow(title, ModeTerms.NewUnit);
        ground.Object.Add(new GameModeColorSwitcher { ColorID = ElementIds.NewUnitGround });
        gradient.Object.Add(new GameModeColorSwitcher { ColorID = ElementIds.NewUnitGradient });
        rays.Object.Add(new GameModeColorSwitcher { ColorID = ElementIds.NewUnitRays });
        glow.Object.Add(new GameModeColorSwitcher { ColorID = ElementIds.NewUnitGlow });
        rays.Object.Add(Motion.TurnSlowly(rays.Object));
        // The root carries the two controllers, while the visible objects lie in Content, so a
        // fade acts on Content and leaves the root alone.
        return new SceneObject("NewUnitWindow", Rect.Fill())
        {
            content,
            new WindowAnimationPresetsController { Content = content, OpenAnimationPreset = Opening, CloseAnimationPreset = Closing },
        }.Add(new NewUnitDiscoveredWindowController
        {
            BuildAnimTemplateSwitcher = stage,
            BgBase = ground,
            BgGradient = gradient,
            GlowImages = [rays, glow],
            GlowParticles = sparks,
            CloseButton = close.Object,
            CloseHint = hand,
        });
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.NewUnitDiscovered,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    /// <summary>
    /// The duration runs from 0 to the given seconds. Opening takes the alpha from 0 to 1 in 0.2 s,
    /// and Closing takes it back a little faster, in 0.16 s.
    /// </summary>
    static TweenWindowAnimationPreset Fade(float from, float to, float seconds) => new()
    {
        Content = [new TweenCanvasGroupAnimation { Duration = new(0, seconds), StartAlpha = from, EndAlpha = to }],
    };
}
