/*
 * Immutable messages that report how offers ended and what happened in features such as the wheel,
 * the tutorial and live events. They hold data only: the code that raises one fills in the values,
 * and listeners subscribe by record type. Nullable values let the sender leave an answer open, so
 * listeners must handle null separately from false or 0.
 */
namespace Game;

/// <summary>How the player answered an offer: with a video, with diamonds, or not at all.</summary>
public abstract record AEventBonusResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : IEvent;

/// <summary>
/// Passes all four values on to the base record, which holds the properties. Records compare a
/// dictionary with its own Equals, so two results with equal rewards in separate Dictionary objects
/// are not equal.
/// </summary>
public sealed record EventBoostBoxResult(bool? AdWatched, double? GemsSpent, bool IsCancel, IReadOnlyDictionary<string, double> Reward)
    : AEventBonusResult(AdWatched, GemsSpent, IsCancel, Reward);

/// <summary>Where the player met a special offer.</summary>
public enum SpecialOfferSource { Undefined, PopUp, IconOnRight, InSlot, IAPShop }

/// <summary>
/// Not an AEventBonusResult, so code that handles that base type does not receive it. IsCancel can
/// also be null here.
/// </summary>
public sealed record EventSpecialOfferResult(
    int OfferNumber, double? GemsGained, IReadOnlyDictionary<string, double> Rewards, bool? IsCancel, SpecialOfferSource Source) : IEvent;

public sealed record EventSpeedUpActivated(bool? AdWatched, double GemsSpent, float SecondsAdded, float SpeedMultiplier) : IEvent;

/// <summary>
/// GemsSpent is a whole number here, unlike the double in AEventBonusResult.
/// </summary>
public sealed record EventFreeUpgradeResult(bool? AdWatched, int? GemsSpent, int UnitLevel, bool IsCancel) : IEvent;

public sealed record EventRateAppResult(int? Rating, double GemsGained, int NumGoldenBoxesReward, bool IsCancel) : IEvent;

public sealed record EventFreeGemsClaimResult(double Gems, bool? AdWatched, bool IsCancel) : IEvent;

public sealed record EventTimePotionBought(double GemsSpent, double TimeSkipSeconds) : IEvent;

public sealed record EventCodeBoxResult(bool? AdWatched, bool? IsCancel, double GemsOffered) : IEvent;

public sealed record EventAutoMergeActivated(bool AdWatched, float SecondsAdded) : IEvent;

public sealed record EventFreeUnitForVideo(int UnitLevel) : IEvent;

public sealed record EventLiveOpsFinished(string GameModeName, int UnitLevelReached, double GemsGained, bool CrossPromoClicked) : IEvent;

public sealed record EventFinalMysteryBoxOpened(IReadOnlyDictionary<RewardType, double> Rewards) : IEvent;

public sealed record EventInterstitialShown(string Context) : IEvent;

public sealed record EventTutorialStepStarted(string Type, int StepIndex) : IEvent;

/// <summary>The wheel has begun to turn.</summary>
public sealed record EventLuckyWheelSpin(bool AdWatched, double GemsSpent, RewardInstance Reward) : IEvent;

/// <summary>It stands still again.</summary>
public sealed record EventLuckyWheelSpinFinished : IEvent;

/// <summary>The scenery follows the units that the player has reached.</summary>
public sealed record EventSwitchBackground(int UnitLevel) : IEvent;
