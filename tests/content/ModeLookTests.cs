/*
 * Goes through the skins that Assets.All returns and checks that their lookups succeed, their
 * replacement texts exist and their units can be drawn. Asserts catch missing entries and wrong
 * numbers, while missing pictures show only in the log. The last test also compares two fixed
 * cars, so it depends on the order of CarLevels.All.
 */
namespace Tests;

/// <summary>What holds for the look of every mode, whoever adds one: nothing has to be listed here.</summary>
public class ModeLookTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void Each_look_shows_something_for_every_id()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
        {
            Assert.All(Assets.All<GameModeSpriteID>(), id => Assert.True(skin.Elements.TryGet(id, out _), $"{id.Name} in {skin.Name}"));
            Assert.All(Assets.All<GameModeColorID>(), id => Assert.True(skin.Elements.TryGet(id, out _), $"{id.Name} in {skin.Name}"));
        }
    }

    [Fact]
    public void Each_look_has_the_words_that_it_names()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
            Assert.All(skin.TermOverrides.Values, term => Assert.True(Terms.Has(term), $"{term} in {skin.Name}"));
    }

    /// <summary>Parts without a picture would be logged.</summary>
    [Fact]
    public void Each_unit_has_a_name_and_pictures_of_its_parts()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
        {
            // Unit numbers have to run from 1 to the skin's count in order and without gaps: three
            // units must give 1, 2, 3.
            Assert.Equal(Enumerable.Range(1, skin.GetUnitSkinCount()), skin.UnitSkins.Select(unit => unit.Number));
            Assert.Distinct(skin.UnitSkins.Select(unit => unit.DisplayName));
            // A skin may have no template for the slot or the track; OfType drops such nulls
            // before a copy is made.
            foreach (var unit in skin.UnitSkins)
                foreach (var template in new[] { skin.GetUnitTemplateInSlot(unit), skin.GetUnitTemplateOnTrack(unit) }.OfType<Template>())
                    template.CopyObject().Get<AUnitView>()!.ApplySkin(unit, null);
        }
    }

    [Fact]
    public void Parts_of_cars_fit_the_bodies_that_wear_them_and_no_others()
    {
        var looks = Assets.All<AGameModeSkin>().ToList();
        foreach (var car in looks.SelectMany(skin => skin.UnitSkins).OfType<CarSkinDefinition>())
            Assert.All(car.WornParts, part => Assert.True(part.IsCompatibleWithBuild(car.Build!), $"{part.Name} on {car.DisplayName}"));
        // Indexes start at 0, so these are the cars numbered 5 and 7.
        var (hatch, van) = (CarLevels.All[4], CarLevels.All[6]);
        Assert.False(hatch.BodyDetailLayers[0].BodyDetail.IsCompatibleWithBuild(van.Build!));
        Assert.True(hatch.Wheel!.IsCompatibleWithBuild(van.Build!));
    }
}
