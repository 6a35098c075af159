using Game.Model.Modes;
using Game.Visuals.Scenery;

namespace Game.Tools;

/// <summary>Gives back the pictures of another world when its exhibit goes.</summary>
public sealed class BorrowedPictures : Component
{
    public required string Set { private get; init; }

    protected override void OnDestroyed() => LookPictures.Forget([Set], GameMode.Current!);
}
