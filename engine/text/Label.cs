using System.Numerics;

namespace Engine;

/// <summary>
/// A text in its object's area. It understands the tags &lt;b&gt;, &lt;color=#RRGGBB&gt; and &lt;sprite name="icons/coin"&gt;, and one
/// that is too long shrinks.
/// </summary>
public sealed class Label : Graphic
{
    static readonly PerRun<Action<Label>?> Listeners = new();

    string _text = "";
    FontFace _font = FontFace.Heavy;
    float _size = 30, _lineSpacing = 1;
    Color? _lowerColor;
    Color _inkColor = Color.FromRgb(0x2A1D52);
    TextEffect _look = TextEffect.Outline;
    Vector2 _align = Anchor.Centre;
    bool _wraps, _isLiteral;
    (string Text, FontFace? Font, float Size, float LineSpacing, bool IsLiteral, float Limit) _measured = ("", null, 0, 0, false, 0);
    Vector2 _preferredSize;

    /// <summary>A label is about to be seen, and can still be given other letters.</summary>
    public static event Action<Label> SignalOnWillShowText
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    public string Text { get => _text; set => ChangeSize(ref _text, value); }
    public FontFace Font { get => _font; set => ChangeSize(ref _font, value); }
    public float Size { get => _size; set => ChangeSize(ref _size, value); }

    /// <summary>From line to line, as a share of what the font suggests.</summary>
    public float LineSpacing { get => _lineSpacing; set => ChangeSize(ref _lineSpacing, value); }

    /// <summary>What the colour runs into towards the letters' lower edge.</summary>
    public Color? LowerColor { get => _lowerColor; set => Change(ref _lowerColor, value); }

    /// <summary>The colour of edges and shadows.</summary>
    public Color EffectColor { get => _inkColor; set => Change(ref _inkColor, value); }
    public TextEffect Effect { get => _look; set => Change(ref _look, value); }

    /// <summary>Where the text lies in its area: 0 is left or bottom, 1 is right or top.</summary>
    public Vector2 Align { get => _align; set => Change(ref _align, value); }
    public bool Wraps { get => _wraps; set => ChangeSize(ref _wraps, value); }

    /// <summary>Tags are shown as they are written, for what a player has typed.</summary>
    public bool IsLiteral { get => _isLiteral; set => ChangeSize(ref _isLiteral, value); }

    /// <summary>In full size: the width that the text takes without a break, and the height that it takes in its area's width.</summary>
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

    /// <summary>The gap before a character, in the middle of a text of one line.</summary>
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
        if (_look.HasInk) print.AddInk(_look, _inkColor.Faded(Color.A));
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
