namespace Game.Earning.Road;

/// <summary>Cars begin opposite the finish line; those that come back with the game do not all pay at once.</summary>
public sealed class EarningAreaCars : AEarningArea
{
    protected override float GetStartPosition(bool isOnLoad) => isOnLoad ? Chance.Range(0.25f, 0.5f) : 0.5f;
}
