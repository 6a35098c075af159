using System.Runtime.CompilerServices;

namespace Game;

/// <summary>
/// Shows texts in the font of the current game mode. Texts with a font or an effect that is not in <see cref="DefaultFonts"/> stay as they
/// are.
/// </summary>
public sealed class GameModeFontSwitcher : Component
{
    sealed record Original(GameModeFontPreset? Preset, TextEffect Effect);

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
        if (GameMode.Current is not { } mode || original.Preset is not { } defaultPreset) return;
        var preset = mode.GameModeSkin.FontPreset ?? defaultPreset;
        if (preset.GetCounterpart(original.Effect, defaultPreset) is { } effect) (text.Font, text.Effect) = (preset.MainFontAsset, effect);
    }
}
