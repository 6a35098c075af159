namespace Tests;

public class DynamicMaterialTests : GameTest
{
    static Image Show(params ReadOnlySpan<Component> parts)
    {
        var image = new Image();
        var place = new SceneObject("picture", Rect.Centre(10, 10)) { image };
        foreach (var part in parts) place.Add(part);
        Scenes.Active.Add(place);
        return image;
    }

    [Fact]
    public void A_picture_has_a_material_of_its_own_only_while_it_needs_one()
    {
        var material = new DynamicMaterial();
        var image = Show(material);
        material.Color = Color.Black;
        Assert.Equal((null, Color.Black), (image.Material, image.Color));
        material.Operation = new() { Contrast = 0.2f };
        Assert.Equal(3, image.Material!["_Contrast"]);
        material.Offset = new() { Contrast = -0.2f };
        Assert.Null(image.Material);
        material.IsShiny = true;
        Assert.NotNull(image.Material);
        material.Enabled = false;
        Assert.Null(image.Material);
    }

    [Fact]
    public void An_animation_adds_to_the_look_at_rest_and_takes_that_back()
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
            seen.Add(MathF.Round(image.Material!["_Saturation"], 3));
            Frame(1, 0.25f);
        }
        Assert.Equal([0.5f, 0.625f, 0.75f, 0.875f, 1, 1, 0.5f, 0.625f], seen);
        animator.Enabled = false;
        Assert.Equal(0.5f, image.Material!["_Saturation"]);
    }

    [Fact]
    public void A_group_is_tinted_and_faded_as_one_and_takes_its_own_colours_back()
    {
        Image first = new() { Color = new(1, 0, 0, 0.5f) }, second = new() { Color = new(0, 1, 0) }, other = new() { Color = new(0, 0, 1) };
        SceneObject one = new("one") { first }, two = new("two") { second }, apart = new("apart") { other };
        var material = new DynamicMaterialGroup { IgnoreSceneObjects = [apart] };
        Scenes.Active.Add(new SceneObject("group") { one, two, apart, material, new AlphaGroup() });
        Assert.Equal(first.Color, material.Color);
        material.Color = Color.Black;
        material.Operation = new() { Saturation = -1 };
        Assert.Equal((Color.Black, Color.Black, new Color(0, 0, 1)), (first.Color, second.Color, other.Color));
        Assert.True(first.Material != null && first.Material == second.Material && other.Material == null);
        material.Enabled = false;
        Assert.Equal((new Color(1, 0, 0, 0.5f), new Color(0, 1, 0), null), (first.Color, second.Color, first.Material));
        Frame();
        Assert.Equal(1, first.Color.A);
    }

    [Fact]
    public void A_light_without_a_material_to_run_over_is_told_once()
    {
        var image = Show(new ShinyAnimator { ShinyTexture = Sprite.Empty });
        Frame(10);
        Assert.Null(image.Material);
        Assert.Single(GameLog.LastLines, line => line.Contains("picture has no dynamic material"));
    }
}
