namespace Game;

public static class ButtonExtensions
{
    /// <summary>Half transparent, but it still answers to clicks: with the reason.</summary>
    public static void Dim(this Button button, bool dimmed) =>
        button.GetOrAddComponent<CanvasGroup>().Alpha = dimmed ? 0.5f : 1;
}
