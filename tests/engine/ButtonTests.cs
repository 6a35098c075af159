using System.Numerics;

namespace Tests;

public class ButtonTests : GameTest
{
    static Sprite Picture() => new(Texture.Clear, new(0, 0, 1, 1), Vector2.One);

    [Fact]
    public void A_button_gives_way_while_it_is_held_and_pales_when_it_is_locked()
    {
        var (button, face, shadow, label) = (new Button(), new Image(), new Image(), new Label { Text = "Buy" });
        var look = new ButtonLook(Picture(), Picture(), Picture()) { LockedLetters = Color.Clear, LockedInk = Color.Clear };
        var contents = new SceneObject("contents", Rect.Fill()) { label };
        var group = new CanvasGroup();
        var screen = Scenes.Active.Add(new SceneObject("screen", Rect.Fill())
        {
            new Canvas(), new UiRaycaster(), group,
            new SceneObject("shadow", Rect.At(default, 0, 0, 100, 100)) { shadow },
            new SceneObject("button", Rect.At(default, 0, 0, 100, 100))
            {
                face, button, contents,
                new ButtonFace { Button = button, Face = face, Look = look, Shadow = shadow, Label = label, Contents = contents },
            },
        });

        void Expect(Sprite picture, float sunk, bool hasShadow)
        {
            Frame(4);
            Assert.Equal((picture, -sunk, hasShadow), (face.Sprite, MathF.Round(contents.AnchoredPosition.Y, 3), shadow.Enabled));
        }

        Expect(look.Usual, 0, true);
        Pointer.Feed(new(50), true);
        Expect(look.Held!, 7, false);
        Pointer.Feed(new(200), true);
        Expect(look.Usual, 0, true);
        Pointer.Feed(new(50), true);
        Expect(look.Held!, 7, false);
        group.Interactable = false; // a window on its way
        Expect(look.Usual, 0, true);
        group.Interactable = true;
        Expect(look.Held!, 7, false);
        button.Interactable = false;
        Expect(look.Locked!, 0, false);
        Assert.Equal((look.LockedLetters, look.LockedInk), (label.Color, label.InkColor));
        button.Interactable = true;
        Expect(look.Held!, 7, false);
        Assert.Equal(Color.White, label.Color);

        screen.Active = false;
        screen.Active = true;
        Expect(look.Usual, 0, true);
    }
}
