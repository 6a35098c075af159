namespace Game;

public static class ButtonExtensions
{
    /// <summary>Makes a button half transparent, or opaque again. It still reacts to clicks, to explain why it is not available.</summary>
    public static void Dim(this Button button, bool dimmed) =>
        button.GetOrAddComponent<CanvasGroup>().Alpha = dimmed ? 0.5f : 1;
}
