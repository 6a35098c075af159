using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Writes all texts in the letters of the mode that is played. Those in a font or a look of their own stay as they are.</summary>
public sealed class GameModeFontSwitcher : Component
{
    sealed record Original(GameModeFontPreset? Preset, TextEffect Look);

    readonly ConditionalWeakTable<Label, Original> _originals = [];

    public required IReadOnlyList<GameModeFontPreset> DefaultFonts { get; init; }

    protected override void OnCreated()
    {
        Label.SignalOnWillShowText += OnWillShowText;
        Subscribe(GameMode.OnGameModeChanged, SwitchAll);
    }

    protected override void OnDestroyed()
    {
        Label.SignalOnWillShowText -= OnWillShowText;
    }

    void OnWillShowText(Label text)
    {
        if (!_originals.TryGetValue(text, out var original)) _originals.Add(text, original = Read(text));
        Switch(text, original);
    }

    Original Read(Label text) => new(DefaultFonts.FirstOrDefault(preset => preset.MainFontAsset == text.Font), text.Effect);

    void SwitchAll()
    {
        foreach (var (text, original) in _originals) Switch(text, original);
    }

    static void Switch(Label text, Original original)
    {
        if (GameMode.Current is not { } mode || original.Preset is not { } usual) return;
        var preset = mode.GameModeSkin.FontPreset ?? usual;
        if (preset.GetCounterpart(original.Look, usual) is { } effect) (text.Font, text.Effect) = (preset.MainFontAsset, effect);
    }
}
