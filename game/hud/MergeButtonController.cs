using System.Globalization;

namespace Game;

/// <summary>A button that merges the two equal units of the lowest possible level, and shows how many merges are possible.</summary>
public sealed class MergeButtonController : AAutoGameModeBehaviour
{
    ButtonAppearance _stateMergeAvailable = null!, _stateMergeUnavailable = null!;

    public required Button Button { get; init; }
    public required ButtonFace Face { get; init; }

    /// <summary>The badge with the number of possible merges. Hidden if no merge is possible.</summary>
    public required SceneObject NumHintObject { get; init; }
    public required Label NumHintTxt { get; init; }

    protected override void OnCreated()
    {
        _stateMergeAvailable = Face.Appearance;
        // the button only looks locked, because a click has to show a message
        _stateMergeUnavailable = new ButtonAppearance(Face.Appearance.Locked ?? Face.Appearance.Normal);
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
            // shows the player's next move at once, because the merged unit earns nothing until it is sent to the road
            GameMode.HelpHandManager.ShowNextMoveAtOnce();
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

    /// <summary>Returns how many merges are possible, including merges of units that are created by other merges.</summary>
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
