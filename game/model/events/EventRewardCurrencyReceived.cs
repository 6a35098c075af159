/*
 * Announces a currency reward, pairing the amount with a sprite size.
 */
namespace Game;

public sealed record EventRewardCurrencyReceived(CurrencyAmount CurrencyAmount, SpriteSize SpriteSize) : AEventRewardReceived;
