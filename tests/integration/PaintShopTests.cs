/*
 * Checks the paint editor of the developers' gallery by changing colour and shine, going to the
 * next car, copying the result and resetting it. Shown reads the paint back from the displayed
 * car, so each step is judged by what is on screen.
 */
namespace Tests;

public class PaintShopTests : WholeGameTest
{
    (string, float, float) Shown()
    {
        Until(static () => SceneObject.FindFirst<CarViewOnTrack>() != null); // the sprites of the car's parts may still be loading
        Frame();
        var body = SceneObject.FindFirst<CarViewInSlot>()!.Images.NewBody;
        var paint = body.Get<UIColorizedEffect>()!;
        // The car on the track must have the same body colour as the one in the slot.
        Assert.Equal(body.Color, SceneObject.FindFirst<CarViewOnTrack>()!.Images.NewBody.Color);
        return ($"{(Rgba)body.Color}", paint.Shininess, paint.Glossiness);
    }

    [Fact]
    public void A_paint_chosen_in_the_developers_gallery_is_kept_for_the_next_car_and_can_be_copied_as_source_code()
    {
        Start();
        UnitorGame.ScreenMgr!.ChangeScreen(GalleryController.ID);
        Until(() => UnitorGame.ScreenMgr is { NextScreenName: null, ActiveSceneController: GalleryController { HasFocus: true } });
        SceneObject.FindFirst<GalleryController>()!.Show(Painting.Exhibit);
        var first = Shown();

        var shine = SceneObject.FindAll<SliderWithInputField>().Single(number => number.Name == "Shine");
        SceneObject.FindFirst<ColorPicker>()!.OnColorChanged.Dispatch(Color.FromRgb(0xFF8000));
        shine.GetInChildren<InputField>()!.Text = "0.5";
        Press("Next");
        // Only colour and shininess were changed, so the glossiness of 0.4 must survive the step
        // to the next car.
        Assert.Equal(($"{(Rgba)Color.FromRgb(0xFF8000)}", 0.5f, 0.4f), Shown());
        Press("Copy");
        Assert.Equal("body: new(Color.FromRgb(0xFF8000), 0.5f, 0.4f, 0.2f),", Clipboard.Text);

        Press("Wire");
        Assert.Equal(0, Shown().Item2);
        Press("Wire");
        Press("Clear");
        // Clear must restore both the paint and the slider.
        Assert.Equal((first, 0.1f), (Shown(), shine.Value));

        void Press(string name)
        {
            Tap(SceneObject.FindAll<Button>().First(button => button.Name == name));
            Frame(2);
        }
    }
}
