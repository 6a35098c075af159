using Game.Model.Wallet;

namespace Game.Model.Events;

public sealed record EventRewardCurrencyReceived(CurrencyAmount CurrencyAmount, SpriteSize SpriteSize) : AEventRewardReceived;
