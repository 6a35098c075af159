using System.Numerics;

namespace Game;

/// <summary>
/// Lets particles swarm around the object of this component. The orbit of each particle is a combination of circular motions.
/// </summary>
public class OrbitSystem : Component
{
    OrbitBranch[] _branches = [];
    OrbitBranch[][] _branchAssignments = [];
    float[] _branchFactors = [];

    public MinMaxPair RadiusRange { get; init; } = new(5, 12);

    /// <summary>
    /// Each orbit combines several circular motions. They have random directions, and random speeds from this range, in degrees per second.
    /// </summary>
    public MinMaxPair RotationSpeedRange { get; init; } = new(50, 90);
    public int BranchCount { get; init; } = 6;

    /// <summary>The number of circular motions that are combined into the orbit of each particle.</summary>
    public int BranchesPerTarget { get; init; } = 3;

    /// <summary>
    /// Each orbit combines several circular motions. Their radii are multiplied by 1, this factor, its square, and so on.
    /// </summary>
    public float BranchFactor { get; init; } = 0.8f;
    public required IReadOnlyList<SceneObject> Particles { get; init; }

    /// <summary>The scale of the orbits of all particles.</summary>
    public float Factor { get; set; } = 1;

    /// <summary>Gives the particles new random orbits. They do not move before the first call.</summary>
    public virtual void Initialize()
    {
        _branches = new OrbitBranch[BranchCount];
        for (int i = 0; i < _branches.Length; i++) _branches[i] = GenerateOrbitBranch();
        _branchFactors = new float[BranchesPerTarget];
        for (int i = 0; i < _branchFactors.Length; i++) _branchFactors[i] = MathF.Pow(BranchFactor, BranchesPerTarget - 1 - i);
        _branchAssignments = new OrbitBranch[Particles.Count][];
        for (int i = 0; i < _branchAssignments.Length; i++)
        {
            var branches = _branchAssignments[i] = new OrbitBranch[BranchesPerTarget];
            for (int j = 0; j < branches.Length; j++) branches[j] = _branches.SelectRandom()!;
        }
    }

    protected OrbitBranch GenerateOrbitBranch() =>
        new(RadiusRange.RandomValue, Chance.Range(0f, 360), RandomizeSign(RotationSpeedRange.RandomValue));

    protected static float RandomizeSign(float value) => value * MathUtil.RandomSign();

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
            var position = Vector2.Zero;
            var branches = _branchAssignments[i];
            for (int j = 0; j < branches.Length; j++) position = branches[j].ApplyTo(position, Factor * _branchFactors[j]);
            UpdateParticlePosition(i, new(position, 0));
        }
    }

    /// <param name="particle">The index of the particle.</param>
    /// <param name="orbitPosition">The position of the particle relative to the object of this component.</param>
    protected virtual void UpdateParticlePosition(int particle, Vector3 orbitPosition) =>
        Particles[particle].Position = Object.Position + orbitPosition;
}
