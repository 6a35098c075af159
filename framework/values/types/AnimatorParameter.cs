namespace Framework;

/// <summary>An animator's parameter, kept as its number with the data that names it.</summary>
public sealed class AnimatorParameter(string name = "")
{
    public int AnimatorHash { get; } = Animator.Id(name);

    public static implicit operator int(AnimatorParameter parameter) => parameter.AnimatorHash;
}
