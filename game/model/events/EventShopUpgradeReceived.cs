using Game.Model.Economics;

namespace Game.Model.Events;

public sealed record EventShopUpgradeReceived(UpgradeType UpgradeType, int Level) : AEventRewardReceived;
