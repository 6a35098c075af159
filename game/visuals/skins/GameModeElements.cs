using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Names something that each skin shows in its own way. Compared by identity.</summary>
public abstract class GameModeElementID<T> : DataAsset where T : notnull;

public sealed class GameModeColorID : GameModeElementID<Color>;

public sealed class GameModeSpriteID : GameModeElementID<Sprite>;

/// <summary>Of a place on the screen.</summary>
public sealed class GameModeUiRectID : GameModeElementID<UiRectSnapshot>;

public sealed class GameModeTemplateID : GameModeElementID<Template>;

/// <summary>What one skin has for each id. Enumerable only for the initialiser syntax.</summary>
public sealed class GameModeElements : IEnumerable
{
    readonly Dictionary<DataAsset, object> _elements = [];
    bool _isAmbiguous;

    /// <summary>An id that is added twice spoils the whole table, so that the mistake shows at once.</summary>
    public void Add<T>(GameModeElementID<T> id, T element) where T : notnull => _isAmbiguous |= !_elements.TryAdd(id, element);

    public bool TryGet<T>(GameModeElementID<T>? id, [MaybeNullWhen(false)] out T element) where T : notnull
    {
        object? found = id == null || _isAmbiguous ? null : _elements.GetValueOrDefault(id);
        element = found == null ? default : (T)found;
        return found != null;
    }

    IEnumerator IEnumerable.GetEnumerator() => _elements.GetEnumerator();
}
