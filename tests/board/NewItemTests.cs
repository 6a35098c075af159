/*
 * Adds a slot item type of its own to the game and checks that it can be spawned, saved and
 * previewed by the help hand. Begin registers the template of Shell in a fresh definition and
 * plays it, and the tests then put a ShellSO in a slot and look at the controller that appears.
 * The last test instead plays one definition with two skins in turn, to see which templates
 * remain.
 */
using System.Numerics;

namespace Tests;

/// <summary>A type of slot item that exists only in this test.</summary>
[JsonTypeName("Shell")]
public sealed class ShellSO : ASlotItemSO;

public class NewItemTests() : ModeTest(more: typeof(NewItemTests).Assembly)
{
    sealed class Shell : ASlotItemController<ShellSO>
    {
        public override Image Picture => Get<Image>()!;
        public override bool IsCurrentlyDraggable => true;
        public override bool IsCurrentlyClickable => false;
        public override bool CanCurrentlyReceiveDragEvents => true;
        /// <summary>
        /// Twice as wide as high, which is the ratio that the test of the help hand expects.
        /// </summary>
        public override Vector2 GetDragSpriteSize() => new(60, 30);
        protected override void Initialize(bool isOnLoad) { }
        public override void SetOpacity(float alpha) => Picture.SetAlpha(alpha);
    }

    static readonly Template<Shell> ShellTemplate = new(() => new SceneObject("Shell", Rect.Centre(50, 50)) { new Image() }.Add(new Shell()));

    [Fact]
    public void A_new_type_of_slot_item_needs_only_a_template_to_be_shown_on_the_board_and_restored_from_a_save()
    {
        var mode = Begin();
        // The item is given only as data; the controller type follows from the registered
        // template.
        Assert.IsType<Shell>(mode.SlotContentManager.SpawnItemInSlot(new ShellSO(), mode.SlotManager.Slots[1]));
        StartAgain();
        // Nothing is spawned after the restart, so the content of slot 1 can only come from the
        // save. Begin has to run again because its definition holds the template.
        Assert.IsType<Shell>(Begin().SlotManager.Slots[1].Content);
    }

    [Fact]
    public void A_new_type_of_slot_item_can_determine_the_size_at_which_the_help_hand_shows_it()
    {
        SetRemotely("use_hand_drag_preview", "true");
        var mode = Begin();
        var slot = mode.SlotManager.Slots[0];
        mode.SlotContentManager.SpawnItemInSlot(new ShellSO(), slot);
        var hand = Find<HelpHandController>();
        Assert.True(hand.ShowDragGuide(slot.Object, default, loops: 1, force: true));
        Advance(1);
        var size = hand.Parts.TouchCircleImage.Object.Size;
        // Compares the ratio of 60 to 30 and not the size itself, so the hand may scale the
        // preview.
        Assert.Equal(2, size.X / size.Y, 0.001f);
    }

    [Fact]
    public void A_template_that_a_skin_lacks_is_not_taken_over_from_the_previous_skin()
    {
        GameModeDefinition events = new() { GameModeSkin = Skins.Cars, EconomyDefinition = SmallEconomy() };
        Assert.NotNull(Play(events).SlotContentManager.GetTemplateByType(typeof(RateBoxSO)));
        var other = Skins.Complete(new GameModeSkin
        {
            EventGameModePrefix = "test",
            PrimaryCurrencySkin = Currencies.Coins,
            UnitSkins = CarLevels.All,
        });
        // Cleared only after Complete has returned, so that the finished skin lacks this template.
        other.RateBoxTemplate = null;
        // The same definition is played again with the other skin, so a template that stayed
        // registered in it from the first skin would be found here.
        events.GameModeSkin = other;
        Assert.Null(Play(events).SlotContentManager.GetTemplateByType(typeof(RateBoxSO)));
    }

    GameMode Begin()
    {
        GameModeDefinition definition = new() { GameModeSkin = Skins.Cars, EconomyDefinition = SmallEconomy() };
        // The template must be registered before the mode starts, because a saved item may need it
        // during loading.
        definition.SlotItemTemplates.RegisterTemplate(ShellTemplate);
        return Play(definition);
    }
}
