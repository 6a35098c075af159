/*
 * Checks when tutorials start and that their completion is saved. Both tests run the whole game,
 * so Start comes before any access to the manager. Tutorials looks the service up again at each
 * access, which lets it follow a replaced manager or a restarted game.
 */
using Content.Modes;
using Engine;
using Framework.Core.Root;
using Game.Model.Saves;
using Game.Tutorials;
using Game.Tutorials.Engine;

namespace Tests;

public class TutorialTests : WholeGameTest
{
    static UnitorTutorialsManager Tutorials => (UnitorTutorialsManager)AGame.Service<ITutorialsManager>()!;

    [Fact]
    public void The_main_mode_leads_a_player_through_one_lesson_at_a_time()
    {
        Start();
        Assert.False(Tutorials.IsTutorialActive); // nobody has made one yet
        // Removes the existing manager first, so that the lookup finds the new one, which has a
        // template to create a lesson from.
        Tutorials.Object.DestroyNow();
        var lesson = new Image();
        Scenes.Active.Add(new SceneObject("tutorials")
        {
            new UnitorTutorialsManager { TutorialTemplate = new(() => new("lesson") { lesson }) },
        });
        Change(GameModes.Event);
        Assert.False(Tutorials.IsTutorialActive);
        Change(GameModes.Main);
        Assert.True(Tutorials.IsTutorialActive);
        // A lesson is still running, so a second one must be refused. Destroying the object of the
        // lesson is what ends it.
        Assert.False(Tutorials.TryStartIntroTutorialIfReady());
        lesson.Object.DestroyNow();
        Assert.False(Tutorials.IsTutorialActive);
    }

    [Fact]
    public void What_the_player_has_learnt_outlives_the_game()
    {
        var flag = new TutorialFlag { Name = "ShopTutorialFlag" };
        Start();
        Assert.False(Tutorials.IsTutorialFlagCompleted(flag));
        Tutorials.SetTutorialFlagCompleted(flag, true);
        Restart();
        Start();
        // The save data knows the flag as "Shop", its name without the ending "TutorialFlag". Both
        // lookups must agree after the restart.
        Assert.Equal((true, true), (Tutorials.IsTutorialFlagCompleted(flag), SaveData.AppData.IsTutorialFlagCompleted("Shop")));
    }
}
