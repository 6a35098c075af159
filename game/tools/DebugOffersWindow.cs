using System.Globalization;

namespace Game;

/// <summary>Shows the numbers that decide which special offer appears next.</summary>
public sealed class DebugOffersWindow : Component
{
    /// <summary>
    /// The rows of this window, one for each special offer. If there are more rows than offers, the surplus rows are not updated.
    /// </summary>
    public required IReadOnlyList<DebugOfferInfo> OfferInfos { get; init; }

    protected override void OnEnabled() => Refresh();

    public void Refresh()
    {
        float[] rates = SpecialOffersManager.GetOfferSuccessRates(), weights = SpecialOffersManager.GetOfferWeights();
        foreach (var (i, (row, offer)) in OfferInfos.Zip(SpecialOffersManager.SpecialOffers).Index())
        {
            row.SetValues(offer.ID, SaveData.AppData.GetNumTimesSpecialOfferBought(offer.ID), SpecialOffersManager.GetTimesOfferExpired(offer.ID),
                rates[i], weights[i]);
        }
    }
}

/// <summary>A line with the numbers of one special offer. Counts and weights of 0 are grey.</summary>
public sealed record DebugOfferInfo(Label OfferID, Label BoughtCount, Label ExpiredCount, Label SuccessRate, Label Weight)
{
    public required Color NormalColor { get; init; }
    public required Color Grey { get; init; }

    public void SetValues(string offerID, int boughtCount, int expiredCount, float successRate, float weight)
    {
        OfferID.Text = offerID;
        Show(BoughtCount, boughtCount, "0");
        Show(ExpiredCount, expiredCount, "0");
        SuccessRate.Text = successRate.ToString("0.00", CultureInfo.InvariantCulture);
        Show(Weight, weight, "0.00");
    }

    void Show(Label label, float number, string format) =>
        (label.Text, label.Color) = (number.ToString(format, CultureInfo.InvariantCulture), number > 0 ? NormalColor : Grey);
}

public sealed class SpecialOfferDebugHelper : DebugButton
{
    public float Seconds { get; init; } = 10;

    protected override void OnClicked() => SpecialOffersManager.Instance!.DebugExpireCurrentOffer(Seconds);
}
