/*
 * Links rewards to a display in turn and checks whether the picture or the reward's own icon
 * object shows the sprite. The sequence matters, because going back and forth between the two
 * kinds reveals leftovers and needless new icon objects.
 */
namespace Tests;

public class RewardIconTests : ModeTest
{
    /// <summary>Shows a reward with a sprite and a reward with its own icon object in turn. The icon object has to be reused.</summary>
    [Fact]
    public void A_reward_can_show_its_own_icon_object_instead_of_a_sprite()
    {
        // The image sits on a child object, so the display has to reach it through IconImage.
        var own = new Template<RewardIconTemplate>(() =>
        {
            var part = new Image();
            var icon = new RewardIconTemplate { IconImage = part };
            _ = new SceneObject("own") { icon, new SceneObject("part") { part } };
            return icon;
        });
        RewardDefinition plain = Reward(Sprites.Diamond, null), special = Reward(Sprites.DiamondsFew, own);
        var (display, image) = (new RewardDisplay(), new Image());
        Screen.Add(new SceneObject("reward") { display, new SceneObject("icon") { image, new RewardIconDisplay { Icon = image } } });
        Frame();

        Show(plain, Sprites.Diamond, null);
        Show(special, null, Sprites.DiamondsFew);
        var first = Icon;
        Show(plain, Sprites.Diamond, null);
        Show(special, null, Sprites.DiamondsFew);
        Assert.Same(first, Icon);
        // Without a reward, both the picture and the icon object have to disappear.
        Show(null, null, null);

        void Show(RewardDefinition? reward, Sprite? inPicture, Sprite? inIcon)
        {
            display.LinkData(reward);
            // The picture must be disabled as well as emptied while the icon object is in use.
            Assert.Equal((inPicture, inPicture != null), (image.Sprite, image.Enabled));
            Assert.Equal(inIcon, Icon?.IconImage.Sprite);
        }
    }

    /// <summary>
    /// Hidden objects are not found, so this is null while a plain reward is shown, even though the
    /// icon object is kept for reuse.
    /// </summary>
    RewardIconTemplate? Icon => Screen.GetInChildren<RewardIconTemplate>();

    static RewardDefinition Reward(Sprite sprite, Template<RewardIconTemplate>? icon) => new(
        new RewardTypeCurrency { CurrencyID = CurrencyID.Diamonds, Skin = new RewardSkinBasic(new(sprite)) { GetRewardIconDisplay = icon } }, amount: 5);
}
