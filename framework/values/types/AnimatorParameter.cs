namespace Framework;

/// <summary>The id of an animator's parameter, computed once from its name.</summary>
public sealed class AnimatorParameter(string name = "")
{
    public int AnimatorHash { get; } = Animator.Id(name);

    public static implicit operator int(AnimatorParameter parameter) => parameter.AnimatorHash;
}
