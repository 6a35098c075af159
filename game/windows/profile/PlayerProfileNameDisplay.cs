namespace Game;

/// <summary>Shows the player's name in the label on the same object.</summary>
public sealed class PlayerProfileNameDisplay : AViewBehaviour
{
    protected override void OnShow()
    {
        Subscribe(SaveData.AppData.SignalPlayerNameChanged, UpdateName);
        UpdateName();
    }

    void UpdateName() => Get<Label>()!.Text = SaveData.AppData.PlayerName;
}
