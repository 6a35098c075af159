/*
 * Shows a turning ring of up to twelve stones that one MeshCombiner merges, with buttons to take
 * stones away and put them back. Build fills the ring, and its local functions and click handlers
 * share two queues: the stones in place and the free places. After each change Refresh updates the
 * count and the buttons.
 */
using System.Globalization;
using System.Numerics;

namespace Content;

public static class StoneRing
{
    const int MaxStones = 12;

    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 1,
        Title = "Twelve stones, one model",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build()
    {
        var (ring, world, shape) = (new SceneObject("Ring"), new SceneObject("World"), Solids.Stone());
        var combiner = ring.Add(new MeshCombiner { ApplyWorldToLocalMatrix = false });
        ring.Add(new Animator().With(new State("Turn", new Clip(16, loop: true).Move(turn => ring.LocalAngles = new(0, turn, 0), 0, 360))));
        world.Add(ring);

        // Each index from 0 to 11 is in exactly one of the queues. Both are first in, first out:
        // from a full ring, two clicks on "−" free the places 0 and 1, and "+" then fills 0 first.
        var (stones, free) = (new Queue<(int Index, MergedMeshID[] Parts)>(), new Queue<int>(Enumerable.Range(0, MaxStones)));
        Button less = Button("−", 110), more = Button("+", 390);
        var count = Ui.Text("Count", Rect.FromTopLeft(220, 700, 160, 90), new TextStyle(52));
        less.Clicked += () =>
        {
            var (index, parts) = stones.Dequeue();
            // A stone consists of several meshes, so its identifiers are kept together and all of
            // them are removed.
            foreach (var part in parts) combiner.EnqueueMeshRemoval(part);
            free.Enqueue(index);
            Refresh();
        };
        more.Clicked += () =>
        {
            Put();
            Refresh();
        };
        while (free.Count > 0) Put();
        combiner.Apply();
        Refresh();
        var picture = new CanvasMeshRenderer { EulerRotation = new(-24, 0, 0), RootTransform = world };
        return new("Exhibit", Rect.Fill()) { new SceneObject("Stones", Rect.FromTopLeft(20, 80, 560, 560)) { picture, world }, less, count, more };

        void Put()
        {
            const float radius = 0.8f, size = 0.18f;
            int index = free.Dequeue();
            // The order matters: the stone is shrunk, pushed outwards, and only then turned about
            // the centre. Index 3 turns by 90 degrees and lands at (-0.8, 0, 0). Turning before
            // pushing would put all stones in one place.
            var to = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(0, 0, -radius) * Matrix4x4.CreateRotationY(index * MathF.Tau / MaxStones);
            stones.Enqueue((index, Solids.AddStone(combiner, shape, to, outline: 0.12f)));
        }

        void Refresh()
        {
            // Dequeue throws on an empty queue, so each button is disabled when its queue has run
            // out.
            less.Interactable = stones.Count > 0;
            more.Interactable = free.Count > 0;
            count.Text = stones.Count.ToString(CultureInfo.InvariantCulture);
        }
    }

    static Button Button(string caption, float x)
    {
        var button = Ui.Button(caption, Rect.FromTopLeft(x, 700, 100, 90), Buttons.Neutral, TextStyles.Button, out var label);
        label.Text = caption;
        return button;
    }
}
