using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// A text field for one line. A click starts the typing; Enter or a press outside of the field ends it. After the click, the first typed
/// character replaces the old text, unless the player has moved the caret before.
/// </summary>
public sealed class InputField : Component, IPointerClickHandler
{
    const double BlinkSeconds = 0.5;

    static readonly PerRun<InputField?> FocusedField = new();

    string _text = "";
    int _caret;
    double _caretMovedAt;
    bool _isTextSelected;

    public required Label Label { get; init; }

    /// <summary>The label that is visible while the field has no text.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>The blinking line that shows where the next character will be inserted.</summary>
    public required Image Caret { private get; init; }

    /// <summary>Highlights the text while it is selected as a whole. The next typed character then replaces it.</summary>
    public required Image Marking { private get; init; }

    /// <summary>The maximum length of the text, in characters; 0 sets no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>
    /// Checks each typed character. Gets the text, the index at which the character will be inserted, and the character. Returns the
    /// character to insert, or 0 to reject it.
    /// </summary>
    public Func<string, int, char, char>? Validate { get; set; }

    public event Action<string>? Changed;

    /// <summary>Dispatched when the player ends the typing with Enter, after <see cref="Ended"/>.</summary>
    public event Action? Submitted;

    /// <summary>Dispatched when the typing ends: by Enter, by a press outside of the field, or because the field is disabled.</summary>
    public event Action? Ended;

    /// <summary>Whether the player is typing into any input field.</summary>
    public static bool IsAnyTyping => FocusedField.Value is not null;
    public bool IsTyping => ReferenceEquals(FocusedField.Value, this);

    public string Text
    {
        get => _text;
        set => Set(CharacterLimit > 0 && value.Length > CharacterLimit ? value[..CharacterLimit] : value, value.Length);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!IsTyping)
        {
            StartTyping(selectsText: true);
            return;
        }
        float x = Label.Object.ToLocal(e.PressCamera.ScreenToWorld(new(e.Position, 0))).X;
        int nearest = 0;
        for (int i = 1; i <= _text.Length; i++)
            if (MathF.Abs(Label.CaretAt(i).X - x) < MathF.Abs(Label.CaretAt(nearest).X - x)) nearest = i;
        MoveCaret(nearest);
    }

    /// <param name="selectsText">Whether the next character replaces the whole text. Otherwise it is added at the end.</param>
    public void StartTyping(bool selectsText = false)
    {
        FocusedField.Value = this;
        MoveCaret(_text.Length, selectsText);
    }

    protected internal override void OnCreated()
    {
        Label.IsLiteral = true;
        Show();
    }

    protected internal override void OnDisabled() => StopTyping();

    protected internal override void OnFrame()
    {
        if (!IsTyping) return;
        foreach (char character in Keys.Text) Type(character);
        if (Keys.IsTyped(Key.Backspace)) Remove(_caret - 1);
        if (Keys.IsTyped(Key.Delete)) Remove(_caret);
        if (Keys.IsTyped(Key.Left)) MoveCaret(_isTextSelected ? 0 : _caret - 1);
        if (Keys.IsTyped(Key.Right)) MoveCaret(_caret + 1);
        if (Keys.WentDown(Key.Home)) MoveCaret(0);
        if (Keys.WentDown(Key.End)) MoveCaret(_text.Length);
        bool isDone = Keys.WentDown(Key.Enter);
        if (isDone || Pointer.WentDown && !Pointer.IsOver(Object)) StopTyping();
        else Caret.Enabled = !_isTextSelected && (Run.Clock.UnscaledNow - _caretMovedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (isDone) Submitted?.Invoke();
    }

    void Type(char character)
    {
        var (text, caret) = _isTextSelected ? ("", 0) : (_text, _caret);
        if (caret > 0 && Combine(text[caret - 1], character) is { } accented)
        {
            text = text.Remove(--caret, 1);
            character = accented;
        }
        if (CharacterLimit > 0 && text.Length >= CharacterLimit) return;
        if (Validate != null) character = Validate(text, caret, character);
        if (character != 0) Set(text.Insert(caret, character.ToString()), caret + 1);
    }

    /// <summary>
    /// Returns the letter with the accent as one character, or null if there is no such character. Some keyboards, such as the Vietnamese
    /// one, type an accent after its letter.
    /// </summary>
    static char? Combine(char letter, char accent) =>
        char.IsLetter(letter) && char.GetUnicodeCategory(accent) == UnicodeCategory.NonSpacingMark && $"{letter}{accent}".Normalize() is [var accented]
            ? accented : null;

    void Remove(int index)
    {
        if (_isTextSelected) Set("", 0);
        else if (index >= 0 && index < _text.Length) Set(_text.Remove(index, 1), index);
    }

    void Set(string text, int caret)
    {
        bool changes = text != _text;
        _text = text;
        MoveCaret(caret);
        if (changes) Changed?.Invoke(text);
    }

    void MoveCaret(int index, bool selectsText = false)
    {
        _caret = Math.Clamp(index, 0, _text.Length);
        _caretMovedAt = Run.Clock.UnscaledNow;
        _isTextSelected = selectsText && _text.Length > 0;
        if (IsCreated) Show();
    }

    void Show()
    {
        Label.Text = _text;
        if (Placeholder != null) Placeholder.Enabled = _text.Length == 0;
        Caret.Enabled = IsTyping && !_isTextSelected;
        Caret.Object.Position = Label.Object.ToWorld(new(Label.CaretAt(_caret), 0));
        Marking.Enabled = _isTextSelected;
        Vector2 start = Label.CaretAt(0), end = Label.CaretAt(_text.Length);
        Marking.Object.Position = Label.Object.ToWorld(new((start + end) / 2, 0));
        Marking.Object.SizeDelta = Marking.Object.SizeDelta with { X = end.X - start.X };
    }

    void StopTyping()
    {
        bool wasTyping = IsTyping;
        if (wasTyping) FocusedField.Value = null;
        Caret.Enabled = Marking.Enabled = _isTextSelected = false;
        if (wasTyping) Ended?.Invoke();
    }
}
