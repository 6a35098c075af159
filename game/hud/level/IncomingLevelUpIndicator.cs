using System.Globalization;

namespace Game;

/// <summary>Tells of a new level by its number alone. Its animation ends with <see cref="OnAnimationFinished"/>.</summary>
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
