/*
 * Checks in the real window that a finished event shows its summary and pays once, even if the
 * game is killed in between. The save is prepared with an event whose timer has 60 seconds left,
 * and the player enters it and waits there. Pictures tell when to press, and the save tells what
 * was paid.
 */
using System.Numerics;
using Engine;
using Framework.Persistence.Timers;
using Game.Meta.Events;
using Game.Model.Modes;
using Game.Model.Wallet;

namespace Tests;

/// <summary>A player who spends the last minute of an event there.</summary>
public class EventMouseTests : MouseTest
{
    [Fact]
    public void An_event_ends_with_a_summary_that_outlives_a_crash_and_is_paid_once()
    {
        Vector2 entry = new(57, 115);
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 6, static () =>
        {
            EventManager.Instance!.Data.CurrentEventID = "gems";
            TimerManager.Find()!.CreateTimer(EventManager.TimerID, 60);
            GameModeSaveData.GetSaveData("gems").Economy.CurrentLastUnitLevelDiscovered = 4;
        });
        game.Press(entry);
        game.Until(ShowsCave, "the mine");
        game.Until(() => ShowsButton(game, Claim), "the summary");
        // Killed before the claim, so the summary after the restart has to come from what was
        // saved.
        game.Kill();

        game.StartAgain();
        game.Until(() => ShowsButton(game, Claim), "it again");
        PressUntil(game, Claim, () => !ShowsButton(game, Claim), "its end");
        game.Until(() => Diamonds() == 20 + 30, "its diamonds");
        Thread.Sleep(3000); // a second pay would be in the save too
        game.Kill();
        // 20 and 30 make 50 diamonds; a second pay would exceed that.
        Assert.Equal(20 + 30, Diamonds());

        double Diamonds() => Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds));

        // Dark blue in the place of water.
        bool ShowsCave() => Count(game, Area.At(20, 1110, 20, 30), static color => color is [< 60, < 90, > 70 and < 150]) > 400;
    }
}
