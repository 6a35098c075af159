namespace Framework;

/// <summary>A list entry that reports clicks, with itself as the sender.</summary>
public interface IClickableComponent
{
    event EventHandler? OnClicked;

    /// <summary>Raised in each frame while this component is held down, with the seconds since the press.</summary>
    event EventHandler<float>? OnHold;
}
