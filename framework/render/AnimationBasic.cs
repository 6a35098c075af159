using Engine;

namespace Framework.Render;

/// <summary>Plays one of several clips, drawn by lot each time its object is shown, from any moment on: no two things keep step.</summary>
public sealed class AnimationBasic : Component
{
    Animator _animator = null!;

    public required IReadOnlyList<Clip> Animations { private get; init; }

    protected override void OnCreated() =>
        _animator = Object.Add(new Animator().With([.. Animations.Select(static (clip, i) => new State(Name(i), clip))]));

    protected override void OnEnabled()
    {
        using var lot = Chance.From(Object.AnchoredPosition.X.GetHashCode()); // what only looks different must not change what happens
        _animator.Play(Name(Chance.Range(0, Animations.Count)), (float)Chance.Share);
    }

    static new string Name(int clip) => clip.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
