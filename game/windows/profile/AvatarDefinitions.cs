namespace Game;

public sealed record AvatarDefinition(AvatarType Type, GameModeSpriteID SpriteID);

/// <summary>The faces that a player can have.</summary>
public sealed class AvatarDefinitions : DataAsset
{
    public required IReadOnlyList<AvatarDefinition> Avatars { get; init; }

    /// <summary>The first one for a player whose own is not there any more.</summary>
    public AvatarDefinition GetAvatar(AvatarType type) => Avatars.FirstOrDefault(avatar => avatar.Type == type) ?? Avatars[0];
}
