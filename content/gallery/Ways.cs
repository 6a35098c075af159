/*
 * Shows ways to move objects with TransformAnimatorUltimate. A way is a function from a time share
 * to a point, which both the animator and Trace use, so the dots lie on the path. Build arranges
 * seven panels in a grid, with a sky and a heap of dots below. The panels are otherwise
 * independent, but the end of each run in "Straight" starts the gull in the sky. The button "Anew"
 * resets the timers of everything in the exhibit.
 */
using System.Numerics;
using static Framework.TransformAction;

namespace Content;

public static class Ways
{
    /// <summary>
    /// Four cells and three gaps fill the width exactly: 4 × 141 + 3 × 12 = 600.
    /// </summary>
    const float Gap = 12, CellWidth = 141, CellHeight = 190;

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 6,
        Title = "Ways to go",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build()
    {
        // The sky has to come first, because the panel "Straight" needs the gull for its action.
        var sky = Sky(out var gull);
        SceneObject[] cells =
        [
            Cell("Circle", Shape.Circle(default, new(76, 76)), EaseFunctions.Linear),
            Cell("Oblong", Shape.Rectangle(default, new(76, 60)), EaseFunctions.Linear, new() { TShift = 0.5f }),
            Cell("Quarters", Shape.RectangleUniform(default, new(76, 60)), EaseFunctions.OutQuint,
                new() { TSplit = 4, TSplitPercentDelay = 0.3f, TSplitEaseCurve = Eases.InOutSine }),
            Cell("Path", Shape.Path([new(-40, -36), new(-40, 0), new(0, 0), new(0, 36), new(40, 36)]), EaseFunctions.InOutCubic,
                new() { YoyoEmulation = true }),
            Cell("Straight", Shape.Position(new(-36, -30), new(36, 30)), EaseFunctions.OutElastic, new() { TEndValue = 0 },
                new TransformAction(Events.End, Targets.Position, gull.Play)),
            Waves(),
            Beam(),
        ];
        var exhibit = new SceneObject("Exhibit", Rect.Fill()) { sky, Bell() };
        for (int i = 0; i < cells.Length; i++)
        {
            // The order of the array decides the place: index 5 goes to row 1 and column 1, at
            // (153, 202). The seven cells leave the eighth place free for the button "Anew".
            var (row, column) = Math.DivRem(i, 4);
            cells[i].Rect = Rect.FromTopLeft(column * (CellWidth + Gap), row * (CellHeight + Gap), CellWidth, CellHeight);
            exhibit.Add(cells[i]);
        }
        var anew = Ui.SquareButton("Anew", Rect.FromTopLeft(3 * (CellWidth + Gap) + 30, CellHeight + Gap + 55, 80, 84), Buttons.Yes, Sprites.Refresh, 44);
        anew.Clicked += exhibit.ResetAllTimersChildren;
        exhibit.Add(anew);
        return exhibit;
    }

    /// <summary>
    /// Creates a panel in which an arrow moves along a path again and again. A lamp on the panel is lit from the start to the end of each
    /// run.
    /// </summary>
    static SceneObject Cell(string name, Func<float, Vector2> way, Ease ease, TimeDimension? dimension = null, TransformAction? more = null)
    {
        var arrow = Arrow();
        var cell = Cell(name, arrow, out var lamp);
        // The dots are added before the arrow, which therefore comes after them among the children
        // of the panel.
        Trace(cell, way);
        cell.Add(arrow);
        // This animator is added to the lamp's object, so it has to name the arrow as its target.
        // The animators without a target move the object they are on.
        var animator = new TransformAnimatorUltimate
        {
            Target = arrow,
            GlobalTimeSettings = Time(ease, dimension),
            Position = new() { Shape = way, RotationSetting = new() },
            Actions =
            {
                new(Events.Start, Targets.Position, () => lamp.Sprite = Sprites.LampOn),
                new(Events.End, Targets.Position, () => lamp.Sprite = Sprites.LampOff),
            },
        };
        // The extra action joins the two that switch the lamp and does not replace them.
        if (more != null) animator.Actions.Add(more);
        lamp.Object.Add(animator);
        return cell;
    }

    /// <summary>Returns the timing of a motion that plays once, pauses for a second, and starts again.</summary>
    static TimeControler Time(Ease ease, TimeDimension? dimension = null) => new()
    {
        Duration = 3,
        Loops = 1,
        SequenceLoops = -1,
        SequenceLoopDelay = 1,
        EaseFunction = ease,
        TDimension = dimension ?? new(),
    };

    static SceneObject Arrow() => Ui.Decoration("Arrow", Rect.Centre(32, 37), Sprites.Arrow).Object;

    /// <summary>
    /// Creates a panel with a lamp, and with a caption that moves together with <paramref name="arrow"/>. The caller has to add the arrow
    /// to the panel.
    /// </summary>
    static SceneObject Cell(string name, SceneObject arrow, out Image lamp)
    {
        var style = new TextStyle(17).OnCream;
        // The text is 29 below its parent "Name", which follows the arrow. The caption thus stays
        // under the arrow but does not turn with it.
        var text = Ui.Text("Text", Rect.Centre(0, 0, 0, -29), style);
        text.Text = name;
        return new("Way")
        {
            Ui.Decoration("Panel", Rect.Fill(), Sprites.Inset),
            Ui.Decoration("Lamp", Rect.FromTopLeft(10, 10, 24, 24), Sprites.LampOff).Assign(out lamp),
            new SceneObject("Name") { new SyncObjectPosition { TargetTransform = arrow }, text },
        };
    }

    static void Trace(SceneObject sceneObject, Func<float, Vector2> way, int dots = 24)
    {
        for (int i = 0; i < dots; i++)
        {
            // The cast avoids an integer division, which would give 0 for each dot. The share
            // stops short of 1, at 23/24 for 24 dots: on a closed path, a dot at 1 would cover the
            // first one.
            var point = way((float)i / dots);
            sceneObject.Add(Ui.Plain("Dot", Rect.Centre(3, 3, point.X, point.Y), Colors.TextOnCream.Faded(0.4f)));
        }
    }

    /// <summary>Creates a panel in which an arrow moves from side to side and, at a different speed, up and down.</summary>
    static SceneObject Waves()
    {
        var arrow = Arrow();
        var cell = Cell("Range", arrow, out var lamp);
        // This motion never ends and has no actions that switch the lamp, so the lamp is lit from
        // the start.
        lamp.Sprite = Sprites.LampOn;
        var range = Shape.Range(new(15, 12), new(60, 48));
        // Two animators share the arrow and the range. Each moves one axis only, so neither
        // overwrites the other. With durations of 2 and 3 seconds, the combined motion repeats
        // every 6 seconds.
        arrow.Add(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new() { Duration = 2, EaseFunction = EaseFunctions.Sin },
            Position = new() { Shape = range, MoveMode = PositionSettings.MoveModes.X },
            Scale = new() { ScaleRange = new(0.8f, 1.2f) },
        });
        arrow.Add(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new() { Duration = 3, EaseFunction = EaseFunctions.Sin },
            Position = new() { Shape = range, MoveMode = PositionSettings.MoveModes.Y, RotationSetting = new() },
        });
        cell.Add(arrow);
        return cell;
    }

    /// <summary>
    /// Creates a panel with a rotating line that has a star at each end. An arrow moves back and forth between the two stars, which stay
    /// upright.
    /// </summary>
    static SceneObject Beam()
    {
        // The stars are 46 to either side of the middle, which matches the line's length of 92.
        SceneObject from = Star(-46), to = Star(46), arrow = Arrow();
        var cell = Cell("Between", arrow, out var lamp);
        lamp.Sprite = Sprites.LampOn;
        // The path is defined by the two star objects rather than by fixed points, so it turns
        // with the beam. Position and rotation both last 4 seconds; change them together, or the
        // arrow would no longer turn round in step with its movement.
        arrow.Add(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new() { Duration = 4, EaseFunction = EaseFunctions.Sin },
            Position = new() { Shape = Shape.PositionByTransform(from, to) },
            Rotation = new()
            {
                AngleRange = new(180, 0),
                UseLocalSpace = true,
                TimeSettings = new() { Duration = 4, EaseFunction = EaseFunctions.Digital },
            },
        });
        // The stars and the arrow are children of the beam, so its rotation carries them along.
        // The panel itself stays still.
        cell.Add(new SceneObject("Beam")
        {
            new TransformAnimatorUltimate { GlobalTimeSettings = new() { Duration = 12, EaseFunction = EaseFunctions.Linear }, Rotation = new() },
            Ui.Plain("Line", Rect.Centre(92, 3), Colors.TextOnCream.Faded(0.4f)), from, to, arrow,
        });
        return cell;

        static SceneObject Star(float x)
        {
            var star = Ui.Decoration("Star", Rect.Centre(26, 26, x), Sprites.RatingStar).Object;
            // The range from 0 to 0 holds the angle at zero. Unlike the arrow's animator it does
            // not ask for local space, so the star does not tilt with the beam.
            star.Add(new TransformAnimatorUltimate { Rotation = new() { AngleRange = default } });
            return star;
        }
    }

    /// <summary>Creates a gull that flies along a zigzag and back each time it is started.</summary>
    static SceneObject Sky(out TransformAnimatorUltimate gull)
    {
        var corners = MathHelper.CurvePointsBetween(new(-250, 0), new(250, 0), amplitude: 34, count: 5);
        var way = Shape.Path(corners);
        var wings = Ui.Decoration("Wings", Rect.Centre(75, 33), WorldArt.Home["gull"]).Object;
        // The wings beat by changing their height. They are a child of the gull because the gull's
        // own animator flips the vertical scale, and on one object the two would compete for it.
        wings.Add(new TransformAnimatorUltimate
        {
            GlobalTimeSettings = new() { Duration = 0.7f, EaseFunction = EaseFunctions.Sin },
            Scale = new() { ScaleRangeY = new(1, 0.5f) },
        });
        // OnPlay makes the gull wait until Play is called, which the panel "Straight" does at the
        // end of each run. One loop contains both the way there and the way back.
        gull = new()
        {
            GlobalTimeSettings = new()
            {
                Duration = 7,
                Loops = 1,
                PlayMode = TimeControler.PlayModes.OnPlay,
                EaseFunction = EaseFunctions.Linear,
                TDimension = new() { YoyoEmulation = true },
            },
            Position = new() { Shape = way, RotationSetting = new() { FlipScaleY = true } },
        };
        var air = new SceneObject("Air", Rect.Fill());
        Trace(air, way, dots: 80);
        air.Add(new SceneObject("Gull") { gull, wings });
        return Field.Of("A gull on a zig-zag", Rect.FromTopLeft(0, 404, 600, 150), air);
    }

    /// <summary>Creates dots that fall one by one and pile up in the shape of a bell curve. After a while they rise again.</summary>
    static SceneObject Bell()
    {
        const int count = 220;
        const float size = 9, spread = 62, floor = -100, top = 112;
        // The fixed seed gives the same heap each time the exhibit is built. It stays in force
        // until this method returns.
        using var lot = Chance.WithSeed(count);
        var heap = new SceneObject("Heap", Rect.Fill());
        // Counts the dots in each column so far. The keys are floats, but rounded to whole
        // numbers, so equal columns are found reliably.
        var heights = new Dictionary<float, int>();
        for (int i = 0; i < count; i++)
        {
            float column = MathF.Round(RandomHelper.NextGaussian(sigma: spread) / size);
            // The first dot of a column gets row 1. The third gets row 3 and comes to rest at -100
            // + 3 × 9 = -73.
            int row = heights[column] = heights.GetValueOrDefault(column) + 1;
            var dot = Ui.Decoration("Dot", Rect.Centre(size, size), Sprites.DotParticle);
            // The colour depends on the order of falling, so each column changes its colours from
            // bottom to top.
            dot.Color = Colors.Confetti.At((float)i / count);
            // Each dot starts 0.015 seconds after the one before, the last after about 3.3
            // seconds. The easing rises from 0 to 1 in the first eighth of the 10 seconds, stays
            // there, and returns in the last eighth. At t = 0.0625 it is 0.5 cubed, or 0.125, so
            // the fall begins slowly and gets faster.
            dot.Object.Add(new TransformAnimatorUltimate
            {
                GlobalTimeSettings = new()
                {
                    Duration = 10,
                    FirstDelay = 0.015f * i,
                    EaseFunction = static t => EaseFunctions.InCubic(MathHelper.Saturate(8 * MathF.Min(t, 1 - t))),
                },
                Position = new() { Shape = Shape.Position(new(0, top), new(column * size, floor + row * size)) },
            });
            heap.Add(dot);
        }
        return Field.Of("Dots that gather to a bell", Rect.FromTopLeft(0, 566, 600, 274), heap);
    }
}
