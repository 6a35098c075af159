/*
 * Carries the outcome of a rating request; only Rating can be null.
 */
namespace Game;

public sealed record EventRateAppResult(int? Rating, double GemsGained, int NumGoldenBoxesReward, bool IsCancel) : IEvent;
