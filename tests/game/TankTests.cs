/*
 * Checks how tanks behave on the battlefield: whether the firing animation survives hiding, how
 * smoothly a tank bobs on rough ground, whether a hidden tank earns, and which colour its parts
 * take. Three tests build the objects they need by hand, while the test of the lap starts a game
 * mode with Play and lets the earning area pay into the wallet. Time is advanced by Frame or
 * SimulateStep, and a view is inspected after the step that should have changed it.
 */
using System.Numerics;

namespace Tests;

public class TankTests : ModeTest
{
    static TankSkinDefinition Gumball => (TankSkinDefinition)Battlefield.Look.Value.UnitSkins[7];

    /// <summary>An animator loses its parameters when its object is deactivated, so the weapon has to set them again.</summary>
    [Fact]
    public void The_firing_animation_of_a_tank_weapon_resumes_when_a_hidden_tank_is_shown_again_and_ends_when_the_tank_stops_firing()
    {
        var tank = Gumball.ChassisTemplate.Copy(Screen);
        tank.ApplySkin(Gumball, isFiring: true);
        Frame();
        Assert.True(IsBlowing());
        tank.Object.Active = false;
        // ApplySkin is not called again after the tank is shown, so the second positive check can
        // pass only if the weapon restores the parameter itself.
        tank.Object.Active = true;
        Frame();
        Assert.True(IsBlowing());
        tank.ApplySkin(Gumball, isFiring: false);
        Frame();
        Assert.False(IsBlowing());

        // Single throws unless exactly one weapon view is found, so a leftover or missing weapon
        // also fails the test.
        static bool IsBlowing() => SceneObject.FindAll<FullAutoWeaponView>().Single().WeaponAnimator.Is(FullAutoWeaponView.IsFiring);
    }

    sealed class Speed : AReferencedFloat
    {
        public float Now { get; set; } = 1;
        public override float Value => Now;
    }

    [Fact]
    public void A_tank_on_rough_ground_does_not_jump_when_its_slot_has_moved_or_turbo_begins()
    {
        var speed = new Speed();
        SceneObject sceneObject = new("Place", Rect.Centre(10, 10)), tank = new("Tank", Rect.Centre(10, 10));
        sceneObject.Add(tank);
        // The curve starts and ends at 0 with its peak of 1 in the middle, so consecutive bumps
        // join without a step.
        sceneObject.Add(new FakeTerrainBumpsAnimator
        {
            Root = sceneObject,
            TargetTransform = tank,
            TerrainBumpsCurve = new(new(0, 0), new(0.5f, 1), new(1, 0)),
            SpeedSource = speed,
        });
        Screen.Add(sceneObject);
        float highest = 0;
        // Simulates one second in 100 frames. At frame 30 the parent moves sideways, and at frame
        // 60 the speed triples; neither may change the height by more than 0.6 within a frame.
        for (int frame = 0; frame < 100; frame++)
        {
            if (frame == 30) sceneObject.AnchoredPosition += new Vector3(123.4f, 0, 0);
            if (frame == 60) speed.Now = 3;
            float before = tank.AnchoredPosition.Y;
            Frame(seconds: 0.01f);
            Assert.InRange(MathF.Abs(tank.AnchoredPosition.Y - before), 0, 0.6f);
            highest = MathF.Max(highest, tank.AnchoredPosition.Y);
        }
        // Proves that the tank does bob. Without this check, a motionless tank would pass.
        Assert.InRange(highest, 4, 5);
    }

    /// <summary>A new tank is hidden until the animation of its merge has ended, which can take longer than the lap of a fast tank.</summary>
    [Fact]
    public void A_tank_that_finishes_a_lap_while_it_is_hidden_earns_its_money_without_an_error()
    {
        var mode = Play(Battlefield.Look);
        var tank = mode.SlotContentManager.AddUnitToSlot(1, mode.SlotManager.Slots[0])!;
        tank.Object.Active = false;
        double before = Wallet.GetCurrency(CurrencyID.Coins);
        // The step lasts exactly as long as one lap, so the inactive tank completes a lap within a
        // single call.
        mode.EarningArea.SimulateStep(mode.EarningArea.GetEarningUnit(tank)!.SecPerLoop);
        Assert.True(Wallet.GetCurrency(CurrencyID.Coins) > before);
        AssertNoFaults();
    }

    [Fact]
    public void A_part_of_a_tank_takes_the_colour_of_the_hull_unless_it_has_its_own()
    {
        UnitMaterial red = new(Color.FromRgb(0xFF0000)), blue = new(Color.FromRgb(0x0000FF));
        var images = new Image[4];
        var view = new SceneObject("tower", Rect.Fill()).Add(new TankTowerView
        {
            ColorableParts = [.. "abcd".Select((name, i) => new ColorablePart($"{name}", [images[i] = new SceneObject("part", Rect.Fill()).Add(new Image())]))],
        });
        Scenes.Active.Add(view.Object);
        // There are five entries for four parts. Parts a and d have their own red; b has no entry
        // and c has UseMaterial off, so both take the blue of the hull. The fifth entry has no
        // part, and UpdateList must drop it.
        var colors = new MultiColorablePartsSkin(red, null, new(red, UseMaterial: false), red, red);
        colors.UpdateList(view);
        Assert.Equal("a b c d", string.Join(' ', colors.ColorList.Select(color => color.GetPartName())));
        view.ApplySkin(colors, blue, view.Object.Add(new PaintAnim { PaintMap = Sprite.White }));
        Assert.Equal([red.Color, blue.Color, blue.Color, red.Color], images.Select(image => image.Color));
    }
}
