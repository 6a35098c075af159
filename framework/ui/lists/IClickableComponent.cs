namespace Framework;

/// <summary>An entry of a list that reports clicks, with itself as the sender.</summary>
public interface IClickableComponent
{
    event EventHandler? OnClicked;

    /// <summary>Raised in each frame in which the entry is held down, with the seconds since the press.</summary>
    event EventHandler<float>? OnHold;
}
