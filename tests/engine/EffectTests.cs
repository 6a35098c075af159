/*
 * Tests the particle and trail effects by the number of particles and by the vertices drawn on a
 * canvas. AddToCanvas puts an effect below a canvas in the active scene, the test changes it and
 * calls Frame, and Canvas.Frame then holds the drawn corners. The expected numbers rely on frames
 * of 0.1 seconds: ten frames at a Rate of 10 add ten particles.
 */
using System.Numerics;

namespace Tests;

public class EffectTests : GameTest
{
    static SceneObject AddToCanvas(Component effect)
    {
        var sceneObject = new SceneObject("effect", Rect.Centre(0, 0)) { effect };
        Scenes.Active.Add(new SceneObject("canvas") { new Canvas(), sceneObject });
        return sceneObject;
    }

    [Fact]
    public void Emit_adds_particles_at_once_and_Play_adds_them_continuously_but_their_number_never_exceeds_the_limit()
    {
        var particles = new Particles { Limit = 25, Life = (2, 2), Rate = 10 };
        var sceneObject = AddToCanvas(particles);
        var counts = new List<int>();
        // Records the number only after the frames have run, so each entry shows the state at
        // least one frame after the change.
        void Count(Action change, int frames = 1)
        {
            change();
            Frame(frames);
            counts.Add(particles.Count);
        }
        Count(() => particles.Emit(5));
        Count(particles.Play, frames: 10);
        Count(particles.Stop, frames: 5);
        Count(() => particles.Emit(100));
        // A life of 2 seconds is 20 frames, so one more frame is enough to remove the 25
        // particles.
        Count(() => { }, frames: 21);
        Count(() => particles.Emit(3));
        Count(particles.Clear);
        Count(() =>
        {
            sceneObject.Active = false;
            particles.Emit(3);
        });
        Assert.Equal([5, 15, 15, 25, 0, 3, 0, 0], counts);
    }

    [Fact]
    public void Particles_fall_and_shrink_and_do_not_follow_their_object_when_it_moves()
    {
        var particles = new Particles
        {
            Speed = (100, 100),
            Direction = (90, 90),
            Gravity = 100,
            Size = (10, 10),
            Life = (2, 2),
            Angle = (0, 0),
            Spin = (0, 0),
            SizeOverLife = new Curve(new CurveKey(0, 1, 0, -1), new CurveKey(1, 0, -1)),
            StartColors = new Gradient(Color.Black),
        };
        var sceneObject = AddToCanvas(particles);
        sceneObject.LocalScale = new(2, 2, 1);
        Frame();
        particles.Emit(1);
        sceneObject.AnchoredPosition = new(300, 0, 0);
        Frame(10);
        // One second after the emission, the centre is at y = 2 * 100 - 100 / 2 = 150. Half of the
        // life is over, so the size is 2 * 10 * 0.5 = 10 and the corners lie 5 from the centre. X
        // stays around 0 although the object has moved by 300.
        var corners = Canvas.Frame.Vertices;
        Assert.Equal((4, (Rgba)Color.Black), (corners.Length, corners[0].Color));
        Assert.Equal(new Vector2(-5, 145), Round(corners[0].Position)); // the object's scale doubles the particle's speed and size, but not the gravity
        Assert.Equal(new Vector2(5, 155), Round(corners[2].Position));
    }

    [Fact]
    public void A_single_colour_replaces_the_random_colours_of_particles()
    {
        var particles = new Particles { StartColors = new Gradient(Color.Black) };
        AddToCanvas(particles);
        particles.StartColor = Color.FromRgb(0xFF0000);
        particles.Emit(1);
        Frame();
        Assert.Equal((Rgba)Color.FromRgb(0xFF0000), Canvas.Frame.Vertices[0].Color);
    }

    [Fact]
    public void The_trail_of_a_moving_object_covers_the_latest_part_of_the_path_and_disappears_when_the_object_rests()
    {
        var trail = new Trail { Seconds = 0.35f, Width = 10 };
        var sceneObject = AddToCanvas(trail);
        void Move(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                sceneObject.AnchoredPosition += new Vector3(20, 0, 0);
                Frame();
            }
        }
        Vector2 Size()
        {
            var corners = Canvas.Frame.Vertices.ToArray();
            // Without this, a trail that draws nothing would fail at corners[0] instead of having
            // the size zero.
            if (corners.Length == 0) return default;
            var (low, high) = (corners[0].Position, corners[0].Position);
            foreach (var corner in corners) (low, high) = (Vector2.Min(low, corner.Position), Vector2.Max(high, corner.Position));
            return Round(high - low);
        }
        Move(10);
        // Points older than 0.35 seconds are dropped. Those aged 0, 0.1, 0.2 and 0.3 seconds
        // remain, which are three steps of 20. After two frames at rest, only two points are young
        // enough, one step apart.
        Assert.Equal(new Vector2(60, 10), Size());
        Frame(2);
        Assert.Equal(new Vector2(20, 10), Size());
        Frame(2);
        Assert.Equal(default, Size());

        Move(3);
        trail.IsEmitting = false;
        Move(1);
        // The last move leaves no point, so the three earlier ones remain, which are two steps
        // long.
        Assert.Equal(new Vector2(40, 10), Size());
        (trail.Enabled, trail.IsEmitting) = (false, true);
        // Disabling the trail must drop its points, because two of the old ones would still be
        // young enough to be drawn after the next move.
        trail.Enabled = true;
        Move(1);
        Assert.Equal(default, Size());
    }

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X), MathF.Round(v.Y));
}
