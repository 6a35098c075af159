using System.Text.RegularExpressions;

namespace Game;

/// <summary>Lets somebody speak, line by line.</summary>
public sealed class SoldierReportController : Component
{
    const float TypingSeconds = 1, FadeSeconds = 0.16f;

    SoldierReportPreset? _preset;
    Action? _onClose;
    int _next;

    /// <summary>Of all that is seen.</summary>
    public required CanvasGroup CanvasGroup { get; init; }
    public required Image AvatarDisplay { get; init; }
    public required Image IconDisplay { get; init; }
    public required Label MessageText { get; init; }
    public required Button ContinueButton { get; init; }

    protected override void OnCreated() => ContinueButton.Clicked += Continue;

    public void Display(SoldierReportPreset preset, Action onClose)
    {
        (_preset, _onClose, _next) = (preset, onClose, 0);
        CanvasGroup.Alpha = 0;
        CanvasGroup.TweenAlpha(1, FadeSeconds);
        Continue();
    }

    public void Continue()
    {
        if (_preset is { } preset && _next < preset.Messages.Count) Show(preset, preset.Messages[_next++]);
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
        string scramble = LettersOf(preset);
        Tween.To(static () => 0f, typed => MessageText.Text = Typed(letters, (int)typed, scramble), letters.Length, TypingSeconds)
            .WithTarget(this).OnComplete(() => ContinueButton.Object.Active = true);
    }

    static string LettersOf(SoldierReportPreset preset)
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

    /// <summary>Blanks stay, so that no line breaks anew while it arrives.</summary>
    /// <param name="letters">A tag is one, too.</param>
    static string Typed(string[] letters, int typed, string scramble) => scramble == "" ? string.Concat(letters[..typed])
        : string.Concat(letters.Select((letter, i) => i < typed || letter.Length > 1 || char.IsWhiteSpace(letter[0])
            ? letter : scramble[(7 * i + 13 * typed) % scramble.Length].ToString()));

    /// <summary>What waits for its turn may blur all that is seen, so it comes when nothing is left of this.</summary>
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
