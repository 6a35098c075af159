namespace Game;

/// <summary>A game mode skin whose units are gems, each drawn as a single sprite.</summary>
public sealed class GemsGameModeSkin : BaseGameModeSkin<GemSkinDefinition>
{
    /// <summary>
    /// The background colour of the window that presents a new gem. Opaque, because the screen behind this window is not drawn.
    /// </summary>
    static readonly Color WindowBackground = Color.FromRgb(0x1C1240);

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(GemSkinDefinition? unit) => unit?.Template;

    /// <summary>Lets the window that presents a new gem glow in the gem's colour instead of the game mode's colour.</summary>
    public override void ReskinNewUnitDiscoveredWindow(AUnitSkinDefinition unit, NewUnitDiscoveredWindowController window)
    {
        if (unit is not GemSkinDefinition gem) return;
        SetSwitchersEnabled(window, false);
        var glow = gem.PrimaryColor with { A = 0.4f };
        window.BgBase.Color = WindowBackground;
        foreach (var image in (ReadOnlySpan<Image>)[window.BgGradient, .. window.GlowImages]) image.Color = glow;
        window.GlowParticles.StartColor = glow;
    }

    public override void UnReskinNewUnitDiscoveredWindow(NewUnitDiscoveredWindowController window) => SetSwitchersEnabled(window, true);

    static void SetSwitchersEnabled(NewUnitDiscoveredWindowController window, bool enabled)
    {
        foreach (Component part in (ReadOnlySpan<Component>)[window.BgBase, window.BgGradient, .. window.GlowImages, window.GlowParticles])
            if (part.Get<AGameModeElementSwitcher>() is { } switcher) switcher.Enabled = enabled;
    }
}
