using System.Globalization;

namespace Game;

/// <summary>
/// Announces a new player level with just its number. Its animation must call <see cref="OnAnimationFinished"/> at the end.
/// </summary>
public sealed class IncomingLevelUpIndicator : Component
{
    Action? _callback;

    public required Label LevelText { get; init; }

    public void ShowNewLevel(LevelUpContext context, Action? callbackOnAnimFinished = null)
    {
        _callback = callbackOnAnimFinished;
        LevelText.Text = context.Level.ToString(CultureInfo.InvariantCulture);
        Sound.Play(context.GameMode.GameModeSkin.SoundModel.LevelUpStar, music: 0);
    }

    public void OnAnimationFinished() => _callback?.Invoke();
}
