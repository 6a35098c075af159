/*
 * Checks which parts an aircraft skin claims to have, and which parts appear when a copy of a body
 * template is given a skin. The views are judged by searching the scene for images and wing views,
 * so leftovers of an earlier skin are found too.
 */
namespace Tests;

public class PlaneTests : ModeTest
{
    /// <summary>
    /// The list starts with level 1, so index 7 holds the skin of level 8.
    /// </summary>
    static PlaneSkinDefinition Tiger => (PlaneSkinDefinition)AirShow.Look.Value.UnitSkins[7];

    [Theory]
    [InlineData(10, true, false)]
    [InlineData(12, false, true)]
    [InlineData(13, false, false)]
    public void PlaneSkinDefinition_HasPart_is_true_only_for_the_parts_that_the_aircraft_with_this_skin_has(int level, bool propeller, bool crest)
    {
        var plane = (PlaneSkinDefinition)AirShow.Look.Value.UnitSkins[level - 1];
        Assert.Equal((propeller, crest, true),
            (plane.HasPart(PlanePartType.Propeller), plane.HasPart(PlanePartType.TopAttachment), plane.HasPart(PlanePartType.Tail)));
    }

    [Fact]
    public void The_snout_of_the_tiger_aircraft_is_visible_even_in_the_top_view_on_the_track()
    {
        Tiger.Body.TopBodyTemplate.Copy(Screen).ApplySkin(Tiger, null);
        Assert.Contains(SceneObject.FindAll<Image>(), image => image.Sprite == AirShow.Art["units/bodies/tiger-muzzle-top"]);
    }

    [Fact]
    public void An_aircraft_view_that_is_reused_with_another_skin_shows_only_the_parts_of_the_new_skin()
    {
        var body = new UnitMaterial(Color.FromRgb(0x123456));
        // Shares the tiger's body, so one view can take both skins, but has a left wing template
        // only and no propeller. Wings and painted parts should therefore each drop from 2 to 1.
        var bare = new PlaneSkinDefinition
        {
            Number = 1,
            DisplayName = "",
            Body = Tiger.Body,
            BodyMaterial = body,
            Tail = Tiger.Tail,
            Wings = new() { LeftWingTemplate = Tiger.Wings!.GetLeftWingTemplate(UnitViewType.FrontInSlot) },
            WingsSkin = new(),
            DetailColors = new(),
        };
        Assert.Equal((true, false), (bare.HasPart(PlanePartType.WingLeft), bare.HasPart(PlanePartType.WingRight)));

        var view = Tiger.Body.BodyTemplate.Copy(Screen);
        // The tiger comes first because it creates the extra parts that the second skin must make
        // disappear.
        view.ApplySkin(Tiger, null);
        Assert.Equal((2, 2), (Wings(), Painted().Count));
        view.ApplySkin(bare, null);
        Assert.Equal(1, Wings());
        // The one painted part left is the tail, and its colour shows that it was repainted with
        // the new body material.
        Assert.Equal([body.Color], Painted());

        int Wings() => SceneObject.FindAll<PlaneWingView>().Count();

        // Returns the colours of the plane's tail and, if the plane has one, of its propeller.
        List<Color> Painted() => [.. SceneObject.FindAll<Image>().Where(image => image.Object.Name == "Painted").Select(image => image.Color)];
    }
}
