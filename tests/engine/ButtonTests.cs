/*
 * Checks that ButtonFace keeps sprite, label and shadow in step with its Button. The test builds
 * one screen, then feeds the pointer or switches a flag, and Expect compares the look after each
 * change. The steps build on each other, since the pointer stays down from the first press to the
 * end.
 */
using System.Numerics;

namespace Tests;

public class ButtonTests : GameTest
{
    static Sprite CreateSprite() => new(Texture.Clear, new(0, 0, 1, 1), Vector2.One);

    [Fact]
    public void A_held_button_moves_its_label_down_and_a_locked_button_changes_the_colours_of_its_label()
    {
        var (button, face, shadow, label) = (new Button(), new Image(), new Image(), new Label { Text = "Buy" });
        var appearance = new ButtonAppearance(CreateSprite(), CreateSprite(), CreateSprite()) { LockedLetters = Color.Clear, LockedInk = Color.Clear };
        var contents = new SceneObject("contents", Rect.Fill()) { label };
        var group = new CanvasGroup();
        var screen = Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(), group,
            new SceneObject("shadow", Rect.At(default, 0, 0, 100, 100)) { shadow },
            new SceneObject("button", Rect.At(default, 0, 0, 100, 100))
            {
                face, button, contents,
                new ButtonFace { Button = button, Face = face, Appearance = appearance, Shadow = shadow, Label = label, Contents = contents },
            },
        });

        void Expect(Sprite sprite, float sunk, bool hasShadow)
        {
            // Lets the change reach the face first. A label that has sunk by 7 has a Y of -7.
            Frame(4);
            Assert.Equal((sprite, -sunk, hasShadow), (face.Sprite, MathF.Round(contents.AnchoredPosition.Y, 3), shadow.Enabled));
        }

        Expect(appearance.Normal, 0, true);
        Pointer.Feed(new(50), true);
        Expect(appearance.Pressed!, 7, false);
        // Still held, but outside the button, which is 100 wide. Going back to 50 presses it
        // again.
        Pointer.Feed(new(200), true);
        Expect(appearance.Normal, 0, true);
        Pointer.Feed(new(50), true);
        Expect(appearance.Pressed!, 7, false);
        group.Interactable = false; // as a window does while it is still opening
        Expect(appearance.Normal, 0, true);
        group.Interactable = true;
        Expect(appearance.Pressed!, 7, false);
        // A locked button has a look of its own, whereas one in a blocked group above just looks
        // unpressed.
        button.Interactable = false;
        Expect(appearance.Locked!, 0, false);
        Assert.Equal((appearance.LockedLetters, appearance.LockedInk), (label.Color, label.EffectColor));
        button.Interactable = true;
        Expect(appearance.Pressed!, 7, false);
        Assert.Equal(Color.White, label.Color);

        // Switching the screen off ends the press, although no release was fed.
        screen.Active = false;
        screen.Active = true;
        Expect(appearance.Normal, 0, true);
    }
}
