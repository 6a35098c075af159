namespace Game;

public sealed record AvatarDefinition(AvatarType Type, GameModeSpriteID SpriteID);

/// <summary>The avatars from which the player can choose.</summary>
public sealed class AvatarDefinitions : DataAsset
{
    public required IReadOnlyList<AvatarDefinition> Avatars { get; init; }

    /// <summary>Returns the avatar of this type, or the first avatar if the type no longer exists.</summary>
    public AvatarDefinition GetAvatar(AvatarType type) => Avatars.FirstOrDefault(avatar => avatar.Type == type) ?? Avatars[0];
}
