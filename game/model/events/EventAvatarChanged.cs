/*
 * Tells listeners which avatar applies now; the previous one is not included.
 */
using Game.Model.Saves;

namespace Game.Model.Events;

public sealed record EventAvatarChanged(AvatarType NewAvatar) : IEvent;
