using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a text in the area of its object, and shrinks it if it is too long. The text can contain the tags &lt;b&gt;, &lt;color=#RRGGBB&gt;
/// and &lt;sprite name="icons/coin"&gt;.
/// </summary>
public sealed class Label : Graphic
{
    static readonly PerRun<Action<Label>?> Listeners = new();

    string _text = "";
    FontFace _font = FontFace.Heavy;
    float _size = 30, _lineSpacing = 1;
    Color? _lowerColor;
    Color _effectColor = Color.FromRgb(0x2A1D52);
    TextEffect _effect = TextEffect.Outline;
    Vector2 _align = Anchor.Centre;
    bool _wraps, _isLiteral;
    (string Text, FontFace? Font, float Size, float LineSpacing, bool IsLiteral, float Limit) _measured = ("", null, 0, 0, false, 0);
    Vector2 _preferredSize;

    /// <summary>Dispatched when a label is enabled, before it is visible. Listeners can still change its font.</summary>
    public static event Action<Label> SignalOnWillShowText
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public string Text { get => _text; set => ChangeSize(ref _text, value); }
    public FontFace Font { get => _font; set => ChangeSize(ref _font, value); }
    public float Size { get => _size; set => ChangeSize(ref _size, value); }

    /// <summary>The distance between lines, as a multiple of the font's normal distance.</summary>
    public float LineSpacing { get => _lineSpacing; set => ChangeSize(ref _lineSpacing, value); }

    /// <summary>The colour at the bottom of the letters, for a gradient. Null for letters in one colour.</summary>
    public Color? LowerColor { get => _lowerColor; set => Change(ref _lowerColor, value); }

    /// <summary>The colour of the outline, shadow or glow.</summary>
    public Color EffectColor { get => _effectColor; set => Change(ref _effectColor, value); }
    public TextEffect Effect { get => _effect; set => Change(ref _effect, value); }

    /// <summary>The position of the text in its area, where 0 is left or bottom, and 1 is right or top.</summary>
    public Vector2 Align { get => _align; set => Change(ref _align, value); }
    public bool Wraps { get => _wraps; set => ChangeSize(ref _wraps, value); }

    /// <summary>
    /// Whether tags are shown as ordinary characters, for example in the name of a player. A literal text on one line is also shortened if it
    /// is too wide even at the smallest size.
    /// </summary>
    public bool IsLiteral { get => _isLiteral; set => ChangeSize(ref _isLiteral, value); }

    /// <summary>
    /// The size of the text before it is shrunk. The width is measured without automatic line breaks, the height with them.
    /// </summary>
    public Vector2 PreferredSize
    {
        get
        {
            float limit = _wraps && Object.Size.X > 0 ? Object.Size.X / _size : float.PositiveInfinity;
            var wanted = (_text, _font, _size, _lineSpacing, _isLiteral, limit);
            if (_measured == wanted) return _preferredSize;
            _measured = wanted;
            var text = TextLayout.Of(_text, _isLiteral, _font, _lineSpacing);
            return _preferredSize = new Vector2(text.Break(float.PositiveInfinity).X, text.Break(limit).Y) * _size;
        }
    }

    protected internal override void OnEnabled() => Listeners.Value?.Invoke(this);

    void ChangeSize<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        Change(ref field, value);
        ObjectOrNull?.SizeChanged();
    }

    /// <summary>Returns the position of the caret before a character, in a text of one line.</summary>
    internal Vector2 CaretAt(int character)
    {
        var area = Object.Area;
        var text = LayOut(area);
        float x = area.Left + area.Width * _align.X;
        for (int i = 0; i <= character && i < text.Items.Length; i++)
            x = text.Items[i].Pen.X + (i < character ? text.Items[i].Advance * text.Size : 0);
        return new(x, (area.Bottom + area.Top) / 2);
    }

    protected override void Build(Mesh mesh, Area area)
    {
        var text = LayOut(area);
        var print = new TextPrint(mesh, text, Material ?? Material.Text, IsAdditive);
        if (_effect.IsVisible) print.AddTextEffect(_effect, _effectColor.Faded(Color.A));
        print.AddFaces(Color, (_lowerColor ?? Color) with { A = Color.A });
        print.AddSprites(Color.A);
    }

    TextLayout LayOut(Area area)
    {
        var text = TextLayout.Of(_text, _isLiteral, _font, _lineSpacing);
        text.Fit(_size, area.Size, _wraps);
        text.Place(area, _align);
        return text;
    }
}
