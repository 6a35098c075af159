using System.Collections;
using Framework.Ui.Sequencer;
using Game.Model.Events;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Windows;

namespace Game.Meta.Reports;

/// <summary>Reports come when the window of the new unit has closed, one pop-up after the other.</summary>
public sealed class SoldierReportsManager : AAutoGameModeBehaviour
{
    public required Template<SoldierReportController> ReportTemplate { private get; init; }

    protected override void OnGameModeLinked() => UnitorGame.EventAggregator?.Register<EventNewUnitLevelWindowClosed>(OnNewUnitLevelWindowClosed);

    protected override void OnGameModeWillUnlink() =>
        UnitorGame.EventAggregator?.Unregister<EventNewUnitLevelWindowClosed>(OnNewUnitLevelWindowClosed);

    void OnNewUnitLevelWindowClosed(EventNewUnitLevelWindowClosed e)
    {
        var entry = GameMode!.GameModeSkin.Reports.FirstOrDefault(entry => entry.IsFor(e.UnitLevel));
        if (entry != null) AGame.Service<ISequencer>()!.Append(new SoldierReportSequenceAction(ReportTemplate, entry.ReportPreset), SequencerTracks.PopUps);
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
