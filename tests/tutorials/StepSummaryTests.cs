namespace Tests;

/// <summary>What those who make lessons read about their steps.</summary>
public class StepSummaryTests : TutorialTest
{
    static readonly SlotReference Place = new(), Other = new() { SlotIndex = 1 };

    static Dictionary<string, UnitorTutorialStep> Steps => new()
    {
        ["Intro \"Click to continue\" (Tap to continue)"] = new() { StepName = "Intro", BubbleTerm = "level_up.continue" },
        ["<empty bubble> (Wait until NULL)"] = new() { StepType = TutorialStepType.WaitUntil },
        ["Rest (Wait for 0.30s)"] = new() { StepName = "Rest", StepType = TutorialStepType.WaitForSeconds, ShowBubble = false },
        ["Drag from SlotReference to NULL"] = new() { StepType = TutorialStepType.Drag, DragFrom = Place, ShowBubble = false },
        ["Wait until 'Closed' of window ClaimCurrency"] = new()
        {
            StepType = TutorialStepType.WaitUntil,
            WaitUntil = new WaitUntilWindow { WindowDefinition = ClaimCurrencyWindow.Definition, AwaitingEvent = WindowEventType.Closed },
            ShowBubble = false,
        },
        ["Empty step"] = new() { StepType = TutorialStepType.None, ShowBubble = false },
    };

    [Fact]
    public void A_step_is_summed_up_in_a_line()
    {
        Start();
        Assert.All(Steps, step => Assert.Equal(step.Key, step.Value.GetStepSummary()));
    }

    [Theory]
    [InlineData(TutorialStepType.TapToContinue, false, "At least one")]
    [InlineData(TutorialStepType.TapToContinue, true, null)]
    [InlineData(TutorialStepType.ClickButton, false, null)]
    [InlineData(TutorialStepType.ClickButton, true, "Click Target")]
    [InlineData(TutorialStepType.Drag, true, "Drag From")]
    public void A_spotlight_needs_targets_but_none_twice(TutorialStepType kind, bool isNamed, string? fault)
    {
        var step = new UnitorTutorialStep
        {
            StepType = kind,
            OverlayType = TutorialOverlayType.Spotlight,
            ClickTarget = Place,
            DragFrom = Other,
            DragTo = Place,
            AdditionalSpotlightTargets = isNamed ? [Place] : [],
        };
        Assert.StartsWith(fault ?? "none", step.CheckSpotlightTargets() ?? "none");
    }

    [Fact]
    public void Every_lesson_lights_what_it_is_about()
    {
        Start();
        var faults = Assets.All<UnitorTutorialStepList>().SelectMany(lesson => lesson.Steps.Select(step =>
            step.CheckSpotlightTargets() is { } fault ? $"{lesson.AnalyticsID}, {step.GetStepSummary()}: {fault}" : ""));
        Assert.Equal("", string.Concat(faults));
    }

    [Theory]
    [InlineData(ComparisonActivationRule.EqualsTo, 0, true)]
    [InlineData(ComparisonActivationRule.GreaterThan, 0, false)]
    [InlineData(ComparisonActivationRule.GreaterOrEqualsTo, 0, null)]
    public void A_switch_makes_a_difference(ComparisonActivationRule rule, int value, bool? whenOff)
    {
        var condition = new TutorialCondition { ActivationRule = rule, ActivationVal = value };
        if (whenOff is { } holds) Assert.Equal(holds, condition.GetPassingBool());
        else Assert.Contains("condition NULL always passes", Assert.Throws<ArgumentException>(() => condition.GetPassingBool()).Message);
    }
}
