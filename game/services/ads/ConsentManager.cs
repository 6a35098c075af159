using System.Collections;
using System.Globalization;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Asks for the player's consent before a server receives data about the player. Without a server, nothing is asked. If the address of the
/// server changes, the questions are asked again and the player gets a new player number.
/// </summary>
public sealed class ConsentManager : Component, IHasLoadingRoutine
{
    const string TermsKey = "PP&ToSConsent", AdvertsAskedKey = "PAConsentDisplayed", AdvertsKey = "PAConsent", AddressKey = "consentAddress",
        PlayerKey = "playerNumber";

    bool _confirmationsFinished;

    /// <summary>The question about privacy policy and terms of service. Null if it is not asked.</summary>
    public Template<ConsentController>? PrivacyPolicyAndToSTemplate { get; init; }
    public Template<ConsentController>? PersonalizedAdsPopup { get; init; }

    /// <summary>Whether the player has accepted the privacy policy and the terms of service.</summary>
    public static bool PPToSConsentReceived { get => IsSetForServer(TermsKey); private set => Set(TermsKey, value); }
    public static bool PersonalizedAdsConsentDisplayed { get => IsSetForServer(AdvertsAskedKey); private set => Set(AdvertsAskedKey, value); }

    /// <summary>Whether the advert network may use the player's ID to personalize adverts.</summary>
    public static bool PersonalizedAdsConsentReceived { get => IsSetForServer(AdvertsKey); private set => Set(AdvertsKey, value); }

    public static bool HasQuestions => GameServer.Address != null && !(PPToSConsentReceived && PersonalizedAdsConsentDisplayed);

    /// <summary>The random number by which the server identifies the player. Null until the player has accepted the terms.</summary>
    public static string? PlayerNumber => PPToSConsentReceived ? Preferences.Get(PlayerKey, "") : null;

    static bool IsSetForServer(string key) =>
        GameServer.Address is { } server && Preferences.Get(AddressKey, "") == server.ToString() && Preferences.Get(key) == 1;

    static void Set(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    public float GetLoadingProgress() => _confirmationsFinished ? 1 : 0;

    public IEnumerator LoadingRoutine()
    {
        yield return null;
        if (Preferences.Get(AddressKey, "") != GameServer.Address!.ToString()) ResetAnswers();
        if (!TryGetPPToSConsent()) TryGetPersonalizedAdsConsent();
        while (!_confirmationsFinished) yield return null;
        Object.Destroy();
    }

    static void ResetAnswers()
    {
        foreach (string key in (string[])[TermsKey, AdvertsAskedKey, AdvertsKey]) Preferences.Set(key, 0);
        Preferences.Set(PlayerKey, "");
        Preferences.Set(AddressKey, GameServer.Address!.ToString());
    }

    /// <summary>Asks the player to accept the privacy policy and the terms of service.</summary>
    /// <returns>False if nothing is asked, because the player has already accepted them or
    /// <see cref="PrivacyPolicyAndToSTemplate"/> is null.</returns>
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

    /// <summary>
    /// Asks the player about personalized adverts, unless this question was shown before. Quitting the game without an answer counts as a
    /// refusal.
    /// </summary>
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
