using System.Numerics;

namespace Game;

/// <summary>
/// Takes the pictures of units that are put together from parts, so that board and road show a single sprite for each. Looks that
/// share their units share the pictures too.
/// </summary>
public sealed class UnitSpritePrerenderer : Singleton<UnitSpritePrerenderer>
{
    sealed record Picture(RenderTarget Target, Template View, AUnitSkinDefinition Unit, Sprite? Number);

    /// <summary>Of a unit's own canvas, whatever the pixels.</summary>
    static readonly Vector2 NativeSize = new(256);

    readonly HashSet<AUnitSkinDefinition> _units = [];
    readonly List<Picture> _taken = [];
    readonly List<(Picture Picture, Wait Parts)> _waiting = [];
    readonly HashSet<string> _parts = [];

    /// <summary>The side of a picture that is taken from now on, in pixels.</summary>
    public int ImageSizeInSlot { get; set; } = 512;
    public int ImageSizeOnTrack { get; set; } = 180;

    /// <summary>No picture waits for its parts.</summary>
    public bool IsDone => _waiting.Count == 0;

    /// <summary>From now on its units have pictures. Each is taken when somebody first asks for it.</summary>
    public void Accept(AGameModeSkin skin)
    {
        foreach (var unit in skin.UnitSkins) Accept(unit, skin);
    }

    /// <summary>For a window that shows a unit of a mode that is not played.</summary>
    public void Accept(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        if (skin.IsRequiresPrerendering && _units.Add(unit)) unit.Skin = skin;
    }

    /// <summary>The units of all other looks have no picture until their look is accepted again.</summary>
    public void UnloadAllExcept(params AGameModeSkin[] looks)
    {
        var gone = _units.Except(looks.SelectMany(skin => skin.UnitSkins)).ToHashSet();
        if (gone.Count == 0) return;
        _units.ExceptWith(gone);
        _waiting.RemoveAll(waiting => gone.Contains(waiting.Picture.Unit));
        foreach (var unit in gone) unit.Skin = null;
        foreach (var (target, _, unit, _) in _taken.Where(picture => gone.Contains(picture.Unit)))
        {
            if (unit.SpriteFront == target.Sprite) unit.SpriteFront = Sprite.Empty; // a drawn one stays
            if (unit.SpriteTop == target.Sprite) unit.SpriteTop = Sprite.Empty;
            target.Dispose();
        }
        _taken.RemoveAll(picture => gone.Contains(picture.Unit));
    }

    internal Sprite GetFrontSprite(AUnitSkinDefinition unit, AGameModeSkin skin) =>
        skin.GetUnitTemplateInSlot(unit) is { } view ? Take(unit, skin, view, ImageSizeInSlot) : Sprite.Empty;

    /// <summary>That from the side, unless the unit has a view from above.</summary>
    internal Sprite GetTopSprite(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        var view = skin.GetUnitTemplateOnTrack(unit);
        return view == null || view == skin.GetUnitTemplateInSlot(unit) ? unit.GetFrontSprite() : Take(unit, skin, view, ImageSizeOnTrack);
    }

    /// <returns>Clear until the parts have been read.</returns>
    Sprite Take(AUnitSkinDefinition unit, AGameModeSkin skin, Template view, int pixels)
    {
        var picture = new Picture(new(pixels, pixels, NativeSize, Sampling.Shrinking), view, unit, skin.GetRoofNumber(unit));
        _taken.Add(picture);
        if (unit.Parts != null) _parts.Add(unit.Parts);
        var parts = Art.Load(unit.Parts == null ? [] : [unit.Parts]);
        if (parts.KeepWaiting) _waiting.Add((picture, parts));
        else Draw(picture);
        return picture.Target.Sprite;
    }

    protected override void OnFrame()
    {
        for (int i = _waiting.Count - 1; i >= 0; i--)
        {
            var (picture, parts) = _waiting[i];
            if (parts.KeepWaiting) continue;
            _waiting.RemoveAt(i);
            Draw(picture);
        }
        if (_parts.Count == 0 || !IsDone || !Interruptions.IsGameClear) return; // who scrolls through the shop needs the same parts for several pictures
        SkinSprites.Unload(_parts, GameMode.Current!);
        _parts.Clear();
    }

    void Draw(Picture picture)
    {
        var view = picture.View.CopyObject(Object).Get<AUnitView>()!;
        view.ApplySkin(picture.Unit, picture.Number);
        view.SkipAllAnimations();
        picture.Target.Draw(view.Object);
        view.Object.Destroy();
    }
}
