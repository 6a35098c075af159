using System.Text.RegularExpressions;

namespace Game;

/// <summary>Shows the messages of a character one after another.</summary>
public sealed class SoldierReportController : Component
{
    const float TypingSeconds = 1, FadeSeconds = 0.16f;

    SoldierReportPreset? _preset;
    Action? _onClose;
    int _nextMessage;

    /// <summary>Fades all parts of a character's report, such as the message and the avatar, in and out.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required Image AvatarDisplay { get; init; }
    public required Image IconDisplay { get; init; }
    public required Label MessageText { get; init; }
    public required Button ContinueButton { get; init; }

    protected override void OnCreated() => ContinueButton.Clicked += Continue;

    public void Display(SoldierReportPreset preset, Action onClose)
    {
        (_preset, _onClose, _nextMessage) = (preset, onClose, 0);
        CanvasGroup.Alpha = 0;
        CanvasGroup.TweenAlpha(1, FadeSeconds);
        Continue();
    }

    public void Continue()
    {
        if (_preset is { } preset && _nextMessage < preset.Messages.Count) Show(preset, preset.Messages[_nextMessage++]);
        else Close();
    }

    void Show(SoldierReportPreset preset, SoldierReportMessage message)
    {
        Show(AvatarDisplay, message.AvatarOverride ?? preset.Avatar);
        Show(IconDisplay, message.MessageIconOverride ?? preset.MessageIcon);
        MessageText.IsLiteral = !preset.RichTextEnabled;
        ContinueButton.Object.Active = false;
        string[] letters = [.. Regex.Matches(message.MessageTerm.GetTranslation(), preset.RichTextEnabled ? "<[^<>]+>|." : ".", RegexOptions.Singleline)
            .Select(static letter => letter.Value)];
        string scramble = GetScrambleLetters(preset);
        Tween.To(static () => 0f, typed => MessageText.Text = GetPartlyTypedText(letters, (int)typed, scramble), letters.Length, TypingSeconds)
            .WithTarget(this).OnComplete(() => ContinueButton.Object.Active = true);
    }

    static string GetScrambleLetters(SoldierReportPreset preset)
    {
        const string upper = "ABCDEFGHIJKLMNOPQRSTUVWXYZ", lower = "abcdefghijklmnopqrstuvwxyz", numerals = "0123456789";
        return preset.ScrambleMode switch
        {
            ScrambleMode.All => upper + lower + numerals,
            ScrambleMode.Uppercase => upper,
            ScrambleMode.Lowercase => lower,
            ScrambleMode.Numerals => numerals,
            ScrambleMode.Custom => preset.ScrambleChars,
            ScrambleMode.None => "",
        };
    }

    static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite != null;
    }

    /// <summary>
    /// Returns a partly typed message. The other letters are replaced with letters from <paramref name="scramble"/>, or left out if it is
    /// empty. Spaces, line breaks and rich-text tags are always included, so that the lines do not move when the next one begins.
    /// </summary>
    /// <param name="letters">The letters of the message. A rich-text tag counts as one letter.</param>
    static string GetPartlyTypedText(string[] letters, int typed, string scramble) => string.Concat(letters.Select((letter, i) =>
        i < typed || letter.Length > 1 || char.IsWhiteSpace(letter[0]) ? letter
        : scramble == "" ? ""
        : scramble[(7 * i + 13 * typed) % scramble.Length].ToString()));

    /// <summary>
    /// Fades out this pop-up before the next one can open. Otherwise, this one would be visible in the blurred background of the next.
    /// </summary>
    void Close()
    {
        CanvasGroup.Interactable = false;
        CanvasGroup.TweenAlpha(0, FadeSeconds).WithEase(Eases.InCubic).OnComplete(() =>
        {
            Object.Destroy();
            _onClose?.Invoke();
        });
    }
}
