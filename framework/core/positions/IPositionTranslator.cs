using System.Numerics;

namespace Framework;

/// <summary>
/// Converts positions in the world to positions on the screen or in the viewport, and back. Within the viewport, x and y run from 0 to 1.
/// </summary>
public interface IPositionTranslator
{
    Vector3 WorldToViewport(Vector3 point);
    Vector3 ViewportToWorld(Vector3 point);
    Vector3 WorldToScreen(Vector3 point);
    Vector3 ScreenToWorld(Vector3 point);
}

/// <summary>Converts positions between the world and the screen with a camera.</summary>
public interface IWorldPositionTranslator : IPositionTranslator;

/// <summary>
/// Converts positions within a rectangle. Viewport positions are fractions of its size, from 0 to 1. Screen positions are distances from
/// its centre.
/// </summary>
public interface IScreenPositionTranslator
{
    Vector3 ViewportToScreen(Vector3 point);
    Vector3 ScreenToViewport(Vector3 point);
}
