namespace Tests;

public class SpeechTests : TutorialTest
{
    static List<Label> Said
    {
        get
        {
            var texts = new List<Label>();
            Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object.GetComponentsWithChildren(texts);
            return texts;
        }
    }

    /// <summary>Letters that do not fit are printed smaller.</summary>
    [Fact]
    public void Whatever_a_lesson_says_fits_its_bubble_in_every_language()
    {
        Start();
        var steps = Assets.All<UnitorTutorialStepList>().SelectMany(lesson => lesson.Steps).Where(step => step.GetBubbleTerm() != null).ToArray();
        foreach (string language in Terms.Languages)
        {
            Terms.Language = language;
            Play([.. steps.Select(step => new UnitorTutorialStep
            {
                StepType = TutorialStepType.WaitForSeconds,
                SecondsToWait = 0.6f,
                ScreenPos = step.ScreenPos,
                BubbleTerm = step.GetBubbleTerm()!,
            })]);
            Tutorial.SignalOnWillExitStep.AddListener((step, _) =>
            {
                var texts = Said;
                string whole = string.Join('\n', texts.Select(text => text.Text)).Trim();
                Log.Add(whole != Terms.Translate(step.GetBubbleTerm()!) ? $"{language}: {step.GetBubbleTerm()} reads {whole}" : "");
                Log.AddRange(texts.Where(text => !Fits(text)).Select(text => $"{language}: no room for {text.Text}"));
            });
            Until(() => !Tutorials.IsTutorialActive, seconds: steps.Length);
            Assert.True(Log.Count >= steps.Length);
        }
        Assert.Equal("", TakeLog().Trim());
    }

    /// <summary>It stays in the middle of a taller screen, and a banner takes the foot.</summary>
    [Theory, InlineData(TutorScreenPos.TopSmall), InlineData(TutorScreenPos.OpenMysteryBox)]
    public void He_keeps_his_place_in_a_window_whatever_the_height_of_the_screen(TutorScreenPos place)
    {
        Start();
        var heights = new List<float>();
        foreach (var (height, banner) in new[] { (1280, BannerSize.Undefined), (1680, BannerSize.Undefined), (1680, BannerSize.Normal) })
        {
            Engine.Screen.Size = new(720, height);
            if (banner != BannerSize.Undefined) BannerReservedSpace.ReserveSpace(banner);
            Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 1, BubbleTerm = "lesson.return", ScreenPos = place });
            Advance(0.9);
            heights.Add(Tutorial.Object.GetInChildren<TutorialBubbleController>()!.Object.Position.Y);
            Until(() => !Tutorials.IsTutorialActive);
        }
        Assert.All(heights, height => Assert.Equal(heights[0], height, tolerance: 0.1));
    }

    [Fact]
    public void A_change_of_language_leaves_the_heading_where_it_was()
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil, BubbleTerm = "lesson.quests" });
        Advance(1);
        string[] before = [.. Said.Select(text => text.Text)];
        Terms.Language = "Pirate"; // who says it in English
        Advance(1);
        Assert.Equal(before, Said.Select(text => text.Text));
    }

    static bool Fits(Label text)
    {
        var (needed, room) = (text.PreferredSize, text.Object.Size);
        return needed.Y <= room.Y && (text.Wraps || needed.X <= room.X);
    }

    /// <summary>An event can have a guide of its own.</summary>
    [Fact]
    public void A_look_brings_its_own_figure_and_bubble()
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
            cloud.With(
                new State("Silent", new Clip(0)).On(TutorialBubbleController.Update, "Says"),
                new State("Says", new Clip(0).At(0, bubble.UpdateBubbleText)).After("Silent"));
            return new SceneObject("cloud") { new Label(), text, cloud }.Add(bubble);
        });
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil, BubbleTerm = "lesson.shop" });
        Advance(0.5);
        Assert.Equal(Terms.Translate("lesson.shop"), Said.Single().Text);
    }
}
