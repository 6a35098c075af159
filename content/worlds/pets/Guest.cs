namespace Content;

/// <summary>
/// Builds what the animals of all pet events have in common: their pillows, and their animations for finished laps and turbo.
/// </summary>
sealed class Guest
{
    readonly SceneObject _root = new("Guest", Figures.Canvas), _all = new("All", Figures.Canvas);
    readonly bool _isNew;

    /// <param name="isNew">Whether the view is for the window that presents a new animal. There the animal always has a pillow.</param>
    /// <param name="hasPillow">Whether the animal brings a pillow of its own to the board, because the slots have none.</param>
    public Guest(bool isNew, bool hasPillow = false)
    {
        _isNew = isNew;
        if (isNew || hasPillow)
        {
            _all.Add(Ui.Decoration("PillowTrim", Figures.Canvas, Garden.Art["pillow/pressed-trim"]));
            _all.Add(Pillow = Garden.PillowCloth("pressed", Figures.Canvas));
        }
        _all.Add(Whole);
        _root.Add(_all);
    }

    /// <summary>Contains all parts of the animal, but not its pillow. Hops each time the animal finishes a lap.</summary>
    public SceneObject Whole { get; } = new("Whole", Figures.PivotAt(128, 170));

    public Image? Pillow { get; }

    /// <param name="idle">The animation that the animal plays all the time.</param>
    public T Finish<T>(Clip idle, T view) where T : AUnitView
    {
        const float hurry = 1.6f;
        const string turbo = AnimateDuringSpeedUp.DoubleSpeedActive;
        float[] hop = [0, 0.1f, 0.25f, 0.4f, Figures.EarnedSeconds];
        float ground = Whole.AnchoredPosition.Y;
        var animator = new Animator(Figures.Earned, turbo, Arrival.JumpOut, AUnitView.SkipAllAnims).With(new State("Idle", idle));
        animator.With(
            new State("Calm", new Clip(0.1f)).On(Figures.Earned, "Hop"),
            new State("Hop", new Clip(Figures.EarnedSeconds)
                .Keys(Whole.SetY, hop, ground, ground - 3, ground + 16, ground, ground)
                .Keys(height => Whole.LocalScale = Whole.LocalScale with { Y = height }, hop, 1, 0.88f, 1.06f, 0.94f, 1)
                .Keys(width => Whole.LocalScale = Whole.LocalScale with { X = width }, hop, 1, 1.1f, 0.96f, 1.05f, 1)).After("Calm"));
        animator.With(
            new State("Usual", new Clip(0.1f)).OnEnter(() => animator.Speed = 1).While(turbo, "Turbo"),
            new State("Turbo", new Clip(0.1f)).OnEnter(() => animator.Speed = hurry).Unless(turbo, "Usual"));
        if (view is AAnimalView animal) Figures.Blinking(animator, animal.OpenEyes, animal.ShutEyes, animal.Laugh);
        _root.Add(animator);
        _root.Add(new AnimateDuringSpeedUp { Animator = animator, RelinkOnParentChange = true });
        _root.Add(view);
        return _isNew ? Arrival.AddTreatAndJump(view, animator, _all) : view;
    }
}
