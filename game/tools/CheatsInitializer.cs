using System.Numerics;

namespace Game;

/// <summary>Creates a button for the game's developers.</summary>
public sealed class CheatsInitializer : Component
{
    /// <summary>The name of the developers' tool to which the button belongs. The game does not use this name.</summary>
    public string CheatsID { get; init; } = "";

    public bool InstantiateButton { get; init; } = true;
    public required Template ButtonTemplate { get; init; }
    public required SceneObject ButtonSpawnTransform { get; init; }

    /// <summary>The distance by which the button is moved from the position in its template.</summary>
    public Vector2 ButtonOffset { get; init; }

    protected override void OnStarted()
    {
        if (InstantiateButton) ButtonTemplate.CopyObject(ButtonSpawnTransform).AnchoredPosition += new Vector3(ButtonOffset, 0);
    }
}
