using Framework.Persistence.Json;
using Framework.Values.Conditions;
using Newtonsoft.Json;

namespace Tests;

public class ConditionTests() : GameTest(typeof(ConditionTests).Assembly)
{
    [JsonTypeName("TestLevel")]
    sealed class Level : AIntCondition
    {
        [JsonProperty] public int? Now { get; init; }

        protected override bool TryGetValue(out int value)
        {
            value = Now ?? 0;
            return Now != null;
        }
    }

    [JsonTypeName("TestSwitch")]
    sealed class Switch : ABoolCondition
    {
        [JsonProperty] public bool? On { get; init; }

        protected override bool GetValue() => On ?? throw new InvalidOperationException("nobody had to ask");
    }

    static bool Evaluate(string text) => JsonDataStorageUtils.Deserialize<CompoundCondition>(text)!.Evaluate();

    /// <summary>The limit is 4.</summary>
    [Theory]
    [InlineData(ComparisonActivationRule.GreaterOrEqualsTo, "4 5")]
    [InlineData(ComparisonActivationRule.GreaterThan, "5")]
    [InlineData(ComparisonActivationRule.EqualsTo, "4")]
    [InlineData(ComparisonActivationRule.LessOrEqualsTo, "3 4")]
    [InlineData(ComparisonActivationRule.LessThan, "3")]
    public void A_number_is_held_against_its_limit_and_none_never_passes(ComparisonActivationRule rule, string passing)
    {
        foreach (string now in new[] { "null", "3", "4", "5" })
        {
            string level = $$"""{"$type":"TestLevel","activationRule":{{(int)rule}},"activationVal":4,"Now":{{now}}}""";
            if (Evaluate($$"""{"conditions":[{{level}}]}""")) Log.Add(now);
        }
        Assert.Equal(passing, Take());
    }

    [Theory]
    [InlineData("", true, false)]
    [InlineData("on off", false, true)]
    [InlineData("off broken", false, null)]
    [InlineData("on broken", null, true)]
    public void Many_are_asked_until_the_answer_is_known(string switches, bool? all, bool? any)
    {
        string conditions = string.Join(",", switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(now => now switch
        {
            "on" => """{"$type":"TestSwitch","On":true}""",
            "off" => """{"$type":"TestSwitch","On":true,"activationRule":1}""",
            _ => """{"$type":"TestSwitch"}""",
        }));
        Check("", all);
        Check("\"operator\":1,", any);

        void Check(string conjunction, bool? answer)
        {
            string text = $$"""{{{conjunction}}"conditions":[{{conditions}}]}""";
            if (answer == null) Assert.Throws<InvalidOperationException>(() => Evaluate(text));
            else Assert.Equal(answer, Evaluate(text));
        }
    }
}
