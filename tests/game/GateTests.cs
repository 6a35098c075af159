namespace Tests;

public class GateTests : ModeTest
{
    const string Feature = "BoostBox";
    const int OpensAt = 4;

    sealed class Follower : Component, INotifyOnFeatureUnlock
    {
        public int Told { get; private set; }
        public void OnFeatureUnlocked() => Told++;
    }

    (SceneObject Place, Follower Follower) Add(UnlockType type, CanvasGroup? group = null)
    {
        var follower = new Follower();
        var sceneObject = new SceneObject("gate", Rect.Fill()) { follower };
        if (group != null) sceneObject.Add(group);
        sceneObject.Add(new HideUntilUnitDiscovered { FeatureID = Feature, UnlockMode = type, CanvasGroup = group });
        Screen.Add(sceneObject);
        return (sceneObject, follower);
    }

    static void Discover(int level)
    {
        var mode = GameMode.Current!;
        mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = level;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(level, mode.Definition));
    }

    [Fact]
    public void A_gate_opens_with_its_unit_and_tells_it_once()
    {
        Play(Skins.Cars);
        var group = new CanvasGroup();
        var (sceneObject, follower) = Add(UnlockType.ExclusiveToMainGameMode);
        var (_, beside) = Add(UnlockType.ExclusiveToMainGameMode, group);
        Discover(OpensAt - 1);
        Assert.Equal((false, 0, 0), (sceneObject.Active, group.Alpha, follower.Told));
        Discover(OpensAt);
        Discover(OpensAt + 1);
        Assert.Equal((true, 1, 1, 1), (sceneObject.Active, group.Alpha, follower.Told, beside.Told));
    }

    [Fact]
    public void The_banner_shows_a_picture_of_the_mode_and_none_without_a_name()
    {
        Play(Skins.Cars);
        var icon = ElementIds.ForCode.Value.SpeedUpIcon;
        Assert.True(Skins.Cars.Value.Elements.TryGet(icon, out var turbo));
        var preset = new FeatureUnlockPreset { FeatureName = "turbo", FeatureIconID = icon, FeatureIconFallback = Sprite.Empty, FlyInTarget = Screen };
        Assert.Equal((turbo, true), (preset.FeatureIcon, preset.IsValid));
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
    public void In_an_event_it_depends_on_the_gate(UnlockType type, int foundInMain, int foundInEvent, bool isOpen)
    {
        Play(Skins.Cars);
        var (sceneObject, follower) = Add(type);
        Discover(foundInMain);
        int told = follower.Told;
        GameModeSaveData.GetSaveData(Mine.GemsLook.Value.EventGameModePrefix).Economy.CurrentLastUnitLevelDiscovered = foundInEvent;
        Play(Mine.GemsLook);
        Assert.Equal((isOpen, told), (sceneObject.Active, follower.Told));
    }
}
