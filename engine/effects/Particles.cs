using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Small pictures that fly off and vanish. They start anywhere in their object's area and stay behind when it moves on, but are
/// drawn at its place in the order. Where two values are given, each particle draws its own from between them. What is not set
/// gives the usual burst of the house.
/// </summary>
public sealed class Particles : Graphic
{
    record struct Particle(Vector2 Position, Vector2 Velocity, float Life, float Size, float Angle, float Spin, Color Color, float Age = 0);

    readonly List<Particle> _flying = [];
    float _due;

    public Particles() => CatchesPointer = false;

    public Sprite? Sprite { get; set; }
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Each particle takes one of its colours in place of the start colour.</summary>
    public Gradient? StartColors { get; set; }

    /// <summary>No more than this many fly at once.</summary>
    public int Limit { get; set; } = 200;

    /// <summary>How many start in a second while it plays.</summary>
    public float Rate { get; set; } = 20;

    /// <summary>How long the longer side of a particle is.</summary>
    public (float From, float To) Size { get; set; } = (8, 18);

    /// <summary>Over the life, from 0 to 1.</summary>
    public Curve SizeOverLife { get; set; } = new(new(0.5f, 1), new(1, 0));

    /// <summary>How long a particle is seen, in seconds.</summary>
    public (float From, float To) Life { get; set; } = (0.6f, 0.9f);

    /// <summary>How fast a particle starts, in units per second.</summary>
    public (float From, float To) Speed { get; set; } = (250, 500);

    /// <summary>In degrees, counterclockwise from the right.</summary>
    public (float From, float To) Direction { get; set; } = (0, 360);

    /// <summary>At the start, in degrees.</summary>
    public (float From, float To) Angle { get; set; } = (0, 360);

    /// <summary>Degrees per second.</summary>
    public (float From, float To) Spin { get; set; } = (-180, 180);

    /// <summary>Pulls down the screen, in units per second, every second.</summary>
    public float Gravity { get; set; } = 900;

    public bool IsPlaying { get; private set; }

    /// <summary>How many particles are in the air.</summary>
    public int Count => _flying.Count;

    internal override Matrix3x2 ToWorld => Matrix3x2.Identity;

    /// <summary>Starts particles from now on.</summary>
    public void Play() => IsPlaying = true;

    /// <summary>Starts no more; those that fly go on.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear()
    {
        _flying.Clear();
        Rebuild();
    }

    /// <summary>Starts some at once, whether or not it plays. Nothing comes from where nobody can see it.</summary>
    public void Emit(int count)
    {
        if (!IsActiveAndEnabled) return;
        var (area, scale) = (Object.Area, Object.WorldScale.X);
        for (count = Math.Min(count, Limit - _flying.Count); count > 0; count--)
        {
            var position = new Vector3(Draw((area.Left, area.Right)), Draw((area.Bottom, area.Top)), 0);
            var start = Object.ToWorld(position);
            var (sin, cos) = MathF.SinCos(Draw(Direction) * MathF.PI / 180);
            _flying.Add(new Particle(
                new(start.X, start.Y), new Vector2(cos, sin) * Draw(Speed) * scale, Draw(Life), Draw(Size) * scale,
                Draw(Angle), Draw(Spin), StartColors?.At(Draw((0, 1))) ?? StartColor));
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

    // Not from the run's own chance: what the game draws must not depend on how much flies about.
    static readonly PerRun<Random> Dice = new(() => new Random(1));

    static float Draw((float From, float To) values) => values.From + (values.To - values.From) * Dice.Value.NextSingle();
}
