/*
 * Shows a flag whose three clips (wave, jump and turn) are started by buttons or by a timer. The
 * buttons and the alarm address the clips by their index in the Animations list, so the order of
 * that list matters. When a clip completes, the flag is sent back to waving. For the delayed jump,
 * AlarmButton creates a timer with AlarmID, and the Alarm component that listens for this ID then
 * starts clip 1.
 */
namespace Content;

public static class Flag
{
    /// <summary>
    /// The button that creates the timer and the component that waits for it must use the same ID,
    /// or the jump never comes.
    /// </summary>
    const string AlarmID = "galleryAlarm";

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 8,
        Title = "A flag with three clips",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build()
    {
        // The pivot is a tenth of the width from the left and at 0 in height, so the flag leans
        // about that point and not about its middle.
        var flag = Ui.Decoration("Flag", Rect.Centre(280, 280, 20, -60).WithPivot(new(0.1f, 0)), Sprites.Finish).Object;
        // The resting height is read once, before any clip moves the flag. The clips use it as the
        // level to jump from and return to.
        float ground = flag.AnchoredPosition.Y;
        // Each clip sets angle, height and width, even those it does not animate. A clip can be
        // cut short by another, and without the Hold calls a jump begun in mid-turn would keep the
        // narrow or mirrored width.
        var clips = flag.Add(new AnimationBasic
        {
            Animations =
            [
                new Clip(2.4f, loop: true).Swing(Lean, 12).Hold(flag.SetY, ground).Hold(Widen, 1),
                new Clip(0.9f).Hop(flag.SetY, ground, 110, 0, 0.9f).Hold(Lean, 0).Hold(Widen, 1),
                new Clip(1.2f).Move(Widen, 1, -1, 0, 0.6f, Eases.InOutSine).Move(Widen, -1, 1, 0.6f, 1.2f, Eases.InOutSine)
                    .Hold(flag.SetY, ground).Hold(Lean, 0),
            ],
            AutoPlay = AnimationBasic.AutoPlayIndex.Index,
            OnComepleteAnimationDefault = true,
        });
        // Jump and turn do not loop, so their end has to start the waving again.
        clips.SIGNAL_ANIMATION_COMPLETED += () => clips.PlayOnIndex(0);
        return new("Exhibit", Rect.Fill())
        {
            Field.Of("It waves until it is told to do something else", Rect.FromTopLeft(0, 0, 600, 560), flag),
            Button(0, 0, "Wave", () => clips.PlayOnIndex(0)),
            Button(1, 0, "Jump", () => clips.PlayOnIndex(1, forcePlay: true)),
            Button(2, 0, "Turn", () => clips.PlayOnIndex(2, forcePlay: true)),
            Button(0, 1, "Pause", clips.PauseCurrentAnimation),
            Button(1, 1, "Go on", clips.ContinueCurrentAnimation),
            Button(2, 1, "Stop", clips.StopCurrentAnimation),
            AlarmButton(),
            new Alarm { TimerID = AlarmID, Ring = () => clips.PlayOnIndex(1, forcePlay: true) },
        };

        void Lean(float degrees) => flag.SetAngle(degrees);

        void Widen(float width) => flag.LocalScale = new(width, 1, 1);
    }

    static Button AlarmButton()
    {
        var button = Ui.Button("Alarm", Rect.FromTopLeft(400, 20, 180, 62), Buttons.Neutral.Small, new(24), out var label);
        label.Text = "Jump in 5 s";
        // Without a timer manager, the click does nothing.
        button.Clicked += static () => TimerManager.Instance?.Tm.CreateTimer(AlarmID, 5);
        return button;
    }

    /// <summary>
    /// Calls <see cref="Ring"/> when its timer has expired. If this component is disabled at that moment, the call follows when it is
    /// enabled again.
    /// </summary>
    sealed class Alarm : AConsumeSpecificTimerListener
    {
        public required Action Ring { get; init; }

        protected override void OnConsume(TimerInfoSO timer)
        {
            // The expired timer is removed before the call, so it is already gone whatever Ring
            // does.
            TimerManager.Instance!.Tm.RemoveTimer(timer.ID);
            Ring();
        }
    }

    static Button Button(int column, int row, string name, Action act)
    {
        // Columns are 206 apart and 188 wide, so three of them end at exactly 600. The first row
        // holds the clips and gets the Yes style.
        var button = Ui.Button(name, Rect.FromTopLeft(column * 206, 596 + row * 120, 188, 96), row == 0 ? Buttons.Yes : Buttons.Neutral, new(34),
            out var label);
        label.Text = name;
        button.Clicked += act;
        return button;
    }
}
