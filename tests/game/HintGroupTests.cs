namespace Tests;

public class HintGroupTests : GameTest
{
    [Fact]
    public void Only_the_most_important_hint_is_seen()
    {
        AGame.SetRoot(() => new UnitorGame());
        MutuallyExclusiveSceneObject quest = Hint(5), gift = Hint(2), shop = Hint(9);
        foreach (var hint in new[] { quest, gift, gift, shop }) hint.TrySetActive(true);
        Assert.Equal((false, true, false), Seen());
        gift.TrySetActive(false);
        Assert.Equal((true, false, false), Seen());
        quest.Object.DestroyNow();
        Assert.True(shop.Object.Active);
        shop.TrySetActive(false);
        Assert.False(shop.Object.Active);

        (bool, bool, bool) Seen() => (quest.Object.Active, gift.Object.Active, shop.Object.Active);
    }

    [Fact]
    public void A_hint_without_anything_to_say_goes_wherever_its_scene_left_it()
    {
        var hint = Hint(1);
        hint.TrySetActive(false);
        Assert.False(hint.Object.Active);
    }

    static MutuallyExclusiveSceneObject Hint(int priority)
    {
        var hint = new MutuallyExclusiveSceneObject { PriorityForMutex = priority };
        Scenes.Active.Add(new SceneObject("hint") { hint });
        return hint;
    }
}
