using System.Reflection;

namespace Tests;

/// <summary>What holds in every world that opens as an event, whoever adds it: nothing has to be listed here.</summary>
public class WorldTests : SteadyPlayerTest
{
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
        Assert.Distinct(All.Values.Select(definition => definition.Value.Order));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void A_world_pays_what_it_promises_and_leaves_nothing_behind(string name)
    {
        const double seconds = 60, away = 20;
        const float usual = 1 / 60f, slow = 1 / 3f;
        Visit(name);
        var (world, skin) = (Mode.Definition, Mode.GameModeSkin);
        Assert.True(skin.GetUnitSkinCount() >= Mode.Economy.EconomyDefinition.GetMaxUnitLevel());
        Assert.All(skin.UnitSkins, unit => Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite()));

        Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        for (int i = 0; i < 2; i++)
        {
            var unit = Mode.SlotContentManager.AddUnitToSlot(3, Slots[i])!;
            if (!unit.IsEarning) unit.IsEarning = true;
        }
        foreach (var (isTurbo, frame, isLeft) in new[] { (false, usual, false), (false, usual, true), (true, usual, false), (true, slow, true) })
        {
            if (isTurbo) Mode.EarningArea.DoubleSpeed.AddTimeOrStart((float)(2 * seconds));
            double before = Money, due = seconds * Mode.EarningArea.GetEarningsPerSec(includeMultipliers: true), end = Run.Clock.UnscaledNow + seconds;
            if (isLeft)
            {
                Wait(away);
                Change(GameMode.Main!);
                Wait(away);
                Change(world);
            }
            while (Run.Clock.UnscaledNow < end) Frame(seconds: frame);
            float lap = SceneObject.FindAll<EarningUnit>().Max(unit => unit.SecPerLoop);
            Assert.InRange((Money - before) / due, 1 - lap / seconds, 1 + 2 * lap / seconds);
        }
        Assert.Same(skin, Mode.GameModeSkin);
        Assert.All(SceneObject.FindAll<FinishLine>(), line => Assert.Equal(skin.PrimaryCurrencySkin.ParticleSprite, line.ParticleSystem!.Sprite));

        Change(GameMode.Main!);
        if (skin.IsRequiresPrerendering) Assert.All(skin.UnitSkins, unit => Assert.Equal(Sprite.Empty, unit.SpriteFront));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void Ten_minutes_of_play_bring_a_world_on_and_no_coin_is_lost(string name)
    {
        Visit(name);
        KeepAccounts();
        Play(Move, seconds: 600);
        AssertNoCoinIsLost();
        AssertConsistent();
        Assert.InRange(Mode.Economy.CurrentLastUnitLevelDiscovered, 6, 12);
    }

    /// <summary>Once before the unit is on the stage, and once before the light over it has gone out.</summary>
    [Theory, MemberData(nameof(Worlds))]
    public void A_new_unit_is_shown_to_its_end_to_whoever_minimises_the_game_meanwhile(string name)
    {
        WriteRemoteValues("""{"allow_skip_merge_anim": false}""");
        Visit(name);
        foreach (double moment in (double[])[0.5, 0.92])
        {
            Mode.SlotContentManager.ClearAllSlots();
            for (int i = 0; i < 2; i++) Mode.SlotContentManager.AddUnitToSlot(Mode.Economy.CurrentLastUnitLevelDiscovered, Slots[i]);
            Advance(1); // animals seek room
            Drag(Slots[0].Object, Slots[1].Object);
            Advance(moment);
            MinimiseFor(TimeSpan.FromSeconds(10));
            var window = SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!;
            Until(() => window.CloseButton.Active);
            Advance(1);
            var stage = window.GetInChildren<BuildAnimTemplate>()!;
            Assert.Equal((1, 1), (stage.UnitName.Object.LocalScale.X, stage.BuildWrapper.Parent!.Parent!.LocalScale.X));
            Tap(window.GetInChildren<CloseWindowButton>()!);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
    }

    /// <summary>Whoever plays no event pays for none.</summary>
    /// <param name="runs">Whether an event does.</param>
    [Theory, InlineData(false), InlineData(true)]
    public void A_start_makes_only_the_looks_that_it_shows(bool runs)
    {
        if (runs)
        {
            Start();
            Discover(6);
            Time.Move(EventManager.Instance!.GetSecondsRemaining());
            Until(() => EventManager.Instance!.CurrentEvent != null);
            Restart();
        }
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsFinished);
        Advance(3);
        AGameModeSkin[] shown = runs ? [Skins.Cars, EventManager.Instance!.CurrentEvent!.GameModeSkin] : [Skins.Cars];
        Assert.Equivalent(shown, Made<AGameModeSkin>(), strict: true);
        Assert.Equal(shown.SelectMany(skin => skin.Music.Concat(skin.TurboMusic)).Distinct().Count(), Made<AttributedSong>().Count);

        static List<T> Made<T>() => [.. Run.Current.Assets.OfType<T>()];
    }

    void Visit(string name)
    {
        Start();
        var world = All[name].Value;
        EventManager.RefreshEventSkin(world);
        Change(world.GameModeDefinition);
    }

    /// <summary>Views go from unit to unit. Wings, tails and wheels of the one before must not stay.</summary>
    [Theory, MemberData(nameof(Worlds))]
    public void A_view_that_has_shown_all_units_shows_the_first_one_again_as_a_fresh_one_does(string name)
    {
        var skin = All[name].Value.GameModeSkin;
        foreach (var template in new[] { skin.GetUnitTemplateInSlot(skin.UnitSkins[0]), skin.GetUnitTemplateOnTrack(skin.UnitSkins[0]) })
        {
            if (template == null) continue;
            AUnitView fresh = Show(), used = Show();
            foreach (var unit in skin.UnitSkins) used.ApplySkin(unit, null);
            foreach (var view in new[] { fresh, used }) view.ApplySkin(skin.UnitSkins[0], null);
            Assert.Equal(Describe(fresh), Describe(used));

            AUnitView Show()
            {
                var sceneObject = new SceneObject("place", Rect.Centre(256, 256));
                Scenes.Active.Add(sceneObject);
                return template.CopyObject(sceneObject).Get<AUnitView>()!;
            }
        }
    }

    static List<(string Path, Sprite? Sprite, Color Color, Rect Place)> Describe(AUnitView view)
    {
        var images = new List<Image>();
        view.Object.GetComponentsWithChildren(images);
        return [.. images.Where(image => image.Enabled).Select(image => (image.Object.Path, image.Sprite, image.Color, image.Object.Rect))];
    }
}
