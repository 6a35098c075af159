/*
 * Plays tutorial steps in a started game and inspects the tutor's speech bubble: whether its texts
 * are translated and fit, where it stands on screens of different heights, what a change of
 * language does to it, and whether a skin can replace it. The tests call Start, hand steps to
 * Play, let game time pass and then read the bubble or its labels, so the reading must happen
 * while the step is still on. The first test gathers faults in Log instead of failing at once, so
 * that one run reports them together.
 */
namespace Tests;

public class SpeechTests : TutorialTest
{
    /// <summary>
    /// Searches the current bubble anew on each call and returns its live labels, not copies of
    /// their texts. It throws if there is no bubble at that moment.
    /// </summary>
    static List<Label> BubbleLabels
    {
        get
        {
            var texts = new List<Label>();
            Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object.GetComponentsWithChildren(texts);
            return texts;
        }
    }

    /// <summary>A text that is too long would be displayed in smaller letters.</summary>
    [Fact]
    public void All_tutorial_texts_fit_into_the_speech_bubble_in_every_language()
    {
        Start();
        var steps = Assets.All<UnitorTutorialStepList>().SelectMany(tutorial => tutorial.Steps).Where(step => step.GetBubbleTerm() != null).ToArray();
        foreach (string language in Terms.Languages)
        {
            Terms.Language = language;
            // The copies keep only the place and the text of a step. Steps that would wait for a
            // tap or a drag thus end by themselves after 0.6 seconds.
            Play([.. steps.Select(step => new UnitorTutorialStep
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 0.6f,
                ScreenPos = step.ScreenPos,
                BubbleTerm = step.GetBubbleTerm()!,
            })]);
            // The labels are read as the step is about to end, when the bubble has had the step's
            // whole time to show its text.
            Tutorial.SignalOnWillExitStep.AddListener((step, _) =>
            {
                var texts = BubbleLabels;
                string whole = string.Join('\n', texts.Select(text => text.Text)).Trim();
                // A correct step adds an empty entry, so that the count below can show that the
                // listener has run. The empty entries leave only spaces in the joined log, which
                // Trim removes at the end.
                Log.Add(whole != Terms.Translate(step.GetBubbleTerm()!) ? $"{language}: {step.GetBubbleTerm()} reads {whole}" : "");
                Log.AddRange(texts.Where(text => !Fits(text)).Select(text => $"{language}: no room for {text.Text}"));
            });
            // One second is allowed for each step of 0.6 seconds, which leaves time for the
            // transitions between steps.
            Until(() => !Tutorials.IsTutorialActive, seconds: steps.Length);
            Assert.True(Log.Count >= steps.Length);
        }
        Assert.Equal("", TakeLog().Trim());
    }

    /// <summary>Windows are in the centre of the screen, whatever its height, and even if a banner takes space at the bottom.</summary>
    [Theory, InlineData(TutorScreenPos.TopSmall), InlineData(TutorScreenPos.OpenMysteryBox)]
    public void A_tutorial_speech_bubble_about_a_window_has_the_same_distance_from_the_screen_centre_at_any_screen_height(TutorScreenPos screenPos)
    {
        Start();
        var heights = new List<float>();
        foreach (var (height, banner) in new[] { (1280, BannerSize.Undefined), (1680, BannerSize.Undefined), (1680, BannerSize.Normal) })
        {
            Engine.Screen.Size = new(720, height);
            if (banner != BannerSize.Undefined) BannerReservedSpace.ReserveSpace(banner);
            Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 1, BubbleTerm = "lesson.return", ScreenPos = screenPos });
            // Stops shortly before the step's one second is over, because the bubble must still be
            // there when its position is read.
            Advance(0.9);
            heights.Add(Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object.Position.Y);
            Until(() => !Tutorials.IsTutorialActive);
        }
        Assert.All(heights, height => Assert.Equal(heights[0], height, tolerance: 0.1));
    }

    [Fact]
    public void The_title_and_text_of_the_tutorial_speech_bubble_stay_the_same_if_the_new_language_has_no_translation_of_the_text()
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil, BubbleTerm = "lesson.quests" });
        Advance(1);
        // The texts are copied into an array because the labels are live: a lazy query would read
        // them after the change of language and compare them with themselves.
        string[] before = [.. BubbleLabels.Select(text => text.Text)];
        Terms.Language = "Pirate"; // this language has no translation of the speech bubble's text, which then stays in English
        Advance(1);
        Assert.Equal(before, BubbleLabels.Select(text => text.Text));
    }

    /// <summary>
    /// Height counts for every label, width only for a label that does not wrap. If 300 x 40 is
    /// needed and 200 x 50 is there, a wrapping label fits and a single-line label does not.
    /// </summary>
    static bool Fits(Label text)
    {
        var (needed, room) = (text.PreferredSize, text.Object.Size);
        return needed.Y <= room.Y && (text.Wraps || needed.X <= room.X);
    }

    /// <summary>Events can have a tutor character of their own.</summary>
    [Fact]
    public void A_skin_can_replace_the_tutor_character_and_its_speech_bubble()
    {
        const string nod = "Nods";
        Start();
        Mode.GameModeSkin.TutorAnimator = new(static () =>
        {
            var fox = new Animator(
                AUnitorTutorialController.TriggerTransition, AUnitorTutorialController.TriggerPoseTransition,
                AUnitorTutorialController.TriggerGesture, AUnitorTutorialController.Active, AUnitorTutorialController.Bounce,
                AUnitorTutorialController.Pose, AUnitorTutorialController.Gesture, AUnitorTutorialController.ScreenPos,
                AUnitorTutorialController.IdleStyle);
            // The states are added after the animator is created because the clip refers to it.
            // The controller is looked up only when the clip plays, as the figure has no parent
            // yet while it is being built.
            fox.With(
                new State("Rests", new Clip(0)).On(AUnitorTutorialController.TriggerTransition, nod),
                new State(nod, new Clip(0.1f).At(0, () => fox.Object.GetComponentInParent<AUnitorTutorialController>()!.ShowBubble())).After("Rests"));
            return new SceneObject("fox").Add(fox);
        });
        Mode.GameModeSkin.TutorBubbleAnimator = new(static () =>
        {
            var cloud = new Animator(TutorialBubbleController.Shown, TutorialBubbleController.Update);
            var text = new Localize();
            var bubble = new TutorialBubbleController { BubbleAnimator = cloud, BubbleLocalize = text };
            // The bubble's text is refreshed by the clip of "Says", which the Update trigger
            // starts. A replacement without such a call would leave the refresh out.
            cloud.With(
                new State("Silent", new Clip(0)).On(TutorialBubbleController.Update, "Says"),
                new State("Says", new Clip(0).At(0, bubble.UpdateBubbleText)).After("Silent"));
            return new SceneObject("cloud") { new Label(), text, cloud }.Add(bubble);
        });
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil, BubbleTerm = "lesson.shop" });
        Advance(0.5);
        // Single also requires that the bubble has exactly one label, as the cloud built above
        // does.
        Assert.Equal(Terms.Translate("lesson.shop"), BubbleLabels.Single().Text);
    }
}
