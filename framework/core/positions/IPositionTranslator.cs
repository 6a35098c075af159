using System.Numerics;

namespace Framework;

/// <summary>Between the world, the screen, and shares of the screen from 0 to 1.</summary>
public interface IPositionTranslator
{
    Vector3 WorldToViewport(Vector3 point);
    Vector3 ViewportToWorld(Vector3 point);
    Vector3 WorldToScreen(Vector3 point);
    Vector3 ScreenToWorld(Vector3 point);
}

/// <summary>Sees the world as the player does.</summary>
public interface IWorldPositionTranslator : IPositionTranslator;

/// <summary>Between shares of a rectangle and places counted from its middle.</summary>
public interface IScreenPositionTranslator
{
    Vector3 ViewportToScreen(Vector3 point);
    Vector3 ScreenToViewport(Vector3 point);
}
