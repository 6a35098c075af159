namespace Game;

/// <summary>Can always be clicked. Without a video a click tells why there is none.</summary>
public class VideoButtonWithErrorMessage : VideoButton
{
    /// <summary>Whether it is pale while there is no video.</summary>
    public bool SetGraphicAlpha { get; init; } = true;

    /// <summary>Off where its owner shows in another way that the button only has a message.</summary>
    public bool DimsWithMessage { get; init; } = true;

    protected override void SetState(bool ready) =>
        Button.Dim(SetGraphicAlpha && !ready && (DimsWithMessage || !IsDisabledWithMessage));

    protected override void ShowMessage(string term) =>
        HintMessagesManager.SpawnMessage(term, HintMessagesManager.ColorNegative, Button.Object);

    protected override void OnFailedToStartVideo()
    {
        base.OnFailedToStartVideo();
        ShowMessage(ServiceSettings.Current.Online ? HintMessagesManager.TryAgainLaterTerm : HintMessagesManager.UnavailableOfflineTerm);
    }
}
