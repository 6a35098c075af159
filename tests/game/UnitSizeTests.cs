/*
 * Checks how the visible units influence each other's drawn size. Units register a size with the
 * shared UnitRelativeSizeHelper, and GetAdjustedScale shrinks a unit in relation to the largest
 * registered size. Tanks have a lower limit for this ratio, while robots are rendered
 * independently of it.
 */
namespace Tests;

/// <summary>Tests the sizes at which units are drawn. For example, a light tank is drawn smaller while a heavy tank is visible.</summary>
public class UnitSizeTests : ModeTest
{
    static UnitRelativeSizeHelper Shown => UnitRelativeSizeHelper.Instance;

    [Fact]
    public void A_tank_is_drawn_smaller_while_a_heavier_tank_is_visible_but_keeps_about_two_thirds_of_its_size()
    {
        var skin = Battlefield.NightLook.Value;
        skin.AutoSetUpRelativeSizes(0.25f);
        var (light, heavy) = (skin.UnitSkins[0], skin.UnitSkins[^1]);
        RelativeSize lightSize = Screen.Add(new RelativeSize()), heavySize = Screen.Add(new RelativeSize());
        lightSize.RegisterSize(light);
        Assert.Equal(1, light.GetAdjustedScale());
        heavySize.RegisterSize(heavy);
        // With a step of 0.25 between tanks, the light one would become too small, so its scale is
        // held at 0.66.
        Assert.Equal((0.66f, 1), (light.GetAdjustedScale(), heavy.GetAdjustedScale()));
        skin.AutoSetUpRelativeSizes(0.02f);
        skin.MultiplyAllSizes(2);
        // The heavy tank is registered again because its size has changed since the first
        // registration.
        heavySize.RegisterSize(heavy);
        // The ratio 1 / 1.22 is about 0.82 and thus above the limit of 0.66, so it applies
        // unchanged. Doubling the sizes makes it about 1.64.
        Assert.Equal((2 / 1.22f, 2), (light.GetAdjustedScale(), heavy.GetAdjustedScale()));
        lightSize.UnregisterSize();
        heavySize.UnregisterSize();
        // The helper is shared, so a size that stayed registered would go on shrinking lighter
        // units.
        Assert.Equal(0, Shown.CurrentMaxSize);
    }

    [Fact]
    public void During_a_merge_two_tanks_are_drawn_smaller_than_usual_until_the_heavier_new_tank_replaces_them()
    {
        var skin = Battlefield.NightLook.Value;
        // A step of 1 makes the next tank so much larger that the limit of 0.66 applies during the
        // merge.
        skin.AutoSetUpRelativeSizes(1);
        var mode = Play(skin, CurrencyID.EventCoins);
        var (first, second) = (mode.SlotManager.Slots[0], mode.SlotManager.Slots[1]);
        foreach (var slot in new[] { first, second }) mode.SlotContentManager.AddUnitToSlot(1, slot);
        mode.SlotInteractionManager.MergeSlotContents(first, second);
        var merge = Find<SlotUnitMergeAnim>().Object;
        Assert.Equal(0.66f, merge.LocalScale.X);
        Frame(3);
        Assert.Equal(1, merge.LocalScale.X);
    }

    /// <summary>A robot's sprite is rendered once and reused, so it must not depend on the units that are visible at that moment.</summary>
    [Fact]
    public void A_robot_is_drawn_in_its_own_size_whatever_other_units_are_visible()
    {
        var mode = Play(Workshop.Look, CurrencyID.EventCoins);
        var robot = Workshop.Look.Value.UnitSkins[0];
        // Registers a size of 2 without showing a unit. It halves the adjusted scale of the robot
        // from 0.78 to 0.39, but the layers of the prerendered view must keep 0.78.
        Shown.RegisterUnitSize(2);
        var view = Workshop.Look.Value.GetUnitTemplateInSlot(robot)!.CopyObject(Screen).Get<PrerenderedIsometricView>()!;
        view.ApplySkin(robot, null);
        Assert.Equal((0.78f, 0.39f), (view.Layers.LocalScale.X, robot.GetAdjustedScale()));
        // The rendered sprite already contains the robot's size, so the unit in the slot is not
        // scaled a second time.
        Assert.Equal(1, mode.SlotContentManager.AddUnitToSlot(1, mode.SlotManager.Slots[0])!.GetScale());
    }

    [Fact]
    public void A_robot_in_a_slot_has_its_own_shadow_after_the_game_mode_is_loaded_again()
    {
        var mode = Play(Workshop.Look, CurrencyID.EventCoins);
        mode.SlotContentManager.AddUnitToSlot(4, mode.SlotManager.Slots[0]);
        Play(mode.Definition);
        // The content is fetched after the second Play, because the check concerns the unit that
        // loading has put into the slot. Level 4 belongs to the skin with index 3.
        var robot = (SlotUnitController)mode.SlotManager.Slots[0].Content!;
        Assert.Equal(Workshop.Look.Value.UnitSkins[3].CustomShadow, robot.Parts.Shadow.Sprite);
    }
}
