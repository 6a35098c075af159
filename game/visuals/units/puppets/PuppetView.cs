using System.Globalization;

namespace Game;

/// <summary>Shows an athlete, assembled from head, hands and clothes.</summary>
public sealed class PuppetView : AUnitView
{
    public required Image Head { get; init; }
    public required IReadOnlyList<Image> Hands { get; init; }
    public required Image Body { get; init; }
    public required Image BodyDetail { get; init; }

    /// <summary>The number on the athlete's shirt.</summary>
    public required Label LevelNumber { get; init; }

    /// <summary>The images that have the same colour as the shirt, such as sleeves and socks.</summary>
    public required IReadOnlyList<Image> Sleeves { get; init; }
    public required IReadOnlyList<Image> SleeveDetails { get; init; }
    public required IReadOnlyList<Image> Gloves { get; init; }

    public override void ApplySkin(AUnitSkinDefinition? skin, Sprite? number)
    {
        if (skin is not PuppetSkinDefinition player) return;
        Apply(Head, player.HeadSprite);
        Apply(Hands, player.HandSprite);
        Apply(Body, player.JerseySprite, player.JerseyColor);
        foreach (var sleeve in Sleeves) player.JerseyColor.ApplyTo(sleeve);
        Apply(BodyDetail, player.JerseyDetailSprite, player.JerseyDetailColor);
        Apply(SleeveDetails, player.SleeveDetailSprite, player.SleeveDetailColor);
        Apply(Gloves, player.GloveSprite, player.GloveColor);
        LevelNumber.Text = player.Number.ToString(CultureInfo.InvariantCulture);
        LevelNumber.Color = player.NumberColor;
    }
}
