using Engine;
using Framework.Values.Conditions;
using Game.Tutorials.Engine;

namespace Content.Tutorials;

/// <summary>What all lessons share.</summary>
public static class Lessons
{
    public static readonly Asset<TutorialFlag> IntroTutorialFlag = new(() => new());

    /// <summary>How round the light is at the corners of what is not round itself.</summary>
    public const float LightCorner = 40;

    static readonly AIntReference Disabled = new RemoteConfigTutorialCondition("disable_tutorials");

    /// <summary>A lesson comes once, and none where they are switched off.</summary>
    /// <param name="flag">Marked by the lesson itself.</param>
    public static IReadOnlyList<ICondition> Until(TutorialFlag flag, params IEnumerable<ICondition> others) =>
        When([new IsTutorialFlagCompleted { Flag = flag, ActivationRule = BoolActivationRule.IsFalse }, .. others]);

    /// <summary>For a lesson that does not come again by itself.</summary>
    public static IReadOnlyList<ICondition> When(params IEnumerable<ICondition> conditions) =>
    [
        new TutorialCondition { SourceVal = Disabled, ActivationRule = ComparisonActivationRule.EqualsTo, ActivationVal = 0 },
        .. conditions,
    ];
}
