using System.Globalization;

namespace Game;

/// <summary>Merges the lowest pair of units, and tells how many merges there are.</summary>
public sealed class MergeButtonController : AAutoGameModeBehaviour
{
    ButtonAppearance _stateMergeAvailable = null!, _stateMergeUnavailable = null!;

    public required Button Button { get; init; }
    public required ButtonFace Face { get; init; }

    /// <summary>Only there while something can be merged.</summary>
    public required SceneObject NumHintObject { get; init; }
    public required Label NumHintTxt { get; init; }

    protected override void OnCreated()
    {
        _stateMergeAvailable = Face.Appearance;
        _stateMergeUnavailable = new ButtonAppearance(Face.Appearance.Locked ?? Face.Appearance.Normal); // it still answers to a click
        base.OnCreated();
    }

    protected override void OnGameModeLinked()
    {
        Subscribe(GameMode!.SaveData.Slots.SignalOnChanged, Refresh);
        Button.Clicked += OnClicked;
        Refresh();
    }

    protected override void OnGameModeWillUnlink()
    {
        Button.Clicked -= OnClicked;
    }

    void OnClicked()
    {
        if (GameMode!.SlotInteractionManager.TryProcessTapToMerge())
        {
            GameMode.HelpHandManager.ShowNextMoveAtOnce(); // the merged unit earns nothing before it is sent out again
            return;
        }
        HintMessagesManager.SpawnMessage(HintMessagesManager.NothingToMergeTerm, HintMessagesManager.ColorNegative, Object);
    }

    void Refresh()
    {
        int merges = GetNumMergesAvailable();
        Face.Appearance = merges > 0 ? _stateMergeAvailable : _stateMergeUnavailable;
        NumHintObject.Active = merges > 0;
        NumHintTxt.Text = merges.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Until nothing is left to merge: two pairs of one level make a pair of the next.</summary>
    public int GetNumMergesAvailable()
    {
        int merges = 0, merged = 0;
        if (GameMode == null) return 0;
        foreach (int count in GameMode.SlotContentManager.GetUnitCountsByLevel().Take(GameMode.Definition.GetMaxUnitLevel() - 1))
        {
            merged = (count + merged) / 2;
            merges += merged;
        }
        return merges;
    }
}
