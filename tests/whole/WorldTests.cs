/*
 * Runs the same checks over every event world that the game's assembly declares. All finds their
 * definitions by reflection, Worlds hands the names to the theories, and each theory looks its
 * world up again by name. One theory plays a world for a minute and compares its income with the
 * promised rate. The other compares a unit view that has shown all skins with a new one, through
 * the images that Describe lists.
 */
using System.Reflection;
using Content;
using Engine;
using Game.Meta.Events;
using Game.Model.Modes;
using Game.Model.Wallet;
using Game.Visuals.Units;

namespace Tests;

/// <summary>What holds in every world that opens as an event, whoever adds it: nothing has to be listed here.</summary>
public class WorldTests : WholeGameTest
{
    /// <summary>
    /// Takes static fields of exactly this type, public or not, under keys such as "Type.Field". A
    /// new world is tested as soon as it has such a field. One held in a property or in another
    /// assembly would not be found.
    /// </summary>
    static readonly Dictionary<string, Asset<EventDefinition>> All = (
        from type in GameStart.Assembly.GetTypes()
        from member in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where member.FieldType == typeof(Asset<EventDefinition>)
        select member).ToDictionary(member => $"{member.DeclaringType!.Name}.{member.Name}", member => (Asset<EventDefinition>)member.GetValue(null)!);

    public static TheoryData<string> Worlds => [.. All.Keys];

    [Fact]
    public void Each_has_a_name_and_a_turn_of_its_own()
    {
        Assert.Distinct(All.Values.Select(definition => definition.Value.EventID));
        Assert.Distinct(All.Values.Select(definition => definition.Value.Turn));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void A_world_pays_what_it_promises_and_leaves_nothing_behind(string name)
    {
        const double seconds = 60;
        Start();
        var world = All[name].Value;
        EventManager.RefreshEventSkin(world);
        Change(world.GameModeDefinition);
        var look = Mode.GameModeSkin;
        // Each level up to the highest needs a skin of its own.
        Assert.True(look.GetUnitSkinCount() >= Mode.Economy.EconomyDefinition.GetMaxUnitLevel());
        Assert.All(look.UnitSkins, unit => Assert.NotEqual(Sprite.Empty, unit.SpriteFront));

        Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        for (int i = 0; i < 2; i++)
        {
            var unit = Mode.SlotContentManager.AddUnitToSlot(3, Places[i])!;
            // A unit may already earn once it is placed. Both have to, so that the rate below
            // covers two.
            if (!unit.IsEarning) unit.IsEarning = true;
        }
        double before = Currency.Instance!.GetCurrency(CurrencyID.EventCoins), due = seconds * Mode.EarningArea.GetEarningsPerSec(includeMultipliers: true);
        // The slowest unit sets how far the income may stray from the rate.
        float lap = SceneObject.All<Game.Earning.Road.EarningUnit>().Max(unit => unit.SecPerLoop);
        Advance(seconds);
        // Money comes when a lap is finished, so the sum moves in steps. With laps of 6 s, 6/60 =
        // 0.1, and from 0.9 to 1.2 times the sum due is accepted.
        Assert.InRange((Currency.Instance.GetCurrency(CurrencyID.EventCoins) - before) / due, 1 - lap / seconds, 1 + 2 * lap / seconds);

        Change(GameMode.Main!);
        // Skins whose pictures are rendered in advance must have given them up once the world is
        // left.
        if (look.IsRequiresPrerendering) Assert.All(look.UnitSkins, unit => Assert.Equal(Sprite.Empty, unit.SpriteFront));
    }

    /// <summary>Views go from unit to unit. Wings, tails and wheels of the one before must not stay.</summary>
    [Theory, MemberData(nameof(Worlds))]
    public void A_view_that_has_shown_all_units_shows_the_first_one_again_as_a_fresh_one_does(string name)
    {
        var look = All[name].Value.GameModeSkin;
        foreach (var template in new[] { look.GetUnitTemplateInSlot(look.UnitSkins[0]), look.GetUnitTemplateOnTrack(look.UnitSkins[0]) })
        {
            // A look may lack one of the two templates. There is nothing to compare then.
            if (template == null) continue;
            AUnitView fresh = Show(), used = Show();
            foreach (var unit in look.UnitSkins) used.ApplySkin(unit, null);
            // Only now does the fresh view get its first skin, the same that the used one gets
            // last.
            foreach (var view in new[] { fresh, used }) view.ApplySkin(look.UnitSkins[0], null);
            Assert.Equal(Describe(fresh), Describe(used));

            AUnitView Show()
            {
                // Name and rectangle are the same for both views, because Describe compares paths
                // and positions as well.
                var place = new SceneObject("place", Rect.Centre(256, 256));
                Scenes.Active.Add(place);
                return template.CopyObject(place).Get<AUnitView>()!;
            }
        }
    }

    static List<(string Path, Sprite? Sprite, Color Color, Rect Place)> Describe(AUnitView view)
    {
        var images = new List<Image>();
        view.Object.GetAllDown(images);
        // Disabled images are left out: what an earlier unit left behind matters only if it can be
        // seen.
        return [.. images.Where(image => image.Enabled).Select(image => (image.Object.Path, image.Sprite, image.Color, image.Object.Rect))];
    }
}
