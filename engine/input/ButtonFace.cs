namespace Engine;

/// <summary>
/// Shows what a button does. Held down it takes another picture and loses its shadow, and what stands on it sinks. One without a
/// picture for that has its face among the contents: then all of it sinks. A locked one has no shadow either; one that only waits
/// for its window looks as usual.
/// </summary>
public sealed class ButtonFace : Component
{
    const float DownSeconds = 0.06f, UpSeconds = 0.15f;

    (Color Letters, Color Ink) _usualColors;
    bool _isHeld, _isLocked;
    float _sunk;

    public required Button Button { private get; init; }
    public required Image Face { get; init; }

    public required ButtonAppearance Appearance { get; set; }
    public Image? Shadow { private get; init; }
    public Label? Label { private get; init; }
    public SceneObject? Contents { private get; init; }

    /// <summary>Looks locked, but still answers to a press: with the reason.</summary>
    public bool SeemsLocked { private get; set; }

    /// <summary>How far the contents sink.</summary>
    public float Depth { private get; init; } = 7;

    protected internal override void OnEnabled() => Follow();

    protected internal override void OnLateFrame() => Follow();

    protected internal override void OnDisabled()
    {
        Tweens.Kill(this);
        Sink(0);
        _isHeld = false;
    }

    void Follow()
    {
        bool isLocked = SeemsLocked || !Button.Interactable, isHeld = Button.IsHeld;
        if (isLocked != _isLocked) ColorLabel(isLocked);
        if (isHeld != _isHeld) Press(isHeld);
        (_isLocked, _isHeld) = (isLocked, isHeld);
        if (Shadow != null) Shadow.Enabled = !isLocked && !isHeld;
        Face.Sprite = (isLocked ? Appearance.Locked : isHeld ? Appearance.Pressed : null) ?? Appearance.Normal;
    }

    void ColorLabel(bool locked)
    {
        if (Label == null) return;
        if (locked) _usualColors = (Label.Color, Label.EffectColor);
        (Label.Color, Label.EffectColor) = locked ? (Appearance.LockedLetters, Appearance.LockedInk) : _usualColors;
    }

    void Press(bool down)
    {
        Tweens.Kill(this);
        var way = down ? Tween.To(() => _sunk, Sink, Depth, DownSeconds) : Tween.To(() => _sunk, Sink, 0, UpSeconds).WithEase(Eases.OutBack);
        way.InRealTime().WithTarget(this);
    }

    void Sink(float depth)
    {
        if (Contents != null) Contents.AnchoredPosition -= new System.Numerics.Vector3(0, depth - _sunk, 0);
        _sunk = depth;
    }
}
