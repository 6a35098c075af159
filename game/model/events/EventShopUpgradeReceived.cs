/*
 * Announces a shop upgrade given as a reward, with its type and level.
 */
namespace Game;

public sealed record EventShopUpgradeReceived(UpgradeType UpgradeType, int Level) : AEventRewardReceived;
