namespace Game;

/// <summary>Writes the player's name on the label of its object.</summary>
public sealed class PlayerProfileNameDisplay : AViewBehaviour
{
    protected override void OnShow()
    {
        Subscribe(SaveData.AppData.SignalPlayerNameChanged, UpdateName);
        UpdateName();
    }

    void UpdateName() => Get<Label>()!.Text = SaveData.AppData.PlayerName;
}
