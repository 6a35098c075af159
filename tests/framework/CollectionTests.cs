/*
 * Tests the collection helpers: bulk removal from a list, a dictionary that is saved as a list of
 * pairs, and named pools of scene objects. The dictionary tests go through JsonDataStorageUtils in
 * both directions, because order, duplicate keys and null keys matter most when a save is read.
 * The pool test is one long sequence in which later steps rely on which objects earlier steps took
 * out, destroyed or returned.
 */
using System.Numerics;

namespace Tests;

public class CollectionTests : GameTest
{
    /// <summary>
    /// One item against four entries removes just the first A. Four items are as many as the list
    /// has, so both As go, even though X, Y and Z match nothing.
    /// </summary>
    [Theory, InlineData("A", 1, "B A C"), InlineData("A X Y Z", 2, "B C"), InlineData("", 0, "A B A C")]
    public void If_a_list_is_longer_than_the_list_of_items_to_remove_RemoveUnion_removes_one_match_per_item_and_otherwise_all_matches(
        string itemsToRemove, int removed, string left)
    {
        List<string> list = ["A", "B", "A", "C"];
        Assert.Equal(removed, list.RemoveUnion(itemsToRemove.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        Assert.Equal(left, string.Join(" ", list));
    }

    [Fact]
    public void A_dictionary_is_saved_as_a_list_of_pairs_and_loaded_in_the_same_order()
    {
        var prices = new SerializableDictionary<string, int> { ["b"] = 1, ["a"] = 2 };
        string text = JsonDataStorageUtils.Serialize(prices);
        Assert.Equal("""[{"Key":"b","Value":1},{"Key":"a","Value":2}]""", text);
        // The text has a single closing bracket, so this appends two pairs. On loading, the null
        // key is skipped, and the second b replaces the value 1 by 9 but keeps its first place.
        string changed = text.Replace("]", """,{"Key":null,"Value":8},{"Key":"b","Value":9}]""");
        var read = JsonDataStorageUtils.Deserialize<SerializableDictionary<string, int>>(changed)!;
        Assert.Equal("[b, 9] [a, 2]", string.Join(" ", read));
        // Pairs are matched by key alone: a is found and removed with the value 7 although 2 is
        // stored.
        Assert.True(read.Contains(new("a", 7)) && read.Remove(new KeyValuePair<string, int>("a", 7)));
        Assert.DoesNotContain(new("a", 2), (ICollection<KeyValuePair<string, int>>)read);
    }

    [Fact]
    public void A_serializable_dictionary_adds_and_finds_nothing_under_the_key_null()
    {
        IDictionary<string, int> prices = new SerializableDictionary<string, int> { [""] = 1 };
        prices.Add(null!, 2);
        prices.Add(new(null!, 2));
        // The one entry left is the empty key, which is valid. Reading the key null gives the
        // default 0 instead of throwing.
        Assert.Equal((1, 0), (prices.Count, prices[null!]));
        Assert.False(prices.ContainsKey(null!) || prices.TryGetValue(null!, out _) || prices.Remove(null!) || prices.Contains(new(null!, 1)));
    }

    sealed class Field
    {
        /// <summary>
        /// Must start as an instance, because the nested initializer in the test adds to the
        /// existing dictionary and would fail on null.
        /// </summary>
        public SerializableDictionary<string, Size> Sizes = [];
        public ODouble Heat = new();
    }

    [Fact]
    public void A_dictionary_of_sizes_and_an_observable_number_are_loaded_unchanged_from_JSON()
    {
        var field = new Field { Sizes = { ["small"] = new(2, 1) }, Heat = { Value = 36.6 } };
        var read = JsonDataStorageUtils.Deserialize<Field>(JsonDataStorageUtils.Serialize(field))!;
        Assert.Equal((new Size(2, 1), 36.6), (read.Sizes["small"], read.Heat.Value));
    }

    [Fact]
    public void A_named_object_pool_reuses_recycled_objects_until_it_is_destroyed()
    {
        var pools = new SceneObjectPools();
        SceneObject home = Scenes.Active.Add(new SceneObject("home")), road = Scenes.Active.Add(new SceneObject("road"));
        var template = new Template(static () => new SceneObject("car"));
        var pool = pools.CreatePool("cars", template, capacity: 2, initialParent: home)!;
        Assert.Null(pools.CreatePool("cars", template));
        Assert.Equal((2, false), (home.ChildCount, home.Child(1).Active));

        var car = pools.GetPool("cars")!.TakeOut(road, new Vector3(1, 2, 3), Quaternion.Identity);
        Assert.Equal((road, new Vector3(1, 2, 3), true), (car.Parent, car.Position, car.Active));
        // The car has moved to the road, so child 0 is now the pool's only free object.
        home.Child(0).Destroy();
        Assert.Same(home, pool.TakeOut().Parent); // a new object, because the pool's last free one was destroyed
        pool.RecycleToParentTransform = true;
        pool.Recycle(car);
        // A second return of the same object must not store it twice, or the next two calls of
        // TakeOut would both hand out the car.
        pool.Recycle(car);
        Assert.Same(car, pool.TakeOut());
        Assert.NotSame(car, pool.TakeOut());

        pool.Recycle(car);
        pools.DestroyPool("cars");
        // The variable still holds a reference, but a destroyed object compares equal to null, so
        // this needs the operator and not Assert.Null.
        Assert.True(car == null);
        Assert.Null(pools.GetPool("cars"));
    }
}
