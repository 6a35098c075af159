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

    /// <summary>Does something once when its object comes, and once when it goes.</summary>
    sealed class Herald : Component
    {
        public Action? OnCome, OnGo;

        protected internal override void OnEnabled() => Take(ref OnCome)?.Invoke();
        protected internal override void OnDisabled() => Take(ref OnGo)?.Invoke();

        static Action? Take(ref Action? action)
        {
            var taken = action;
            action = null;
            return taken;
        }
    }

    [Fact]
    public void A_hint_that_comes_or_goes_may_bring_others()
    {
        AGame.SetRoot(() => new UnitorGame());
        MutuallyExclusiveSceneObject gift = Hint(1), quest = Hint(2), shop = Hint(3), news = Hint(4);
        MutuallyExclusiveSceneObject[] all = [gift, quest, shop, news];
        foreach (var hint in all) hint.TrySetActive(false);
        quest.Object.Add(new Herald { OnCome = () => gift.TrySetActive(true) });
        gift.Object.Add(new Herald { OnGo = () => news.TrySetActive(true) });
        shop.TrySetActive(true);
        quest.TrySetActive(true);
        Assert.Equal([gift], all.Where(hint => hint.Object.Active));
        gift.TrySetActive(false);
        Assert.Equal([quest], all.Where(hint => hint.Object.Active));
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
