/*
 * Checks when a feature that is locked behind a unit level becomes visible, whom it notifies, and
 * what its unlock banner shows. Add puts a HideUntilUnitDiscovered and a counting listener into
 * one scene object, and Discover simulates progress in the running mode. A mode must have been
 * started with Play before either is used.
 */
namespace Tests;

public class GateTests : ModeTest
{
    const string Feature = "BoostBox";
    /// <summary>
    /// Must equal the unit level at which the game unlocks Feature, since the tests check the
    /// levels just below and above it.
    /// </summary>
    const int OpensAt = 4;

    sealed class Listener : Component, INotifyOnFeatureUnlock
    {
        public int Notifications { get; private set; }
        public void OnFeatureUnlocked() => Notifications++;
    }

    (SceneObject Gate, Listener Listener) Add(UnlockType type, CanvasGroup? group = null)
    {
        var listener = new Listener();
        var sceneObject = new SceneObject("gate", Rect.Fill()) { listener };
        if (group != null) sceneObject.Add(group);
        // The gate comes last, when the listener and the group are already in the object. With a
        // group, the tests look at its alpha instead of the object's active state.
        sceneObject.Add(new HideUntilUnitDiscovered { FeatureID = Feature, UnlockMode = type, CanvasGroup = group });
        Screen.Add(sceneObject);
        return (sceneObject, listener);
    }

    /// <summary>
    /// The level is saved before the event is triggered, so a handler that reads the save data
    /// finds the new level.
    /// </summary>
    static void Discover(int level)
    {
        var mode = GameMode.Current!;
        mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = level;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(level, mode.Definition));
    }

    [Fact]
    public void Discovering_the_unit_that_unlocks_a_feature_makes_the_feature_visible_and_notifies_its_listeners_only_once()
    {
        Play(Skins.Cars);
        var group = new CanvasGroup();
        var (sceneObject, listener) = Add(UnlockType.ExclusiveToMainGameMode);
        var (_, otherListener) = Add(UnlockType.ExclusiveToMainGameMode, group);
        Discover(OpensAt - 1);
        Assert.Equal((false, 0, 0), (sceneObject.Active, group.Alpha, listener.Notifications));
        Discover(OpensAt);
        // A further discovery must not notify the listeners again.
        Discover(OpensAt + 1);
        Assert.Equal((true, 1, 1, 1), (sceneObject.Active, group.Alpha, listener.Notifications, otherListener.Notifications));
    }

    /// <summary>
    /// Reports that it is ready whatever unit level the player has reached.
    /// </summary>
    sealed class UnlockedFeature : HideUntilUnitDiscovered
    {
        public override bool IsReadyToUnlock() => true;
    }

    [Fact]
    public void The_placeholder_of_a_feature_is_hidden_if_the_feature_is_unlocked_before_its_unit_level()
    {
        Play(Skins.Cars);
        SceneObject feature = new("feature"), placeholder = new("placeholder");
        feature.Add(new UnlockedFeature { FeatureID = Feature, Placeholder = placeholder });
        Screen.Add(placeholder);
        Screen.Add(feature);
        Assert.Equal((true, false), (feature.Active, placeholder.Active));
    }

    [Fact]
    public void An_unlock_banner_takes_its_icon_from_the_skin_and_is_invalid_without_a_name()
    {
        Play(Skins.Cars);
        var icon = ElementIds.ForCode.Value.SpeedUpIcon;
        Assert.True(Skins.Cars.Value.Elements.TryGet(icon, out var turbo));
        var preset = new FeatureUnlockPreset { FeatureName = "turbo", FeatureIconID = icon, FeatureIconFallback = Sprite.Empty, FlyInTarget = Screen };
        Assert.Equal((turbo, true), (preset.FeatureIcon, preset.IsValid));
        // The icon from the skin takes precedence over the fallback, and an icon set in code takes
        // precedence over both.
        preset.OverrideFeatureIcon(Sprites.Lock);
        Assert.Equal(Sprites.Lock, preset.FeatureIcon);
        Assert.False(new FeatureUnlockPreset { FeatureName = "", FeatureIconFallback = turbo, FlyInTarget = Screen }.IsValid);
    }

    [Theory]
    [InlineData(UnlockType.ExclusiveToMainGameMode, OpensAt, OpensAt, false)]
    [InlineData(UnlockType.UnlockByMainGameMode, OpensAt, 1, true)]
    [InlineData(UnlockType.UnlockByMainGameMode, 1, OpensAt, false)]
    [InlineData(UnlockType.EachGameModeSeparately, OpensAt, 1, false)]
    [InlineData(UnlockType.EachGameModeSeparately, 1, OpensAt, true)]
    public void The_unlock_type_of_a_feature_decides_whether_progress_in_the_main_game_mode_unlocks_the_feature_in_an_event(
        UnlockType type, int foundInMain, int foundInEvent, bool isOpen)
    {
        Play(Skins.Cars);
        var (sceneObject, listener) = Add(type);
        Discover(foundInMain);
        // The count is taken before the change of mode, because a gate that opens through that
        // change must not notify its listeners.
        int notifications = listener.Notifications;
        // The event's progress is written directly to its save data, without a discovery event. It
        // matters only for EachGameModeSeparately; UnlockByMainGameMode looks at the main mode,
        // and ExclusiveToMainGameMode keeps the feature hidden in an event even if both modes have
        // reached the level.
        GameModeSaveData.GetSaveData(Mine.GemsLook.Value.EventGameModePrefix).Economy.CurrentLastUnitLevelDiscovered = foundInEvent;
        Play(Mine.GemsLook);
        Assert.Equal((isOpen, notifications), (sceneObject.Active, listener.Notifications));
    }
}
