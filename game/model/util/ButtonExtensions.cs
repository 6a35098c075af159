namespace Game;

public static class ButtonExtensions
{
    /// <summary>
    /// Makes a button half transparent, or opaque again. A half-transparent button still reacts to clicks, so that it can explain why it is
    /// not available.
    /// </summary>
    public static void Dim(this Button button, bool dimmed) =>
        button.GetOrAddComponent<CanvasGroup>().Alpha = dimmed ? 0.5f : 1;
}
