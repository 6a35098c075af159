namespace Framework;

/// <summary>An item with a priority, which can be compared with any other object.</summary>
public interface IPriorityItem : IComparable;

/// <inheritdoc/>
public interface IPriorityItem<in T> : IPriorityItem, IComparable<T>;

/// <summary>An item with a priority for an <see cref="IntPriorityList{T}"/>.</summary>
public interface IIntPriorityItem
{
    int ItemPriority { get; }
}

/// <inheritdoc/>
public interface IIntPriorityItem<in T> : IIntPriorityItem, IPriorityItem<T>;

/// <summary>A base class for items that are compared by their priority. Objects without a priority count as equal to every item.</summary>
public abstract class AIntPriorityItem<T> : IIntPriorityItem<T> where T : IIntPriorityItem
{
    public abstract int ItemPriority { get; }

    public virtual int CompareTo(T? other) => ItemPriority.CompareTo(other!.ItemPriority);

    public virtual int CompareTo(object? obj) => obj is IIntPriorityItem other ? ItemPriority.CompareTo(other.ItemPriority) : 0;
}
