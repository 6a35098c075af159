using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// The ID of something that each skin defines in its own way, such as a colour. Two IDs are equal only if they are the same object.
/// </summary>
public abstract class GameModeElementID<T> : DataAsset where T : notnull;

public sealed class GameModeColorID : GameModeElementID<Color>;

public sealed class GameModeSpriteID : GameModeElementID<Sprite>;

/// <summary>The ID of a position on the screen, which each skin defines in its own way.</summary>
public sealed class GameModeUiRectID : GameModeElementID<UiRectSnapshot>;

public sealed class GameModeTemplateID : GameModeElementID<Template>;

/// <summary>
/// The colours, sprites and other elements of one skin, by their IDs. Implements <see cref="IEnumerable"/> only to allow collection
/// initialisers.
/// </summary>
public sealed class GameModeElements : IEnumerable
{
    readonly Dictionary<DataAsset, object> _elements = [];
    bool _isAmbiguous;

    /// <summary>Adds an element. After an ID was added twice, <c>TryGet</c> fails for all IDs, so that the mistake is noticed.</summary>
    public void Add<T>(GameModeElementID<T> id, T element) where T : notnull => _isAmbiguous |= !_elements.TryAdd(id, element);

    public bool TryGet<T>(GameModeElementID<T>? id, [MaybeNullWhen(false)] out T element) where T : notnull
    {
        object? found = id == null || _isAmbiguous ? null : _elements.GetValueOrDefault(id);
        element = found == null ? default : (T)found;
        return found != null;
    }

    IEnumerator IEnumerable.GetEnumerator() => _elements.GetEnumerator();
}
