namespace Game;

/// <summary>A video button that can always be clicked. If there is no video, a click shows a message with the reason.</summary>
public class VideoButtonWithErrorMessage : VideoButton
{
    /// <summary>Whether the button is dimmed while no video is available.</summary>
    public bool SetGraphicAlpha { get; init; } = true;

    /// <summary>
    /// Whether the button is also dimmed while <see cref="VideoButton.IsDisabledWithMessage"/> is set. False if the owner of the button
    /// shows that state in another way.
    /// </summary>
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
