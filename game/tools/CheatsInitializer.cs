using System.Numerics;

namespace Game;

/// <summary>Makes the button of a tool.</summary>
public sealed class CheatsInitializer : Component
{
    /// <summary>Names the tool.</summary>
    public string CheatsID { get; init; } = "";

    public bool InstantiateButton { get; init; } = true;
    public required Template ButtonTemplate { get; init; }
    public required SceneObject ButtonSpawnTransform { get; init; }

    /// <summary>How far the button stands from where its template has it.</summary>
    public Vector2 ButtonOffset { get; init; }

    protected override void OnStarted()
    {
        if (InstantiateButton) ButtonTemplate.CopyObject(ButtonSpawnTransform).AnchoredPosition += new Vector3(ButtonOffset, 0);
    }
}
