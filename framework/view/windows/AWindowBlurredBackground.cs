using Engine;

namespace Framework.View.Windows;

/// <summary>A picture of everything under a window, for behind it.</summary>
public abstract class AWindowBlurredBackground : Component
{
    public abstract void CreateBackground();

    public abstract void ReleaseBackground();
}
