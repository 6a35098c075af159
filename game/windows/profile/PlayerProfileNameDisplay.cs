namespace Game;

/// <summary>Writes the player's name on the label of its object.</summary>
public sealed class PlayerProfileNameDisplay : AViewBehaviour
{
    protected override void OnShow()
    {
        SaveData.AppData.SignalPlayerNameChanged.AddListener(UpdateName);
        UpdateName();
    }

    protected override void OnHide()
    {
        if (SaveData.IsLoaded) SaveData.AppData.SignalPlayerNameChanged.RemoveListener(UpdateName);
    }

    void UpdateName() => Get<Label>()!.Text = SaveData.AppData.PlayerName;
}
