using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Emits small sprites that fly away and disappear. Each starts at a random point of the object's area, and does not move with the object.
/// If a setting has two values, each particle gets a random value between them.
/// </summary>
public sealed class Particles : Graphic
{
    record struct Particle(Vector2 Position, Vector2 Velocity, float Life, float Size, float Angle, float Spin, Color Color, float Age = 0);

    readonly List<Particle> _flying = [];
    float _due;

    public Particles() => CatchesPointer = false;

    public Sprite? Sprite { get; set; }

    /// <summary>The colour of new particles. Setting it removes the <see cref="StartColors"/>.</summary>
    public Color StartColor
    {
        get;
        set
        {
            field = value;
            StartColors = null;
        }
    } = Color.White;

    /// <summary>The possible colours of a new particle, of which one is chosen at random. Null to use <see cref="StartColor"/>.</summary>
    public Gradient? StartColors { get; set; }

    /// <summary>The largest number of particles that can exist at the same time.</summary>
    public int Limit { get; set; } = 200;

    /// <summary>The number of particles that are emitted per second between <see cref="Play"/> and <see cref="Stop"/>.</summary>
    public float Rate { get; set; } = 20;

    /// <summary>
    /// The length of the longer side of a particle, in units of the 720 × 1280 layout. It is multiplied by the object's scale.
    /// </summary>
    public (float From, float To) Size { get; set; } = (8, 18);

    /// <summary>The factor by which the size of a particle is multiplied during its life. The curve's time goes from 0 to 1.</summary>
    public Curve SizeOverLife { get; set; } = new(new(0.5f, 1), new(1, 0));

    /// <summary>The time for which a particle exists, in seconds.</summary>
    public (float From, float To) Life { get; set; } = (0.6f, 0.9f);

    /// <summary>
    /// The speed at which a particle starts, in units of the 720 × 1280 layout per second. It is multiplied by the object's scale.
    /// </summary>
    public (float From, float To) Speed { get; set; } = (250, 500);

    /// <summary>The direction in which a particle starts, in degrees, anticlockwise from the right.</summary>
    public (float From, float To) Direction { get; set; } = (0, 360);

    /// <summary>The rotation with which a particle starts, in degrees.</summary>
    public (float From, float To) Angle { get; set; } = (0, 360);

    /// <summary>The speed at which a particle rotates, in degrees per second.</summary>
    public (float From, float To) Spin { get; set; } = (-180, 180);

    /// <summary>The downward acceleration of the particles, in units of the 720 × 1280 layout per second squared.</summary>
    public float Gravity { get; set; } = 900;

    public bool IsPlaying { get; private set; }

    /// <summary>The number of particles that exist at present.</summary>
    public int Count => _flying.Count;

    internal override Matrix3x2 ToWorld => Matrix3x2.Identity;

    /// <summary>Starts to emit particles continuously.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Stops emitting particles. Existing ones fly on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear()
    {
        _flying.Clear();
        Rebuild();
    }

    /// <summary>
    /// Emits particles immediately, whether or not <see cref="Play"/> was called. Has no effect while the component or its object is
    /// inactive.
    /// </summary>
    public void Emit(int count)
    {
        if (!IsActiveAndEnabled) return;
        var (area, scale) = (Object.Area, Object.WorldScale.X);
        for (count = Math.Min(count, Limit - _flying.Count); count > 0; count--)
        {
            var position = new Vector3(Pick((area.Left, area.Right)), Pick((area.Bottom, area.Top)), 0);
            var start = Object.ToWorld(position);
            var (sin, cos) = MathF.SinCos(Pick(Direction) * MathF.PI / 180);
            _flying.Add(new Particle(
                new(start.X, start.Y), new Vector2(cos, sin) * Pick(Speed) * scale, Pick(Life), Pick(Size) * scale,
                Pick(Angle), Pick(Spin), StartColors?.At(Pick((0, 1))) ?? StartColor));
        }
        Rebuild();
    }

    protected internal override void OnLateFrame()
    {
        float seconds = Run.Clock.Delta;
        if (IsPlaying)
        {
            _due += Rate * seconds;
            Emit((int)_due);
            _due -= (int)_due;
        }
        if (_flying.Count == 0) return;
        Move(seconds);
        Rebuild();
    }

    protected internal override void OnDisabled() => Clear();

    protected override void Build(Mesh mesh, Area area)
    {
        var sprite = Sprite ?? Sprite.White;
        var (trim, uv) = (sprite.Trim, sprite.Uv);
        Vector2 low = trim.BottomLeft - sprite.Size / 2, high = low + trim.Size;
        var corners = mesh.Add(sprite.Texture, Material ?? Material.Sprite, _flying.Count);
        for (int i = 0; i < corners.Length; i++)
        {
            var particle = _flying[i / 4];
            bool right = i % 4 is 1 or 2, top = i % 4 >= 2;
            float scale = particle.Size * SizeOverLife.At(particle.Age / particle.Life) / MathF.Max(sprite.Size.X, sprite.Size.Y);
            var turn = Matrix3x2.CreateRotation(particle.Angle * MathF.PI / 180);
            corners[i] = new Vertex
            {
                Position = particle.Position + Vector2.Transform(new(right ? high.X : low.X, top ? high.Y : low.Y), turn) * scale,
                Uv = new(right ? uv.Right : uv.Left, top ? uv.Top : uv.Bottom),
                Color = particle.Color * Color,
                Effect = new Effect(0, 0, additive: IsAdditive),
            };
        }
    }

    void Move(float seconds)
    {
        int kept = 0;
        var flying = CollectionsMarshal.AsSpan(_flying);
        foreach (var now in flying)
        {
            if (now.Age + seconds >= now.Life) continue;
            var velocity = now.Velocity - new Vector2(0, Gravity * seconds);
            flying[kept++] = now with
            {
                Age = now.Age + seconds,
                Velocity = velocity,
                Position = now.Position + (now.Velocity + velocity) / 2 * seconds,
                Angle = now.Angle + now.Spin * seconds,
            };
        }
        _flying.RemoveRange(kept, _flying.Count - kept);
    }

    // Separate from the random numbers of the game, which must not depend on the number of particles.
    static readonly PerRun<Random> ParticleRandom = new(() => new Random(1));

    static float Pick((float From, float To) values) => values.From + (values.To - values.From) * ParticleRandom.Value.NextSingle();
}
