/*
 * Tests DynamicMaterial, which puts a colour and effects on the image of its scene object, and the
 * animators and groups that work with it. The effect shown is the sum of Operation, which is
 * fixed, and Offset, to which animators add their shares. The image has a material of its own only
 * while that sum, a blend mode or the shine calls for one. Many tests therefore check that
 * switching something off brings back the earlier state exactly.
 */
namespace Tests;

public class DynamicMaterialTests : GameTest
{
    /// <summary>
    /// The image is added before the other parts, and the object enters the scene only when it is
    /// complete, so the parts find their image when they start.
    /// </summary>
    static Image Show(params ReadOnlySpan<Component> parts)
    {
        var image = new Image();
        var sceneObject = new SceneObject("picture", Rect.Centre(10, 10)) { image };
        foreach (var part in parts) sceneObject.Add(part);
        Scenes.Active.Add(sceneObject);
        return image;
    }

    [Fact]
    public void DynamicMaterial_gives_its_image_a_material_only_while_an_effect_other_than_a_plain_colour_is_active()
    {
        var material = new DynamicMaterial();
        var image = Show(material);
        material.Color = Color.Black;
        Assert.Equal((null, Color.Black), (image.Material, image.Color));
        material.Operation = new() { Contrast = 0.2f };
        Assert.Equal(3, image.Material!["_Contrast"]);
        // The offset cancels the operation, 0.2 - 0.2 = 0, so no effect is left and the material
        // must go.
        material.Offset = new() { Contrast = -0.2f };
        Assert.Null(image.Material);
        material.IsShiny = true;
        Assert.NotNull(image.Material);
        material.Enabled = false;
        Assert.Null(image.Material);
        // Both images now have additive blending as their only effect and must get equal
        // materials, although one is black: the colour belongs to the image and not to the
        // material.
        var other = Show(new DynamicMaterial { BlendMode = BlendMode.Additive });
        (material.IsShiny, material.BlendMode, material.Enabled) = (false, BlendMode.Additive, true);
        Assert.True(image.Material != null && image.Material == other.Material);
    }

    [Fact]
    public void Two_animators_of_one_image_add_their_effects_and_each_resets_only_its_own_effect()
    {
        static DynamicMaterialAnimator Move(DynamicMaterialAnimator.Transition what) =>
            new() { Moves = what, FromTo = new(0.5f, 0.5f), Optimalization = false };
        var (hue, light) = (Move(DynamicMaterialAnimator.Transition.Hue), Move(DynamicMaterialAnimator.Transition.BrightnessAdditive));
        var material = new DynamicMaterial();
        Show(material, hue, light);
        Frame();
        Assert.Equal(new() { Hue = 0.5f, BrightnessAddictive = 0.5f }, material.Offset);
        hue.FromTo = new(0, 0.5f);
        // From here the hue really changes from frame to frame, and that must not allocate memory.
        Assert.Equal(0, Garbage.Of(100, _ => Frame()));
        // An animator that switches to another property must take back its share of the old one,
        // so the hue returns to 0 while the other animator's brightness stays.
        hue.Moves = DynamicMaterialAnimator.Transition.Contrast;
        Frame();
        Assert.Equal((0, 0.5f), (material.Offset.Hue, material.Offset.BrightnessAddictive));
        // Now both animators add to the brightness. Disabling one must subtract only its own share
        // and leave 0.5.
        hue.Moves = DynamicMaterialAnimator.Transition.BrightnessAdditive;
        hue.Enabled = false;
        Assert.Equal(new() { BrightnessAddictive = 0.5f }, material.Offset);
    }

    [Theory]
    [InlineData("On|Alpha|0|FFFFFFFF|0|0|0|0|Off", "On|Alpha|0|FFFFFFFF|0|0|0|0|Off", null)]
    [InlineData("Off|softLight|-0.5|FF800040|1|0.1|0.2|-0.25|On", "Off|SoftLight|-0.5|FF800040|1|0.1|0.2|-0.25|On", null)]
    [InlineData("On|Alpha|0|FFFFFFFF|0|0|0", "On|Additive|0.5|00FF00FF|0|0|0|0|Off", "DYNAMIC MATERIAL INVALID COLOR CODEfirst")]
    [InlineData("On|Foo|0|FFFFFFFF|0|0|0|0|Off", "On|Additive|0.5|00FF00FF|0|0|0|0|Off", "DYNAMIC MATERIAL INVALID COLOR CODE: first ")]
    [InlineData("On|99|0|FFFFFFFF|0|0|0|0|Off", "On|Additive|0.5|00FF00FF|0|0|0|0|Off", "DYNAMIC MATERIAL INVALID COLOR CODE: first ")]
    [InlineData("On|Alpha|1|0000FFFF|x|0|0|0|On", "On|Alpha|1|0000FFFF|0|0|0|0|Off", "DYNAMIC MATERIAL INVALID COLOR CODE: first ")]
    public void The_values_in_the_colour_code_of_a_dynamic_material_are_applied_up_to_the_first_unreadable_value(string code, string expected, string? warning)
    {
        // Applied first, so that values which are not taken from the second code can be
        // recognised. A code with too few values or an unknown blend mode changes nothing, while
        // the code with x keeps the blend mode, number and colour before it and ignores the On
        // after it.
        const string first = "On|Additive|0.5|00FF00FF|0|0|0|0|Off";
        var material = new DynamicMaterial();
        Show(material);
        material.SetColorCode(first);
        // Remembers the length of the log, so that only lines written by the second code are
        // judged.
        int lines = GameLog.LastLines.Count;
        material.SetColorCode(code);
        // A readable code is kept as it was typed, so softLight stays in ColorCode while
        // GetColorCode writes SoftLight. After an unreadable value both give the values in effect.
        Assert.Equal((expected, warning is null ? code : expected), (material.GetColorCode(), material.ColorCode));
        // Exactly one new line is expected with a warning and none without. The word first in the
        // expected text stands for the first code.
        Assert.Equal(warning is null ? [] : [true], GameLog.LastLines.Skip(lines).Select(line => line.Contains(warning!.Replace("first", first))));
    }

    [Fact]
    public void A_colour_set_on_a_material_that_has_no_image_yet_is_applied_when_the_material_gets_one()
    {
        const string code = "On|Additive|0.5|00FF00FF|0|0|0|0|Off";
        DynamicMaterial material = new(), group = new DynamicMaterialGroup { Color = Color.Black };
        material.SetColorCode(code);
        // There is no image yet, so the material itself must remember the code until Show adds
        // one.
        Assert.Equal((code, code), (material.GetColorCode(), material.ColorCode));
        Assert.Equal((new Color(0, 1, 0), Color.Black), (Show(material).Color, Show(group).Color));
    }

    [Fact]
    public void A_new_colour_animation_stops_the_previous_one()
    {
        var material = new DynamicMaterial();
        var image = Show(material);
        material.DoColor(Color.Black, 1);
        Frame(5);
        material.DoAlpha(0, 1, delay: 0.1f);
        var reached = image.Color;
        Frame(12);
        // Red, green and blue stay where the first animation was stopped, part of the way to
        // black. If it had gone on, they would have changed during these frames.
        Assert.Equal(reached with { A = 0 }, image.Color);
    }

    [Fact]
    public void An_animated_saturation_is_added_to_the_fixed_saturation_of_a_material_until_the_animation_is_disabled()
    {
        var material = new DynamicMaterial { Operation = new() { Saturation = -0.5f } };
        var animator = new DynamicMaterialAnimator
        {
            Moves = DynamicMaterialAnimator.Transition.Saturation,
            FromTo = new(0, -0.5f),
            GlobalTimeSettings = new() { Delay = 0.5f, EaseFunction = EaseFunctions.Linear },
        };
        var image = Show(material, animator);
        var seen = new List<float>();
        for (int i = 0; i < 8; i++)
        {
            // The value is read before the frame runs, so the first entry is the state at time 0.
            seen.Add(MathF.Round(image.Material!["_Saturation"], 3));
            Frame(1, 0.25f);
        }
        // The shader value is the negated sum: -(-0.5 + 0) = 0.5 at the start and -(-0.5 - 0.5) =
        // 1 at the end. It rises by 0.125 per quarter second, stays at 1 for the delay of half a
        // second, and starts again after 1.5 seconds.
        Assert.Equal([0.5f, 0.625f, 0.75f, 0.875f, 1, 1, 0.5f, 0.625f], seen);
        animator.Enabled = false;
        Assert.Equal(0.5f, image.Material!["_Saturation"]);
    }

    [Fact]
    public void A_material_group_colours_its_images_together_and_restores_them_when_disabled()
    {
        Image first = new() { Color = new(1, 0, 0, 0.5f) }, second = new() { Color = new(0, 1, 0) }, other = new() { Color = new(0, 0, 1) };
        SceneObject one = new("one") { first }, two = new("two") { second }, apart = new("apart") { other };
        var material = new DynamicMaterialGroup { IgnoreSceneObjects = [apart] };
        Scenes.Active.Add(new SceneObject("group") { one, two, apart, material, new AlphaGroup() });
        // Before a colour is set, the group reports the colour of its first image.
        Assert.Equal(first.Color, material.Color);
        material.Color = Color.Black;
        material.Operation = new() { Saturation = -1 };
        Assert.Equal((Color.Black, Color.Black, new Color(0, 0, 1)), (first.Color, second.Color, other.Color));
        Assert.True(first.Material != null && first.Material == second.Material && other.Material == null);
        material.Enabled = false;
        // The images had different colours, so the group must restore them one by one and not from
        // a single stored colour.
        Assert.Equal((new Color(1, 0, 0, 0.5f), new Color(0, 1, 0), null), (first.Color, second.Color, first.Material));
        Frame();
        // The alpha is 0.5 right after the restore and becomes 1 in the next frame, with the
        // AlphaGroup on the same object.
        Assert.Equal(1, first.Color.A);
    }

    [Fact]
    public void A_ShinyAnimator_without_a_dynamic_material_logs_one_warning()
    {
        var image = Show(new ShinyAnimator());
        // Ten frames show that the warning is not repeated in each frame. It names the scene
        // object, which Show calls picture.
        Frame(10);
        Assert.Null(image.Material);
        Assert.Single(GameLog.LastLines, line => line.Contains("picture has no dynamic material"));
    }
}
