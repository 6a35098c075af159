/*
 * Tests conditions that are stored as JSON and the objects that act on their results. Two small
 * condition types, one for numbers and one for switches, provide known values, and many tests send
 * them through Evaluate, which loads a compound condition from text and asks for its result. A
 * switch without a value throws when it is asked, which makes visible whether an evaluation
 * stopped early. The last tests cover evaluators with default values, components that activate
 * scene objects, and logic gates.
 */
using Newtonsoft.Json;

namespace Tests;

public class ConditionTests() : GameTest(typeof(ConditionTests).Assembly)
{
    /// <summary>
    /// A number that may be missing. The JSON texts below refer to it by the name TestLevel in
    /// $type.
    /// </summary>
    [JsonTypeName("TestLevel")]
    sealed class Level : AIntCondition
    {
        [JsonProperty] public int? Now { get; init; }

        protected override bool TryGetValue(out int value)
        {
            // The value is 0 if the number is missing, which would meet a rule such as less than
            // 4, so the result false must decide and not the value.
            value = Now ?? 0;
            return Now != null;
        }
    }

    [JsonTypeName("TestSwitch")]
    sealed class Switch : ABoolCondition
    {
        [JsonProperty] public bool? On { get; init; }

        /// <summary>
        /// Throws if no state was given, so a test fails or expects the exception when a part is
        /// evaluated that should have been skipped.
        /// </summary>
        protected override bool GetValue() => On ?? throw new InvalidOperationException("nobody had to ask");
    }

    static bool Evaluate(string text) => JsonDataStorageUtils.Deserialize<CompoundCondition>(text)!.Evaluate();

    [Theory, InlineData(true), InlineData(false)]
    public void Nested_conditions_have_the_same_result_after_they_are_saved_and_loaded(bool on)
    {
        Switch[] switches = [new() { On = false }, new() { On = on }];
        // One of the two switches is off, so the inner result equals the parameter. The outer
        // condition has no operator set and needs both of its parts, and its other part is true,
        // so the parameter decides the whole result.
        var inner = new CompoundCondition { Operator = ConditionConjunction.Any, Conditions = switches };
        string text = JsonDataStorageUtils.Serialize(new CompoundCondition { Conditions = [inner, new Switch { On = true }] });
        Assert.Equal(on, Evaluate(text));
    }

    /// <summary>
    /// The limit of the condition is 4. <paramref name="passing"/> lists which of the numbers 3, 4 and 5 meet the condition.
    /// </summary>
    [Theory]
    [InlineData(ComparisonActivationRule.GreaterOrEqualsTo, "4 5")]
    [InlineData(ComparisonActivationRule.GreaterThan, "5")]
    [InlineData(ComparisonActivationRule.EqualsTo, "4")]
    [InlineData(ComparisonActivationRule.LessOrEqualsTo, "3 4")]
    [InlineData(ComparisonActivationRule.LessThan, "3")]
    public void A_condition_compares_a_number_with_a_limit_and_is_false_if_the_number_is_missing(ComparisonActivationRule rule, string passing)
    {
        // The text null is tested with every rule and must never be in the expected list.
        foreach (string now in new[] { "null", "3", "4", "5" })
        {
            string level = $$"""{"$type":"TestLevel","activationRule":{{(int)rule}},"activationVal":4,"Now":{{now}}}""";
            if (Evaluate($$"""{"conditions":[{{level}}]}""")) Log.Add(now);
        }
        Assert.Equal(passing, TakeLog());
    }

    [Theory]
    [InlineData("", true, false)]
    [InlineData("on off", false, true)]
    [InlineData("off broken", false, null)]
    [InlineData("on broken", null, true)]
    public void A_compound_condition_evaluates_its_parts_only_until_the_result_is_certain(string switches, bool? all, bool? any)
    {
        // Both on and off hold the state true, but rule 1 reverses the result of off. Any other
        // word gives a switch without a state, which throws when asked.
        string conditions = string.Join(",", switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(now => now switch
        {
            "on" => """{"$type":"TestSwitch","On":true}""",
            "off" => """{"$type":"TestSwitch","On":true,"activationRule":1}""",
            _ => """{"$type":"TestSwitch"}""",
        }));
        // Without an operator all parts must be true, so an off ends the evaluation before the
        // broken part. With operator 1 one true part is enough, so an on ends it. With no parts,
        // the results are true and false.
        Check("", all);
        Check("\"operator\":1,", any);

        void Check(string conjunction, bool? answer)
        {
            // Of the three opening braces the first is the JSON brace, and the other two enclose
            // the inserted value.
            string text = $$"""{{{conjunction}}"conditions":[{{conditions}}]}""";
            if (answer == null) Assert.Throws<InvalidOperationException>(() => Evaluate(text));
            else Assert.Equal(answer, Evaluate(text));
        }
    }

    [Theory]
    [InlineData(null, true, "", true)]
    [InlineData(false, true, "", false)]
    [InlineData(true, false, "on", true)]
    [InlineData(true, true, "on off broken", false)]
    public void ConditionEvaluator_returns_true_only_if_its_main_condition_and_all_temporary_conditions_are_true(
        bool? condition, bool byDefault, string added, bool expected)
    {
        // The default counts only if there is no main condition: a main condition that is false
        // gives false even though the default is true.
        var main = condition == null ? null : new Switch { On = condition };
        var evaluator = new ConditionEvaluator { DefaultValue = byDefault, Condition = main };
        foreach (string one in added.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            evaluator.RegisterCondition(new Switch { On = one == "broken" ? null : one == "on" }.Evaluate);
        Assert.Equal(expected, evaluator.Evaluate());
    }

    [Fact]
    public void ConditionEvaluator_logs_an_error_if_its_condition_throws_and_SharedCondition_logs_an_error_if_its_condition_is_missing()
    {
        // The exception does not leave Evaluate. The default is returned, and both the general
        // message and the text of the exception are logged.
        Assert.True(new ConditionEvaluator { DefaultValue = true, Condition = new Switch() }.Evaluate());
        ExpectFault("Evaluation of condition failed, returning default value!");
        ExpectFault("nobody had to ask");
        Assert.False(new SharedCondition { ConditionSO = new() }.Evaluate());
        ExpectFault("Condition missing!");
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, false, false)]
    [InlineData(null, false, true)]
    public void Objects_that_depend_on_a_condition_are_active_only_if_the_condition_is_true(bool? on, bool keepsActive, bool activates)
    {
        var condition = on == null ? null : new Switch { On = on };
        var (shown, asked) = (new SceneObject("shown"), new SceneObject("asked") { new ConditionalDisabler { EnabledIfTrue = condition } });
        // Only ConditionalDisabler is tested with a missing condition, which makes it deactivate
        // its object. The other two get a true condition in that row, so they activate theirs.
        var view = new OnShowConditionEnabler { Condition = condition ?? new Switch { On = true }, ObjectToEnable = shown };
        var made = new SceneObject("made") { new CreationConditionEnabler { Condition = condition ?? new Switch { On = true } } };
        Scenes.Active.Add(new SceneObject("all") { shown, asked, made, view });
        Frame();
        view.OnShowView(null);
        Assert.Equal((keepsActive, activates, activates), (asked.Active, made.Active, shown.Active));
    }

    /// <summary>
    /// A gate input with a fixed state that ignores the parameters. The rows below also fix the
    /// results without inputs: AND and OR give false, NAND and XNOR give true. TRUE and FALSE
    /// ignore their inputs.
    /// </summary>
    sealed class Input(bool state) : ILogicState
    {
        public bool GetState(LogicParams logicParams) => state;
    }

    /// <summary>Each digit of <paramref name="inputs"/> is the state of one input of the gate: 1 for true, 0 for false.</summary>
    [Theory]
    [InlineData(LogicGate.AND, "", false)]
    [InlineData(LogicGate.AND, "11", true)]
    [InlineData(LogicGate.OR, "", false)]
    [InlineData(LogicGate.OR, "01", true)]
    [InlineData(LogicGate.XOR, "100", true)]
    [InlineData(LogicGate.XOR, "101", false)]
    [InlineData(LogicGate.NAND, "", true)]
    [InlineData(LogicGate.NOR, "01", false)]
    [InlineData(LogicGate.XNOR, "", true)]
    [InlineData(LogicGate.XNOR, "10", false)]
    [InlineData(LogicGate.TRUE, "0", true)]
    [InlineData(LogicGate.FALSE, "1", false)]
    public void A_logic_gate_combines_the_states_of_its_inputs(LogicGate gate, string inputs, bool expected) =>
        Assert.Equal(expected, LogicGates.GetState(gate, [.. inputs.Select(input => new Input(input == '1'))]));
}
