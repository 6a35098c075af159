/*
 * Checks the texts and results that tutorial steps and conditions report about themselves: the
 * summary of a step, the message about wrong spotlight targets, and the value that passes an
 * on-off condition. Most cases build a step or a condition in memory and compare the returned text
 * or value. One test instead runs the spotlight check over the steps of all tutorial assets, so a
 * faulty asset makes it fail with the name of the tutorial and the step.
 */
namespace Tests;

/// <summary>Tests the texts that help developers to write tutorials: summaries of steps, and messages about mistakes.</summary>
public class StepSummaryTests : TutorialTest
{
    static readonly SlotReference FirstSlot = new(), SecondSlot = new() { SlotIndex = 1 };

    /// <summary>
    /// Each key is the exact summary expected of its value. A shown bubble without a term yields
    /// "&lt;empty bubble&gt;", whereas ShowBubble = false leaves the bubble out: "Rest" with 0.3
    /// seconds becomes "Rest (Wait for 0.30s)". A missing drag target or condition is written as
    /// NULL.
    /// </summary>
    static Dictionary<string, UnitorTutorialStep> Steps => new()
    {
        ["Intro \"Click to continue\" (Tap to continue)"] = new() { StepName = "Intro", BubbleTerm = "level_up.continue" },
        ["<empty bubble> (Wait until NULL)"] = new() { StepType = TutorialStepType.WaitUntil },
        ["Rest (Wait for 0.30s)"] = new() { StepName = "Rest", StepType = TutorialStepType.WaitForSeconds, ShowBubble = false },
        ["Drag from SlotReference to NULL"] = new() { StepType = TutorialStepType.Drag, DragFrom = FirstSlot, ShowBubble = false },
        ["Wait until 'Closed' of window ClaimCurrency"] = new()
        {
            StepType = TutorialStepType.WaitUntil,
            WaitUntil = new WaitUntilWindow { WindowDefinition = ClaimCurrencyWindow.Definition, AwaitingEvent = WindowEventType.Closed },
            ShowBubble = false,
        },
        ["Empty step"] = new() { StepType = TutorialStepType.None, ShowBubble = false },
    };

    [Fact]
    public void The_summary_of_a_tutorial_step_contains_its_name_and_its_text_and_its_task()
    {
        Start();
        Assert.All(Steps, step => Assert.Equal(step.Key, step.Value.GetStepSummary()));
    }

    /// <summary>
    /// A tap step has no target of its own, so it needs an additional one. A click step already
    /// lights its ClickTarget, so naming FirstSlot again is a duplicate. In the drag case, the
    /// duplicate is DragTo, which is FirstSlot too.
    /// </summary>
    [Theory]
    [InlineData(TutorialStepType.TapToContinue, false, "At least one")]
    [InlineData(TutorialStepType.TapToContinue, true, null)]
    [InlineData(TutorialStepType.ClickButton, false, null)]
    [InlineData(TutorialStepType.ClickButton, true, "Click Target")]
    [InlineData(TutorialStepType.Drag, true, "Drag From")]
    public void The_check_of_a_tutorial_spotlight_returns_a_message_if_there_is_no_target_or_the_same_target_twice(
        TutorialStepType kind, bool isNamed, string? fault)
    {
        var step = new UnitorTutorialStep
        {
            StepType = kind,
            OverlayType = TutorialOverlayType.Spotlight,
            ClickTarget = FirstSlot,
            DragFrom = SecondSlot,
            DragTo = FirstSlot,
            AdditionalSpotlightTargets = isNamed ? [FirstSlot] : [],
        };
        // "none" stands for null on both sides, so a case without a fault fails if any message
        // with another beginning comes back.
        Assert.StartsWith(fault ?? "none", step.CheckSpotlightTargets() ?? "none");
    }

    [Fact]
    public void The_spotlights_of_all_tutorials_have_valid_targets()
    {
        Start();
        var faults = Assets.All<UnitorTutorialStepList>().SelectMany(tutorial => tutorial.Steps.Select(step =>
            step.CheckSpotlightTargets() is { } fault ? $"{tutorial.AnalyticsID}, {step.GetStepSummary()}: {fault}" : ""));
        // Steps without a fault contribute an empty string, so the joined text is empty only if
        // all steps pass; otherwise it lists the faults.
        Assert.Equal("", string.Concat(faults));
    }

    /// <summary>
    /// A condition must tell 0 from 1. "Equal to 0" holds for 0 only, giving true; "greater than 0"
    /// holds for 1 only, giving false; "at least 0" holds for both, so there is no single answer
    /// and the call throws.
    /// </summary>
    [Theory]
    [InlineData(ComparisonActivationRule.EqualsTo, 0, true)]
    [InlineData(ComparisonActivationRule.GreaterThan, 0, false)]
    [InlineData(ComparisonActivationRule.GreaterOrEqualsTo, 0, null)]
    public void GetPassingBool_returns_whether_0_meets_a_condition_and_throws_if_1_meets_that_condition_too(
        ComparisonActivationRule rule, int value, bool? whenOff)
    {
        var condition = new TutorialCondition { ActivationRule = rule, ActivationVal = value };
        if (whenOff is { } holds) Assert.Equal(holds, condition.GetPassingBool());
        else Assert.Contains("condition NULL always passes", Assert.Throws<ArgumentException>(() => condition.GetPassingBool()).Message);
    }
}
