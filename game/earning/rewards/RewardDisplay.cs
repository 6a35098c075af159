namespace Game;

/// <summary>Shows a reward by the elements below it.</summary>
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

/// <summary>The light of a prize, in the colours of its kind.</summary>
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

/// <summary>Shows the picture of a reward, or what its skin has in place of one.</summary>
public sealed class RewardIconDisplay : AModularDisplayElement<IRewardSimple>
{
    TemplateSwitcher? _ownIcons;

    public required Image Icon { get; init; }

    protected override void OnLinkedDataChanged(IRewardSimple? reward)
    {
        var sprite = reward?.GetSprite();
        var template = reward?.RewardType.Skin.GetRewardIconDisplay;
        if (template != null && _ownIcons == null) _ownIcons = Object.Add(new TemplateSwitcher());
        if (_ownIcons != null) _ownIcons.SetCurrentInstance<RewardIconTemplate>(template).OrNull()?.SetSprite(sprite);
        Icon.Sprite = template == null ? sprite : null;
        Icon.Enabled = Icon.Sprite != null;
    }
}

/// <summary>An icon that is more than a picture.</summary>
public sealed class RewardIconTemplate : Component
{
    /// <summary>The part of it that takes the reward's picture.</summary>
    public required Image IconImage { get; init; }

    public void SetSprite(Sprite? sprite) => (IconImage.Sprite, IconImage.Enabled) = (sprite, sprite != null);
}
