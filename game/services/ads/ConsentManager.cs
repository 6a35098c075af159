using System.Collections;
using System.Globalization;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Asks the player before anything leaves his computer. Without a server there is nothing to agree to. His answers hold for one address:
/// with another server they are asked anew, and it knows him by another number.
/// </summary>
public sealed class ConsentManager : Component, IHasLoadingRoutine
{
    const string TermsKey = "PP&ToSConsent", AdvertsAskedKey = "PAConsentDisplayed", AdvertsKey = "PAConsent", AddressKey = "consentAddress",
        PlayerKey = "playerNumber";

    bool _confirmationsFinished;

    /// <summary>Without its template a question is not asked.</summary>
    public Template<ConsentController>? PrivacyPolicyAndToSTemplate { get; init; }
    public Template<ConsentController>? PersonalizedAdsPopup { get; init; }

    /// <summary>Whether the player has accepted the terms.</summary>
    public static bool PPToSConsentReceived { get => Holds(TermsKey); private set => Set(TermsKey, value); }
    public static bool PersonalizedAdsConsentDisplayed { get => Holds(AdvertsAskedKey); private set => Set(AdvertsAskedKey, value); }

    /// <summary>Adverts may know the player by his number.</summary>
    public static bool PersonalizedAdsConsentReceived { get => Holds(AdvertsKey); private set => Set(AdvertsKey, value); }

    public static bool HasQuestions => GameServer.Address != null && !(PPToSConsentReceived && PersonalizedAdsConsentDisplayed);

    /// <summary>By which the server knows this player; none before he has agreed.</summary>
    public static string? PlayerNumber => PPToSConsentReceived ? Preferences.Get(PlayerKey, "") : null;

    static bool Holds(string key) =>
        GameServer.Address is { } server && Preferences.Get(AddressKey, "") == server.ToString() && Preferences.Get(key) == 1;

    static void Set(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    public float GetLoadingProgress() => _confirmationsFinished ? 1 : 0;

    public IEnumerator LoadingRoutine()
    {
        yield return null;
        if (Preferences.Get(AddressKey, "") != GameServer.Address!.ToString()) BeginAnew();
        if (!TryGetPPToSConsent()) TryGetPersonalizedAdsConsent();
        while (!_confirmationsFinished) yield return null;
        Object.Destroy();
    }

    static void BeginAnew()
    {
        foreach (string key in (string[])[TermsKey, AdvertsAskedKey, AdvertsKey]) Preferences.Set(key, 0);
        Preferences.Set(PlayerKey, "");
        Preferences.Set(AddressKey, GameServer.Address!.ToString());
    }

    /// <summary>Asks about the terms, unless the player has accepted them.</summary>
    public bool TryGetPPToSConsent()
    {
        if (PPToSConsentReceived || PrivacyPolicyAndToSTemplate == null) return false;
        var question = PrivacyPolicyAndToSTemplate.Copy(Object);
        question.SetAcceptOnlyMode();
        question.OnConsentResult += OnPPAndToSConsentResult;
        return true;
    }

    void OnPPAndToSConsentResult(bool isAccepted)
    {
        if (!isAccepted) return;
        Preferences.Set(PlayerKey, RandomNumberGenerator.GetInt32(int.MaxValue).ToString("x8", CultureInfo.InvariantCulture)
            + RandomNumberGenerator.GetInt32(int.MaxValue).ToString("x8", CultureInfo.InvariantCulture));
        PPToSConsentReceived = true;
        TryGetPersonalizedAdsConsent();
    }

    /// <summary>Asks about adverts, once: who leaves without an answer has not said yes.</summary>
    public void TryGetPersonalizedAdsConsent()
    {
        if (PersonalizedAdsConsentDisplayed || PersonalizedAdsPopup == null)
        {
            _confirmationsFinished = true;
            return;
        }
        PersonalizedAdsPopup.Copy(Object).OnConsentResult += OnAdvertsResult;
        PersonalizedAdsConsentDisplayed = true;
    }

    void OnAdvertsResult(bool isAccepted)
    {
        PersonalizedAdsConsentReceived = isAccepted;
        _confirmationsFinished = true;
    }
}
