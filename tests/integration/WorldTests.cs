/*
 * Plays the event worlds and checks their earnings, progress, pop-ups, asset use and unit views.
 * The dictionary of definitions supplies the theories with names, and each theory looks its
 * definition up again by that name. Tests that play in a world begin with Visit, which starts the
 * game, sets the skin and then changes the mode. The test of reused views works on skins and
 * templates without starting the game, and the start-up test calls GameStart.Begin itself so that
 * it can inspect what was created.
 */
using System.Reflection;

namespace Tests;

/// <summary>Tests all worlds that open as events. They are found by reflection, so new worlds need not be listed here.</summary>
public class WorldTests : SteadyPlayerTest
{
    /// <summary>
    /// The key joins the declaring type and the field name, because a field name alone may occur in
    /// several types. A duplicate key would make ToDictionary throw. A field counts only if its
    /// type is exactly Asset&lt;EventDefinition&gt;, whether it is public or not.
    /// </summary>
    static readonly Dictionary<string, Asset<EventDefinition>> All = (
        from type in GameStart.Assembly.GetTypes()
        from member in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where member.FieldType == typeof(Asset<EventDefinition>)
        select member).ToDictionary(member => $"{member.DeclaringType!.Name}.{member.Name}", member => (Asset<EventDefinition>)member.GetValue(null)!);

    public static TheoryData<string> Worlds => [.. All.Keys];

    [Fact]
    public void No_two_limited_time_events_have_the_same_event_ID_or_the_same_position_in_the_order_of_events()
    {
        Assert.Distinct(All.Values.Select(definition => definition.Value.EventID));
        Assert.Distinct(All.Values.Select(definition => definition.Value.Order));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void Each_limited_time_event_pays_its_earnings_per_second_and_unloads_its_sprites_when_the_player_leaves(string name)
    {
        const double seconds = 60, away = 20;
        const float usual = 1 / 60f, slow = 1 / 3f;
        Visit(name);
        var (world, skin) = (Mode.Definition, Mode.GameModeSkin);
        // A skin with fewer units than the highest level would leave the last levels without a
        // picture.
        Assert.True(skin.GetUnitSkinCount() >= Mode.Economy.EconomyDefinition.GetMaxUnitLevel());
        Assert.All(skin.UnitSkins, unit => Assert.NotEqual(Sprite.Empty, unit.GetFrontSprite()));

        Mode.Economy.CurrentLastUnitLevelDiscovered = 3;
        for (int i = 0; i < 2; i++)
        {
            var unit = Mode.SlotContentManager.AddUnitToSlot(3, Slots[i])!;
            if (!unit.IsEarning) unit.IsEarning = true;
        }
        // The rounds cover staying and leaving, with and without turbo. The last one also uses
        // frames of a third of a second, in which a unit moves much further per step.
        foreach (var (isTurbo, frame, isLeft) in new[] { (false, usual, false), (false, usual, true), (true, usual, false), (true, slow, true) })
        {
            // The boost lasts twice as long as the measurement, so it cannot run out before the
            // round ends.
            if (isTurbo) Mode.EarningArea.DoubleSpeed.AddTimeOrStart((float)(2 * seconds));
            // The rate is read after the boost has started. The end is fixed before the player
            // leaves, so the 20 seconds in the main mode belong to the 60 seconds and must be paid
            // too.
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
            // The tolerance depends on the slowest lap, because a measurement can begin and end in
            // the middle of one. With a lap of 6 seconds, the ratio may lie between 0.9 and 1.2.
            Assert.InRange((Money - before) / due, 1 - lap / seconds, 1 + 2 * lap / seconds);
        }
        Assert.Same(skin, Mode.GameModeSkin);
        Assert.All(SceneObject.FindAll<FinishLine>(), line => Assert.Equal(skin.PrimaryCurrencySkin.ParticleSprite, line.ParticleSystem!.Sprite));

        Change(GameMode.Main!);
        // Only skins that need prerendering have to give up their front sprites, and only after
        // the change to another mode.
        if (skin.IsRequiresPrerendering) Assert.All(skin.UnitSkins, unit => Assert.Equal(Sprite.Empty, unit.SpriteFront));
    }

    [Theory, MemberData(nameof(Worlds))]
    public void Ten_minutes_of_play_lead_to_better_units_in_each_limited_time_event_and_lose_no_coins(string name)
    {
        Visit(name);
        StartCountingMoney();
        Play(Move, seconds: 600);
        AssertNoCoinIsLost();
        AssertConsistent();
        // The lower limit catches a world in which progress stalls, the upper limit one in which
        // it is far too fast.
        Assert.InRange(Mode.Economy.CurrentLastUnitLevelDiscovered, 6, 12);
    }

    /// <summary>
    /// The game is minimised at two moments: before the new unit appears, and before the light effect at its arrival has ended.
    /// </summary>
    [Theory, MemberData(nameof(Worlds))]
    public void The_presentation_of_a_new_unit_reaches_its_end_even_if_the_game_is_minimised(string name)
    {
        // The value must be written before Visit starts the game. The animation has to run in
        // full, or the moments below would not fall within it.
        WriteRemoteValues("""{"allow_skip_merge_anim": false}""");
        Visit(name);
        foreach (double moment in (double[])[0.5, 0.92])
        {
            // Empty slots let the second round merge two units of the level that the first round
            // discovered, which again leads to an undiscovered unit.
            Mode.SlotContentManager.ClearAllSlots();
            for (int i = 0; i < 2; i++) Mode.SlotContentManager.AddUnitToSlot(Mode.Economy.CurrentLastUnitLevelDiscovered, Slots[i]);
            Advance(1); // in the zoo, the animals first move apart
            Drag(Slots[0].Object, Slots[1].Object);
            Advance(moment);
            MinimiseFor(TimeSpan.FromSeconds(10));
            var window = SceneObject.FindFirst<NewUnitDiscoveredWindowController>()!;
            Until(() => window.CloseButton.Active);
            Advance(1);
            var stage = window.GetInChildren<BuildAnimTemplate>()!;
            // An animation that was cut off midway would leave the name or the stage at a scale
            // other than 1.
            Assert.Equal((1, 1), (stage.UnitName.Object.LocalScale.X, stage.BuildWrapper.Parent!.Parent!.LocalScale.X));
            Tap(window.GetInChildren<CloseWindowButton>()!);
            Until(() => UnitorGame.WindowMgr!.OpenedWindows.Count == 0);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void At_the_start_the_game_creates_only_the_skins_and_songs_of_the_main_game_mode_and_of_a_running_event(bool isEventRunning)
    {
        if (isEventRunning)
        {
            Start();
            Discover(6);
            // Moves the clock by the time that remains until the event begins. The restart below
            // then gives a run in which the event is already open at the start.
            Time.Move(EventManager.Instance!.GetSecondsRemaining());
            Until(() => EventManager.Instance!.CurrentEvent != null);
            Restart();
        }
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsFinished);
        Advance(3);
        AGameModeSkin[] shown = isEventRunning ? [Skins.Cars, EventManager.Instance!.CurrentEvent!.GameModeSkin] : [Skins.Cars];
        Assert.Equivalent(shown, Made<AGameModeSkin>(), strict: true);
        // Skins can share songs, and a skin can use a song for both normal and turbo play, so each
        // song is counted once.
        Assert.Equal(shown.SelectMany(skin => skin.Music.Concat(skin.TurboMusic)).Distinct().Count(), Made<AttributedSong>().Count);

        static List<T> Made<T>() => [.. Run.Current.Assets.OfType<T>()];
    }

    void Visit(string name)
    {
        Start();
        var world = All[name].Value;
        // The skin must be in place before the mode changes, since the world is visited even when
        // its event is not open.
        EventManager.RefreshEventSkin(world);
        Change(world.GameModeDefinition);
    }

    /// <summary>A view is reused for other units. No wings, tails or wheels of the previous unit may remain.</summary>
    [Theory, MemberData(nameof(Worlds))]
    public void A_reused_view_shows_a_unit_exactly_as_a_new_view_does(string name)
    {
        var skin = All[name].Value.GameModeSkin;
        foreach (var template in new[] { skin.GetUnitTemplateInSlot(skin.UnitSkins[0]), skin.GetUnitTemplateOnTrack(skin.UnitSkins[0]) })
        {
            // A skin may lack one of the two templates, and then there is nothing to compare.
            if (template == null) continue;
            AUnitView fresh = Show(), used = Show();
            // The used view passes through every unit before it returns to the first one, which
            // the fresh view shows directly. Anything that an earlier unit left behind makes the
            // two descriptions differ.
            foreach (var unit in skin.UnitSkins) used.ApplySkin(unit, null);
            foreach (var view in new[] { fresh, used }) view.ApplySkin(skin.UnitSkins[0], null);
            Assert.Equal(Describe(fresh), Describe(used));

            AUnitView Show()
            {
                // Both views get a place with the same name and area, because Describe compares
                // paths and rectangles.
                var sceneObject = new SceneObject("place", Rect.Centre(256, 256));
                Scenes.Active.Add(sceneObject);
                return template.CopyObject(sceneObject).Get<AUnitView>()!;
            }
        }
    }

    /// <summary>
    /// Lists the enabled images in the order of the hierarchy. A leftover image that is disabled
    /// does not count as a difference.
    /// </summary>
    static List<(string Path, Sprite? Sprite, Color Color, Rect Place)> Describe(AUnitView view)
    {
        var images = new List<Image>();
        view.Object.GetComponentsWithChildren(images);
        return [.. images.Where(image => image.Enabled).Select(image => (image.Object.Path, image.Sprite, image.Color, image.Object.Rect))];
    }
}
