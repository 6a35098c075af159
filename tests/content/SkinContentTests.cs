/*
 * Loops over the skins of the game and checks their entries for IDs, their replacement texts,
 * their units and the fit of their car parts. The tests share no state and can run in any order.
 * Sprites of units are tested indirectly, by copying the unit's templates and applying the unit to
 * the copies.
 */
namespace Tests;

/// <summary>Checks the skins of all game modes. New skins are found automatically.</summary>
public class SkinContentTests() : GameTest(GameStart.Assembly)
{
    [Fact]
    public void Each_skin_has_a_sprite_for_every_sprite_ID_and_a_colour_for_every_colour_ID()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
        {
            // TryGet returns false for a missing entry, so the message can name the ID and the
            // skin.
            Assert.All(Assets.All<GameModeSpriteID>(), id => Assert.True(skin.Elements.TryGet(id, out _), $"{id.Name} in {skin.Name}"));
            Assert.All(Assets.All<GameModeColorID>(), id => Assert.True(skin.Elements.TryGet(id, out _), $"{id.Name} in {skin.Name}"));
        }
    }

    [Fact]
    public void Each_text_that_a_skin_uses_instead_of_a_common_text_is_defined()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
            Assert.All(skin.TermOverrides.Values, term => Assert.True(Terms.Has(term), $"{term} in {skin.Name}"));
    }

    /// <summary>Each missing sprite is logged as an error, and that lets the test fail.</summary>
    [Fact]
    public void Each_unit_has_a_name_of_its_own_and_sprites_for_all_its_parts()
    {
        foreach (var skin in Assets.All<AGameModeSkin>())
        {
            // The count comes from GetUnitSkinCount and the numbers from UnitSkins, so this also
            // fails if the two disagree in length.
            Assert.Equal(Enumerable.Range(1, skin.GetUnitSkinCount()), skin.UnitSkins.Select(unit => unit.Number));
            Assert.Distinct(skin.UnitSkins.Select(unit => unit.DisplayName));
            // Each unit is applied to a fresh copy, so nothing from the previous unit can hide a
            // missing sprite.
            foreach (var unit in skin.UnitSkins)
                foreach (var template in new[] { skin.GetUnitTemplateInSlot(unit), skin.GetUnitTemplateOnTrack(unit) }.OfType<Template>())
                    template.CopyObject().Get<AUnitView>()!.ApplySkin(unit, null);
        }
    }

    [Fact]
    public void Car_parts_fit_the_body_of_their_own_car_and_the_wheels_also_fit_another_body_but_the_body_details_do_not()
    {
        var skins = Assets.All<AGameModeSkin>().ToList();
        foreach (var car in skins.SelectMany(skin => skin.UnitSkins).OfType<CarSkinDefinition>())
            Assert.All(car.WornParts, part => Assert.True(part.IsCompatibleWithBuild(car.Build!), $"{part.Name} on {car.DisplayName}"));
        var (hatch, van) = (CarLevels.All[4], CarLevels.All[6]);
        // A body detail belongs to certain builds, so the van must refuse the hatch's first one,
        // whereas the hatch's wheel has to fit both.
        Assert.False(hatch.BodyDetailLayers[0].BodyDetail.IsCompatibleWithBuild(van.Build!));
        Assert.True(hatch.Wheel!.IsCompatibleWithBuild(van.Build!));
    }
}
