using System.Numerics;

namespace Game;

/// <summary>Lets its particles swarm round it: each hangs on a few turning arms, one on the end of the other.</summary>
public class OrbitSystem : Component
{
    const int BranchesPerTarget = 3;

    /// <summary>Each arm is shorter than the one that it hangs on.</summary>
    const float BranchFactor = 0.8f;

    OrbitBranch[] _branches = [];
    OrbitBranch[][] _branchAssignments = [];

    public MinMaxPair RadiusRange { get; init; } = new(5, 12);

    /// <summary>Degrees per second, either way.</summary>
    public MinMaxPair RotationSpeedRange { get; init; } = new(50, 90);
    public int BranchCount { get; init; } = 6;
    public required IReadOnlyList<SceneObject> Particles { get; init; }

    /// <summary>Stretches the whole swarm.</summary>
    public float Factor { get; set; } = 1;

    /// <summary>Draws new orbits. Nothing moves before.</summary>
    protected void DrawOrbits()
    {
        _branches = new OrbitBranch[BranchCount];
        for (int i = 0; i < _branches.Length; i++)
        {
            float speed = RotationSpeedRange.RandomValue;
            _branches[i] = new(RadiusRange.RandomValue, Chance.Range(0f, 360), speed * MathUtil.RandomSign());
        }
        _branchAssignments = new OrbitBranch[Particles.Count][];
        for (int i = 0; i < _branchAssignments.Length; i++)
        {
            var branches = _branchAssignments[i] = new OrbitBranch[BranchesPerTarget];
            for (int j = 0; j < branches.Length; j++) branches[j] = _branches.SelectRandom()!;
        }
    }

    protected override void OnFrame()
    {
        UpdateBranches(Run.Clock.Delta);
        PlaceParticles();
    }

    protected virtual void UpdateBranches(float seconds)
    {
        foreach (var branch in _branches) branch.Update(seconds);
    }

    protected void PlaceParticles()
    {
        for (int i = 0; i < _branchAssignments.Length; i++)
        {
            var place = Vector2.Zero;
            float factor = Factor;
            var branches = _branchAssignments[i];
            for (int j = 1; j < branches.Length; j++) factor *= BranchFactor;
            foreach (var branch in branches)
            {
                place = branch.Carry(place, factor);
                factor /= BranchFactor;
            }
            UpdateParticlePosition(i, new(place, 0));
        }
    }

    /// <param name="particle">Its number.</param>
    /// <param name="orbitPosition">From the middle of the swarm.</param>
    protected virtual void UpdateParticlePosition(int particle, Vector3 orbitPosition) =>
        Particles[particle].Position = Object.Position + orbitPosition;
}
