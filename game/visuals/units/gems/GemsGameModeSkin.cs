namespace Game;

/// <summary>A look with gems. Each is one finished picture.</summary>
public sealed class GemsGameModeSkin : BaseGameModeSkin<GemSkinDefinition>
{
    /// <summary>Opaque: nothing is drawn behind that window.</summary>
    static readonly Color Dark = Color.FromRgb(0x1C1240);

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(GemSkinDefinition? unit) => unit?.Template;

    /// <summary>The window shines in the colour of the gem, whatever the mode does meanwhile.</summary>
    public override void ReskinNewUnitDiscoveredWindow(AUnitSkinDefinition unit, NewUnitDiscoveredWindowController window)
    {
        if (unit is not GemSkinDefinition gem) return;
        SetSwitchersEnabled(window, false);
        var glow = gem.PrimaryColor with { A = 0.4f };
        window.BgBase.Color = Dark;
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
