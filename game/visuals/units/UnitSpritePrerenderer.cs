using System.Numerics;

namespace Game;

/// <summary>
/// Renders units that are assembled from parts into single sprites for the board and the track. Skins with the same units share these
/// sprites.
/// </summary>
public sealed class UnitSpritePrerenderer : Singleton<UnitSpritePrerenderer>
{
    sealed record Picture(RenderTarget Target, Template View, AUnitSkinDefinition Unit, Sprite? Number);

    /// <summary>The native size of rendered sprites, in units of the screen layout. Their resolution in pixels can differ.</summary>
    static readonly Vector2 NativeSize = new(256);

    readonly HashSet<AUnitSkinDefinition> _units = [];
    readonly List<Picture> _pictures = [];
    readonly List<(Picture Picture, Wait Parts)> _waiting = [];
    readonly HashSet<string> _partSets = [];

    /// <summary>The width and height in pixels of sprites that are rendered for slots from now on.</summary>
    public int ImageSizeInSlot { get; set; } = 512;
    public int ImageSizeOnTrack { get; set; } = 180;

    /// <summary>Whether all requested units have been rendered. False while sprites of their parts are still being loaded.</summary>
    public bool IsDone => _waiting.Count == 0;

    /// <summary>Allows the units of a skin to be rendered. Each unit is rendered when its sprite is first requested.</summary>
    public void Accept(AGameModeSkin skin)
    {
        foreach (var unit in skin.UnitSkins) Accept(unit, skin);
    }

    /// <summary>Allows a single unit to be rendered. Needed by windows that show a unit of another game mode.</summary>
    public void Accept(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        if (skin.IsRequiresPrerendering && _units.Add(unit)) unit.Skin = skin;
    }

    /// <summary>
    /// Deletes the rendered sprites of all units that do not belong to the given skins. To render these units again, call
    /// <see cref="Accept(AGameModeSkin)"/> first.
    /// </summary>
    public void UnloadAllExcept(params AGameModeSkin[] skins)
    {
        var unloaded = _units.Except(skins.SelectMany(skin => skin.UnitSkins)).ToHashSet();
        if (unloaded.Count == 0) return;
        _units.ExceptWith(unloaded);
        _waiting.RemoveAll(waiting => unloaded.Contains(waiting.Picture.Unit));
        foreach (var unit in unloaded) unit.Skin = null;
        foreach (var (target, _, unit, _) in _pictures.Where(picture => unloaded.Contains(picture.Unit)))
        {
            if (unit.SpriteFront == target.Sprite) unit.SpriteFront = Sprite.Empty; // its texture is disposed of below, so the sprite must not be used again
            if (unit.SpriteTop == target.Sprite) unit.SpriteTop = Sprite.Empty;
            target.Dispose();
        }
        _pictures.RemoveAll(picture => unloaded.Contains(picture.Unit));
    }

    internal Sprite GetFrontSprite(AUnitSkinDefinition unit, AGameModeSkin skin) =>
        skin.GetUnitTemplateInSlot(unit) is { } view ? Render(unit, skin, view, ImageSizeInSlot) : Sprite.Empty;

    /// <summary>Returns the sprite of a unit from above, or its sprite from the side if it has no separate view from above.</summary>
    internal Sprite GetTopSprite(AUnitSkinDefinition unit, AGameModeSkin skin)
    {
        var view = skin.GetUnitTemplateOnTrack(unit);
        return view == null || view == skin.GetUnitTemplateInSlot(unit) ? unit.GetFrontSprite() : Render(unit, skin, view, ImageSizeOnTrack);
    }

    /// <returns>The rendered sprite, which stays transparent until the sprites of the unit's parts are loaded.</returns>
    Sprite Render(AUnitSkinDefinition unit, AGameModeSkin skin, Template view, int pixels)
    {
        var picture = new Picture(new(pixels, pixels, NativeSize, Sampling.Shrinking), view, unit, skin.GetRoofNumber(unit));
        _pictures.Add(picture);
        if (unit.Parts != null) _partSets.Add(unit.Parts);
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
        // Keeps the textures while a window is open, because the window can show more units that need them.
        if (_partSets.Count == 0 || !IsDone || !Interruptions.IsGameClear) return;
        SkinSprites.Unload(_partSets, GameMode.Current!);
        _partSets.Clear();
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
