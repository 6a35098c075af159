namespace Framework;

/// <summary>Has a place among others, whatever they are.</summary>
public interface IPriorityItem : IComparable;

/// <inheritdoc/>
public interface IPriorityItem<in T> : IPriorityItem, IComparable<T>;

/// <summary>Has a place in an <see cref="IntPriorityList{T}"/>.</summary>
public interface IIntPriorityItem
{
    int ItemPriority { get; }
}

/// <inheritdoc/>
public interface IIntPriorityItem<in T> : IIntPriorityItem, IPriorityItem<T>;

/// <summary>Comparable with others of its kind, and equal to whatever has no priority.</summary>
public abstract class AIntPriorityItem<T> : IIntPriorityItem<T> where T : IIntPriorityItem
{
    public abstract int ItemPriority { get; }

    public virtual int CompareTo(T? other) => ItemPriority.CompareTo(other!.ItemPriority);

    public virtual int CompareTo(object? obj) => obj is IIntPriorityItem other ? ItemPriority.CompareTo(other.ItemPriority) : 0;
}
