using System.Collections;

namespace Game;

/// <summary>Shows the player a message from a character of the game after the discovery of certain units.</summary>
public sealed class SoldierReportsManager : AAutoGameModeBehaviour
{
    public required Template<SoldierReportController> ReportTemplate { get; init; }

    protected override void OnGameModeLinked() => Subscribe(Event.Of<EventNewUnitLevelWindowClosed>(), OnNewUnitLevelWindowClosed);

    void OnNewUnitLevelWindowClosed(EventNewUnitLevelWindowClosed e)
    {
        var skin = GameMode!.GameModeSkin;
        var entry = skin.Reports.FirstOrDefault(entry => entry.Level == e.UnitLevel);
        if (entry != null) StartRoutine(ShowWhenDue(entry.ReportPreset, skin));
    }

    /// <summary>
    /// Shows a character's report. Waits until the report's game mode is played, no window is open, and the player has not been interrupted
    /// for a while, for example by a tutorial or an advert.
    /// </summary>
    IEnumerator ShowWhenDue(SoldierReportPreset preset, AGameModeSkin skin)
    {
        const string topic = "greeting";
        while (GameMode?.GameModeSkin != skin || !Interruptions.MayBegin(topic) || !Interruptions.IsPlayerAtBoard) yield return null;
        Interruptions.Begin(topic);
        AGame.Service<ISequencer>()!.Append(new SoldierReportSequenceAction(ReportTemplate, preset), SequencerTracks.PopUps);
    }
}

public sealed class SoldierReportSequenceAction(Template<SoldierReportController> template, SoldierReportPreset preset) : ARoutineSequenceAction
{
    protected override IEnumerator RoutineMethod()
    {
        bool isFinished = false;
        template.Copy(UnitorGame.WindowMgr!.TopUI).Display(preset, () => isFinished = true);
        while (!isFinished) yield return null;
    }
}
