namespace Game;

/// <summary>Shows a reward. Each display element in its child objects shows a part of it, such as the amount or the icon.</summary>
public sealed class RewardDisplay : AModularDisplay<IRewardSimple>;

public sealed class RewardAmountDisplay : AModularDisplayElement<IRewardSimple>
{
    public required Label AmountText { get; init; }

    protected override void OnLinkedDataChanged(IRewardSimple? reward)
    {
        AmountText.Text = reward?.GetFormattedAmount() ?? "";
        if (reward != null) AmountText.Color = reward.RewardType.Skin.GetTextColor();
    }
}

/// <summary>Shows a glow and sparks around a reward, in the colours of the reward's skin.</summary>
public sealed class RewardGlowDisplay : AModularDisplayElement<IRewardSimple>
{
    public required Image Glow { get; init; }
    public required IReadOnlyList<Image> GlowShines { get; init; }
    public required Particles Particles { get; init; }

    protected override void OnLinkedDataChanged(IRewardSimple? reward)
    {
        var skin = reward?.RewardType.Skin;
        Glow.Color = skin?.GetGlowColor() ?? Color.Clear;
        foreach (var rays in GlowShines) rays.Color = skin?.GetGlowShinesColor() ?? Color.Clear;
        Particles.StartColor = skin?.GetParticlesColor() ?? Color.Clear;
    }
}

/// <summary>
/// Shows the icon of a reward: its sprite, or a special icon with more parts if the <see cref="ARewardSkin"/> of the reward's type defines
/// one.
/// </summary>
public sealed class RewardIconDisplay : AModularDisplayElement<IRewardSimple>
{
    TemplateSwitcher? _specialIcons;

    public required Image Icon { get; init; }

    protected override void OnLinkedDataChanged(IRewardSimple? reward)
    {
        var sprite = reward?.GetSprite();
        var template = reward?.RewardType.Skin.GetRewardIconDisplay;
        if (template != null && _specialIcons == null) _specialIcons = Object.Add(new TemplateSwitcher());
        if (_specialIcons != null) _specialIcons.SetCurrentInstance<RewardIconTemplate>(template).OrNull()?.SetSprite(sprite);
        Icon.Sprite = template == null ? sprite : null;
        Icon.Enabled = Icon.Sprite != null;
    }
}

/// <summary>A special icon for a reward, with more parts than a single sprite.</summary>
public sealed class RewardIconTemplate : Component
{
    /// <summary>The part of the icon that shows the reward's sprite.</summary>
    public required Image IconImage { get; init; }

    public void SetSprite(Sprite? sprite) => (IconImage.Sprite, IconImage.Enabled) = (sprite, sprite != null);
}
