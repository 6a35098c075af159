/*
 * Checks that a SpawnPool hands out scene objects, takes them back and reuses them in the state of
 * their template. The constructor puts the pool and a separate board into the active scene.
 * Objects move to the board when they are spawned and back under the pool's object when they are
 * despawned. The Coin component logs its callbacks, so the tests can compare their order.
 */
using System.Numerics;

namespace Tests;

public class SpawnPoolTests : GameTest
{
    sealed class Coin(List<string> log) : Component, IPooled
    {
        protected internal override void OnEnabled() => log.Add("on");
        protected internal override void OnDisabled() => log.Add("off");
        /// <summary>
        /// Reads the parent, so the pool has to attach the object before it makes this call.
        /// </summary>
        public void OnSpawned() => log.Add($"spawned in {Object.Parent!.Name}");
        public void OnDespawned() => log.Add("despawned");
    }

    readonly SpawnPool _pool = new();
    readonly SceneObject _board = new("board");
    readonly Template<Coin> _coin;

    public SpawnPoolTests()
    {
        Scenes.Active.Add(new SceneObject("home") { _pool });
        Scenes.Active.Add(_board);
        _coin = new(() => new SceneObject("coin", Rect.Centre(10, 10, 5, 6)) { new Coin(Log) }.Get<Coin>()!);
    }

    [Fact]
    public void An_object_reused_from_the_object_pool_has_the_position_and_size_and_rotation_of_its_template_again()
    {
        var coin = _pool.Spawn(_coin, _board);
        Assert.Equal("on spawned in board", TakeLog());
        coin.Object.Rect = Rect.Fill();
        coin.Object.LocalScale = new(3, 3, 3);
        coin.Object.LocalAngles = new(0, 0, 90);
        // This tween is still running when the object is despawned. If it survived, the frame
        // after the next spawn would change the scale again.
        Tween.To(() => coin.Object.LocalScale.X, x => coin.Object.LocalScale = new(x, 1, 1), 9, 1).WithTarget(coin.Object);

        _pool.Despawn(coin.Object);
        // The second call must do nothing: the callbacks are logged once and the pool holds one
        // object.
        _pool.Despawn(coin.Object);
        Assert.Equal("despawned off", TakeLog());
        Assert.Equal((0, 1), (_board.ChildCount, _pool.Object.ChildCount));

        Assert.Same(coin, _pool.Spawn(_coin, _board));
        Frame();
        var sceneObject = coin.Object;
        Assert.Equal((_coin.SampleObject.Rect, Vector3.One, Vector3.Zero), (sceneObject.Rect, sceneObject.LocalScale, sceneObject.LocalAngles));
        // The pool's only copy is in use, so another one has to be created.
        Assert.NotSame(coin, _pool.Spawn(_coin, _board));
    }

    [Fact]
    public void Objects_that_an_object_pool_creates_in_advance_are_inactive_and_destroyed_objects_are_not_reused()
    {
        _pool.Prepare(_coin, copies: 2);
        // The empty log shows that the prepared copies were neither enabled nor spawned.
        Assert.Equal((2, ""), (_pool.Object.ChildCount, TakeLog()));
        Assert.Equal([_coin], _pool.Templates);

        // One of the two copies is destroyed inside the pool and the other after its use, so the
        // last Spawn finds nothing to reuse and must create an object.
        _pool.Object.Child(1).Destroy();
        var coin = _pool.Spawn(_coin, _board);
        Assert.True(coin != null);
        coin.Object.Destroy();
        Frame();
        Assert.True(_pool.Spawn(_coin, _board) != null);
    }
}
