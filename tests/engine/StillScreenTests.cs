/*
 * Builds a scrollable list of 20 rows with buttons, images and labels, and checks that 100 further
 * frames allocate nothing.
 */
namespace Tests;

public class StillScreenTests : GameTest
{
    [Fact]
    public void A_game_screen_with_a_list_of_buttons_allocates_no_memory_while_nothing_on_it_changes()
    {
        var content = new SceneObject("content", Rect.Top(0)) { new Column(), new SizeFitter() };
        for (int i = 0; i < 20; i++)
        {
            var (button, face) = (new Button(), new Image());
            content.Add(new SceneObject("row", Rect.Centre(300, 80))
            {
                new Row { Spacing = 8 }, face, button, new ButtonFace { Button = button, Face = face, Appearance = new(Sprite.Empty) },
                new SceneObject("name") { new Label { Text = "Car " + i } }, new SceneObject("price") { new Label { Text = "100" } },
            });
        }
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(),
            new SceneObject("list", Rect.Fill()) { new ScrollView { Content = content }, new ClipArea(), content },
        });
        // The button stays pressed, as no release is fed, so the measured frames include a held
        // pointer.
        Pointer.Feed(new(300, 1200), true);
        // These frames let the layout settle and one-time allocations happen before the
        // measurement starts.
        Frame(20);

        Assert.Equal(0, Garbage.Of(100, _ => Frame()));
    }
}
