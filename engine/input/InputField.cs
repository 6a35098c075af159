using System.Numerics;

namespace Engine;

/// <summary>
/// Takes one line of text from the keyboard. A click on it starts the typing, Enter or a press elsewhere ends it. The first letter
/// replaces the text that was there, unless a second click or an arrow key has kept it.
/// </summary>
public sealed class InputField : Component, IPointerClickHandler
{
    const double BlinkSeconds = 0.5;

    static readonly PerRun<InputField?> Typing = new();

    string _text = "";
    int _caret;
    double _typedAt;
    bool _isMarked;

    public required Label Label { get; init; }

    /// <summary>Seen while there is no text.</summary>
    public Label? Placeholder { get; init; }

    /// <summary>Stands between two letters, blinking.</summary>
    public required Image Caret { private get; init; }

    /// <summary>Lies on the whole text while the next letter would replace it.</summary>
    public required Image Marking { private get; init; }

    /// <summary>How many letters fit in; 0 sets no limit.</summary>
    public int CharacterLimit { get; set; }

    /// <summary>Gets the text, the place and the character that was typed there, and answers with the one to take; 0 refuses.</summary>
    public Func<string, int, char, char>? Validate { get; set; }

    public event Action<string>? Changed;

    /// <summary>Enter has ended the typing.</summary>
    public event Action? Submitted;

    /// <summary>The typing is over, by Enter or by a press elsewhere.</summary>
    public event Action? Ended;

    /// <summary>What is typed goes into some field.</summary>
    public static bool IsAnyTyping => Typing.Value is not null;
    public bool IsTyping => ReferenceEquals(Typing.Value, this);

    public string Text
    {
        get => _text;
        set => Set(CharacterLimit > 0 && value.Length > CharacterLimit ? value[..CharacterLimit] : value, value.Length);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!IsTyping)
        {
            StartTyping(marks: true);
            return;
        }
        float x = Label.Object.ToLocal(e.PressCamera.ScreenToWorld(new(e.Position, 0))).X;
        int nearest = 0;
        for (int i = 1; i <= _text.Length; i++)
            if (MathF.Abs(Label.CaretAt(i).X - x) < MathF.Abs(Label.CaretAt(nearest).X - x)) nearest = i;
        MoveCaret(nearest);
    }

    /// <param name="marks">Whether the next letter replaces the text. Else it is added at the end.</param>
    public void StartTyping(bool marks = false)
    {
        Typing.Value = this;
        MoveCaret(_text.Length, marks);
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
        if (Keys.IsTyped(Key.Left)) MoveCaret(_isMarked ? 0 : _caret - 1);
        if (Keys.IsTyped(Key.Right)) MoveCaret(_caret + 1);
        if (Keys.WentDown(Key.Home)) MoveCaret(0);
        if (Keys.WentDown(Key.End)) MoveCaret(_text.Length);
        bool isDone = Keys.WentDown(Key.Enter);
        if (isDone || Pointer.WentDown && !Pointer.IsOver(Object)) StopTyping();
        else Caret.Enabled = !_isMarked && (Run.Clock.UnscaledNow - _typedAt) % (2 * BlinkSeconds) < BlinkSeconds;
        if (isDone) Submitted?.Invoke();
    }

    void Type(char character)
    {
        var (text, caret) = _isMarked ? ("", 0) : (_text, _caret);
        if (CharacterLimit > 0 && text.Length >= CharacterLimit) return;
        if (Validate != null) character = Validate(text, caret, character);
        if (character != 0) Set(text.Insert(caret, character.ToString()), caret + 1);
    }

    void Remove(int index)
    {
        if (_isMarked) Set("", 0);
        else if (index >= 0 && index < _text.Length) Set(_text.Remove(index, 1), index);
    }

    void Set(string text, int caret)
    {
        bool changes = text != _text;
        _text = text;
        MoveCaret(caret);
        if (changes) Changed?.Invoke(text);
    }

    void MoveCaret(int index, bool marks = false)
    {
        (_caret, _typedAt, _isMarked) = (Math.Clamp(index, 0, _text.Length), Run.Clock.UnscaledNow, marks && _text.Length > 0);
        if (IsCreated) Show();
    }

    void Show()
    {
        Label.Text = _text;
        if (Placeholder != null) Placeholder.Enabled = _text.Length == 0;
        Caret.Enabled = IsTyping && !_isMarked;
        Caret.Object.Position = Label.Object.ToWorld(new(Label.CaretAt(_caret), 0));
        Marking.Enabled = _isMarked;
        Vector2 start = Label.CaretAt(0), end = Label.CaretAt(_text.Length);
        Marking.Object.Position = Label.Object.ToWorld(new((start + end) / 2, 0));
        Marking.Object.SizeDelta = Marking.Object.SizeDelta with { X = end.X - start.X };
    }

    void StopTyping()
    {
        bool wasTyping = IsTyping;
        if (wasTyping) Typing.Value = null;
        Caret.Enabled = Marking.Enabled = _isMarked = false;
        if (wasTyping) Ended?.Invoke();
    }
}
