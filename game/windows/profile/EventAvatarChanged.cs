/*
 * Tells the profile views to read the saved avatar again.
 */
namespace Game;

public sealed record EventAvatarChanged(AvatarType NewAvatar) : IEvent;
