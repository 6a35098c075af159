namespace Engine;

/// <summary>
/// Shows the state of a button. While the button is held, it can have another sprite, the shadow is hidden, and the contents move down. A
/// locked button has no shadow either. A button that is only blocked by a <see cref="CanvasGroup"/> looks normal, for example while its
/// window opens.
/// </summary>
public sealed class ButtonFace : Component
{
    const float DownSeconds = 0.06f, UpSeconds = 0.15f;

    (Color Letters, Color Ink) _normalColors;
    bool _isHeld, _isLocked;
    float _currentDepth;

    public required Button Button { private get; init; }
    public required Image Face { get; init; }

    public required ButtonAppearance Appearance { get; set; }
    public Image? Shadow { private get; init; }
    public Label? Label { private get; init; }

    /// <summary>
    /// The object that moves down while the button is held. It can contain the <see cref="Face"/>, so that the whole button moves.
    /// </summary>
    public SceneObject? Contents { private get; init; }

    /// <summary>Whether the button looks locked although it can be pressed, for example to show a message with the reason.</summary>
    public bool SeemsLocked { private get; set; }

    /// <summary>How far the contents move down while the button is held, in canvas units.</summary>
    public float Depth { private get; init; } = 7;

    protected internal override void OnEnabled() => UpdateAppearance();

    protected internal override void OnLateFrame() => UpdateAppearance();

    protected internal override void OnDisabled()
    {
        Tweens.Kill(this);
        MoveContents(0);
        _isHeld = false;
    }

    void UpdateAppearance()
    {
        bool isLocked = SeemsLocked || !Button.Interactable, isHeld = Button.IsHeld;
        if (isLocked != _isLocked) ColorLabel(isLocked);
        if (isHeld != _isHeld) AnimatePress(isHeld);
        (_isLocked, _isHeld) = (isLocked, isHeld);
        if (Shadow != null) Shadow.Enabled = !isLocked && !isHeld;
        Face.Sprite = (isLocked ? Appearance.Locked : isHeld ? Appearance.Pressed : null) ?? Appearance.Normal;
    }

    void ColorLabel(bool locked)
    {
        if (Label == null) return;
        if (locked) _normalColors = (Label.Color, Label.EffectColor);
        (Label.Color, Label.EffectColor) = locked ? (Appearance.LockedLetters, Appearance.LockedInk) : _normalColors;
    }

    void AnimatePress(bool down)
    {
        Tweens.Kill(this);
        var tween = down
            ? Tween.To(() => _currentDepth, MoveContents, Depth, DownSeconds)
            : Tween.To(() => _currentDepth, MoveContents, 0, UpSeconds).WithEase(Eases.OutBack);
        tween.InRealTime().WithTarget(this);
    }

    void MoveContents(float depth)
    {
        if (Contents != null) Contents.AnchoredPosition -= new System.Numerics.Vector3(0, depth - _currentDepth, 0);
        _currentDepth = depth;
    }
}
