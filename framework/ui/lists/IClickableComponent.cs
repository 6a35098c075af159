namespace Framework;

/// <summary>An entry of a list that tells of clicks on it, each time with itself as the sender.</summary>
public interface IClickableComponent
{
    event EventHandler? OnClicked;

    /// <summary>In every frame in which it is held, with the seconds since the press.</summary>
    event EventHandler<float>? OnHold;
}
