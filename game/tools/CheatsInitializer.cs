using System.Numerics;

namespace Game.Tools;

/// <summary>Makes the button of a tool.</summary>
public sealed class CheatsInitializer : Component
{
    public required Template ButtonTemplate { private get; init; }
    public required SceneObject ButtonSpawnTransform { private get; init; }

    /// <summary>From where the template has it.</summary>
    public Vector2 ButtonOffset { private get; init; }

    protected override void OnStarted() => ButtonTemplate.CopyObject(ButtonSpawnTransform).AnchoredPosition += new Vector3(ButtonOffset, 0);
}
