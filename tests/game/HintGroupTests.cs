/*
 * Checks that among several hints asking to be shown, the one with the lowest PriorityForMutex is
 * the one whose object is active. A test builds its hints with Hint, which puts them into the
 * active scene, then sends requests with TrySetActive and reads Object.Active. OneTimeActions
 * makes such a request while another hint is just appearing or disappearing.
 */
namespace Tests;

public class HintGroupTests : GameTest
{
    [Fact]
    public void Only_the_most_important_active_hint_is_visible()
    {
        AGame.SetRoot(() => new UnitorGame());
        MutuallyExclusiveSceneObject quest = Hint(5), gift = Hint(2), shop = Hint(9);
        // The gift asks twice, yet the single withdrawal below must hide it, so repeated requests
        // must not add up.
        foreach (var hint in new[] { quest, gift, gift, shop }) hint.TrySetActive(true);
        Assert.Equal((false, true, false), Seen());
        gift.TrySetActive(false);
        Assert.Equal((true, false, false), Seen());
        // Destroying a hint must free its place just as a withdrawal does.
        quest.Object.DestroyNow();
        Assert.True(shop.Object.Active);
        shop.TrySetActive(false);
        Assert.False(shop.Object.Active);

        (bool, bool, bool) Seen() => (quest.Object.Active, gift.Object.Active, shop.Object.Active);
    }

    /// <summary>
    /// Runs one action when its object is enabled for the first time, and another when it is disabled for the first time.
    /// </summary>
    sealed class OneTimeActions : Component
    {
        public Action? WhenEnabled, WhenDisabled;

        protected internal override void OnEnabled() => TakeOut(ref WhenEnabled)?.Invoke();
        protected internal override void OnDisabled() => TakeOut(ref WhenDisabled)?.Invoke();

        static Action? TakeOut(ref Action? action)
        {
            // The field is emptied before the caller invokes the action, so a nested enable or
            // disable finds null and cannot run it again.
            var taken = action;
            action = null;
            return taken;
        }
    }

    [Fact]
    public void Only_one_hint_is_visible_even_if_a_hint_activates_another_hint_while_the_first_hint_appears_or_disappears()
    {
        AGame.SetRoot(() => new UnitorGame());
        MutuallyExclusiveSceneObject gift = Hint(1), quest = Hint(2), shop = Hint(3), news = Hint(4);
        MutuallyExclusiveSceneObject[] all = [gift, quest, shop, news];
        foreach (var hint in all) hint.TrySetActive(false);
        quest.Object.Add(new OneTimeActions { WhenEnabled = () => gift.TrySetActive(true) });
        gift.Object.Add(new OneTimeActions { WhenDisabled = () => news.TrySetActive(true) });
        shop.TrySetActive(true);
        // The quest replaces the shop and, while being enabled, activates the gift, whose priority
        // 1 beats 2.
        quest.TrySetActive(true);
        Assert.Equal([gift], all.Where(hint => hint.Object.Active));
        gift.TrySetActive(false);
        Assert.Equal([quest], all.Where(hint => hint.Object.Active));
    }

    [Fact]
    public void TrySetActive_can_hide_a_hint_that_has_been_visible_since_its_creation()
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
