namespace Content;

/// <summary>Animates how a new unit jumps into view, in the window that presents it.</summary>
public static class Arrival
{
    /// <summary>The animator trigger that makes a new unit jump out of a puff of smoke.</summary>
    public const string JumpOut = "JumpOut";

    public static readonly Asset<BasicBuildAnimation> Build = new(() => new() { AnimatorTrigger = JumpOut, AnimatorTriggerDelay = 0.95f });

    /// <summary>
    /// Hides a new unit until <see cref="JumpOut"/> is triggered. Then the unit jumps out of a puff of smoke.
    /// <see cref="AUnitView.SkipAllAnims"/> shows the unit without the jump.
    /// </summary>
    /// <param name="animator">Needs the parameters <see cref="JumpOut"/> and <see cref="AUnitView.SkipAllAnims"/>.</param>
    /// <param name="figure">The part of the view that stays hidden until the jump.</param>
    /// <param name="waitingSound">A sound that is repeated while the new unit is still hidden; null for silence.</param>
    public static T AddJump<T>(
        T view, Animator animator, SceneObject figure, Func<SoundModel, SoundClip?>? waitingSound = null, Func<SoundModel, SoundClip?>? jumpSound = null)
        where T : AUnitView
    {
        const float jump = 0.3f;
        var ring = Ui.Decoration("Ring", Rect.Centre(170, 170), Sprites.Ring);
        var puff = new Particles
        {
            Sprite = Sprites.Puff,
            Size = (50, 90),
            Speed = (60, 200),
            Gravity = 0,
            Life = (0.35f, 0.6f),
        };
        view.Object.Add(ring);
        view.Object.Add(new SceneObject("Puff", Rect.Centre(80, 80)) { puff });
        Playback? heard = null;
        Action<float> size = figure.SetScale, ringSize = ring.Object.SetScale, light = ring.SetAlpha;
        animator.With(
            new State("Awaited", new Clip(0.1f).Hold(size, 0).Hold(light, 0).At(0, () => heard = Play(waitingSound, loop: true))).OnLeave(() => heard?.Stop())
                .On(JumpOut, JumpOut).While(AUnitView.SkipAllAnims, "Here"),
            new State(JumpOut, new Clip(0.5f).Pop(size, 1.15f, 0, jump)
                .Move(ringSize, 0.4f, 1.5f, ease: Eases.OutCubic).Move(light, 1, 0, 0.1f)
                .At(0, () => puff.Emit(9)).At(0, () => Play(jumpSound))).After("Here"),
            new State("Here", new Clip(0.1f).Hold(size, 1).Hold(light, 0)));
        return view;

        static Playback? Play(Func<SoundModel, SoundClip?>? sound, bool loop = false) =>
            sound == null ? null : Sound.Play(sound(GameMode.Current!.GameModeSkin.SoundModel), loop: loop);
    }

    /// <summary>
    /// Hides a new animal until <see cref="JumpOut"/> is triggered. Then the animal jumps out of a puff of smoke and snaps up a treat that
    /// lies ready. <see cref="AUnitView.SkipAllAnims"/> shows the animal without the jump and the treat.
    /// </summary>
    public static T AddTreatAndJump<T>(T view, Animator animator, SceneObject figure) where T : AUnitView
    {
        const float ground = -44, mouth = 30, bite = 0.2f;
        AddJump(view, animator, figure, jumpSound: static sounds => sounds.GrabFood);
        var treat = Ui.Decoration("Treat", Rect.Centre(72, 48, 0, ground), Sprites.Treat).Object;
        view.Object.Add(treat);
        Action<float> size = treat.SetScale, height = treat.SetY;
        animator.With(
            new State("Lying", new Clip(0.1f).Hold(size, 1).Hold(height, ground)).On(JumpOut, "Snapped").While(AUnitView.SkipAllAnims, "Gone"),
            new State("Snapped", new Clip(bite).Move(size, 1, 0, bite / 2).Move(height, ground, mouth, ease: Eases.OutCubic)).After("Gone"),
            new State("Gone", new Clip(0.1f).Hold(size, 0)));
        return view;
    }
}
