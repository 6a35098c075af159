using System.Collections;

namespace Game;

/// <summary>Reports come when the window of the new unit has closed, one pop-up after the other, but not too soon after another interlude.</summary>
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

    /// <summary>It waits for the world that it belongs to, behind any window and while another one is played.</summary>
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
