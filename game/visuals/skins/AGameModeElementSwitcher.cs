namespace Game;

/// <summary>
/// Adapts its object to the skin of the current game mode, whenever the object is shown and whenever the mode changes. Does nothing while
/// this component is disabled.
/// </summary>
public abstract class AGameModeElementSwitcher : AViewBehaviour
{
    public abstract void SwitchByGameMode(AGameModeSkin skin);

    public void Refresh()
    {
        if (Enabled && GameMode.Current is { } mode) SwitchByGameMode(mode.GameModeSkin);
    }

    protected override void OnShow()
    {
        Subscribe(GameMode.OnGameModeChanged, Refresh);
        Refresh();
    }
}

/// <summary>
/// Copies an element of the current skin, such as a colour, to a component. The component stays unchanged if the skin does not define the
/// element.
/// </summary>
public abstract class AGameModeElementSwitcher<TElement, TTarget> : AGameModeElementSwitcher
    where TElement : notnull where TTarget : Component
{
    protected abstract GameModeElementID<TElement>? ID { get; }

    protected abstract void Apply(TTarget target, TElement element);

    public override void SwitchByGameMode(AGameModeSkin skin)
    {
        if (skin.Elements.TryGet(ID, out var element) && Get<TTarget>() is { } target) Apply(target, element);
    }
}

public abstract class AGameModeColorSwitcher<TTarget> : AGameModeElementSwitcher<Color, TTarget> where TTarget : Component
{
    public GameModeColorID? ColorID { get; set; }

    protected sealed override GameModeElementID<Color>? ID => ColorID;
}

public sealed class GameModeColorSwitcher : AGameModeColorSwitcher<Graphic>
{
    protected override void Apply(Graphic target, Color color) => target.Color = color;
}

public sealed class GameModeSpriteSwitcher : AGameModeElementSwitcher<Sprite, Image>
{
    public GameModeSpriteID? SpriteID { get; set; }

    protected override GameModeElementID<Sprite>? ID => SpriteID;

    protected override void Apply(Image target, Sprite sprite)
    {
        if (Enabled) target.Sprite = sprite;
    }
}

public sealed class GameModeParticleColorSwitcher : AGameModeColorSwitcher<Particles>
{
    protected override void Apply(Particles target, Color color) => target.StartColor = color;
}

public sealed class GameModeDynamicMaterialColorSwitcher : AGameModeColorSwitcher<DynamicMaterial>
{
    protected override void Apply(DynamicMaterial target, Color color) => target.Color = color;
}

/// <summary>Changes only the colour of a unit's material. Its gloss stays the same.</summary>
public sealed class GameModeUnitMaterialColorSwitcher : AGameModeColorSwitcher<UnitMaterialComponent>
{
    protected override void Apply(UnitMaterialComponent target, Color color) =>
        target.UnitMaterial = target.UnitMaterial with { Color = color };
}

/// <summary>Changes the colour of a trail, but not its transparency.</summary>
public sealed class GameModeParticleTrailColorSwitcher : AGameModeColorSwitcher<Trail>
{
    protected override void Apply(Trail target, Color color) => target.Colors = target.Colors.In(color);
}

/// <summary>Gives an object the position and size that the skin of the current game mode defines.</summary>
public sealed class GameModeUiRectSwitcher : AGameModeElementSwitcher
{
    public GameModeUiRectID? UiRectID { get; set; }

    public override void SwitchByGameMode(AGameModeSkin skin)
    {
        if (Enabled && skin.Elements.TryGet(UiRectID, out var rect)) rect.ApplyTo(Object);
    }
}

/// <summary>Shows a text that the skin of the game mode can replace.</summary>
public sealed class GameModeLocalizeTermSwitcher : AGameModeElementSwitcher
{
    public required GameModeTermSelector TermID { get; init; }

    public override void SwitchByGameMode(AGameModeSkin skin)
    {
        if (Get<Localize>() is { } text) text.Term = TermID.Term;
    }
}
