/*
 * Builds the building site as four overlapping pictures, one for each state: locked, available, in
 * progress and completed. Build creates them inactive, adds the labels and buttons of each state,
 * and hands everything to one NextSlotPlaceholderVisual, together with the strategy for its
 * activation. The local functions Site and Purse make the pictures and the two looks of the price,
 * while Wide and Digger make the larger buttons and the moving excavator.
 */
namespace Content;

/// <summary>
/// The building site of the board's next slot. Its drawings are the same in each world, except for the ground below it and the icon of the
/// currency.
/// </summary>
public static class BuildingTemplates
{
    static readonly TextStyle Letters = new(25), Price = new(22);

    /// <summary>
    /// The strategy is created inside the lambda, so each built site has its own.
    /// </summary>
    public static Template NextSlot(WorldArt art, DayNightColorPreset? light) =>
        new(() => Build(new NextSlotPlaceholderActivationAsSpecialSlot(), art["place"], light));

    /// <param name="light">Tints the ground and the building site with the time of day; null for constant light. Buttons, numbers and icons
    /// are never tinted.</param>
    public static SceneObject Build(ANextSlotPlaceholderActivationStrategy strategy, Sprite ground, DayNightColorPreset? light = null)
    {
        var group = new CanvasGroup();
        SceneObject locked = Site("locked"), available = Site("available"), digging = Site("in-progress"), completed = Site("completed");

        locked.Add(Ui.Decoration("Star", Rect.FromTopLeft(50, 86, 58, 58), Sprites.XpStar));
        locked.Add(Ui.Text("Level", Ui.OnBaseline(Letters, 79, 126, width: 23), Letters).Assign(out var level));

        available.Add(Ui.Decoration("Clock", Rect.FromTopLeft(42.5f, 86, 24, 24), Sprites.Clock));
        available.Add(Ui.Text("Duration", Ui.OnBaseline(TextStyles.Bar, 93, 106), TextStyles.Bar).Assign(out var duration));
        var start = Wide("Start", Buttons.Yes, Price, Sprites.Coin, out var coin, out var amount);
        // The Localize on the amount starts disabled, so it does not put a term in place of the
        // number. The display also gets it, along with the term for a free slot.
        var price = start.Object.Add(new CurrencyDisplay
        {
            TextField = amount,
            CurrencyImage = coin,
            TextFieldLoc = amount.Object.Add(new Localize { Enabled = false }),
            FreeTerm = "free",
        });
        available.Add(start);

        // Site has already lit its pad before anything is added to it, so the excavator needs a
        // call of its own. The button below gets none and keeps its colours.
        digging.Add(SceneryTemplates.Lit(Digger(), light));
        var skip = Wide("SpeedUp", Buttons.Video, Letters, Sprites.Video, out var film, out var gain);
        digging.Add(skip);

        var check = new SceneObject("Contents", Rect.Fill(0, 0, 0, Buttons.Yes.Small.Lip)) { Ui.Picture("Check", Rect.Centre(32, 32), Sprites.WhiteCheck) };
        var finish = Ui.Button("Finish", Rect.FromTopLeft(37, 109, 84, 48), Buttons.Yes.Small, check);
        // This area extends the button to the whole pad. The offsets cancel the button's position
        // of (37, 109), and 158 × 163 is the size of the pad, so they must change together with
        // the button's rectangle.
        finish.Object.Add(new SceneObject("WholePad", Rect.FromTopLeft(-37, -109, 158, 163)) { new PointerArea() });
        completed.Add(finish);

        var sceneObject = new SceneObject("NextPlace")
        {
            group,
            new SceneObject("Content", Rect.Centre(172, 172))
            {
                SceneryTemplates.Lit(BoardTemplates.Pad(ground).Object, light), locked, available, digging, completed,
            },
        };
        // The calls of Purse in this initializer read the image of the available site and the face
        // of its start button, so both must be complete by now.
        var visual = sceneObject.Add(new NextSlotPlaceholderVisual
        {
            ActivationStrategy = strategy,
            CanvasGroup = group,
            StateLocked = locked,
            StateAvailable = available,
            StateConstructionInProgress = digging,
            StateCompleted = completed,
            UnlockLevel = level,
            ButtonStartConstruction = start,
            ButtonSpeedUp = skip.Object.Add(new VideoButtonWithErrorMessage { Button = skip, LocationID = "building" }),
            ButtonFinishConstruction = finish,
            DurationLabel = duration,
            PriceDisplay = price,
            AffordableState = Purse(isFull: true),
            UnaffordableState = Purse(isFull: false),
            RemoveTimeLabel = gain,
            RemoveTimeLabelLocalize = gain.Object.Add(new Localize { Term = "place.finish" }),
            VideoIcon = film.Object,
        });
        sceneObject.Add(SlotTutorial.Trigger(visual));
        return sceneObject;

        SceneObject Site(string picture)
        {
            // For example, "locked" loads "board/building/locked". The site has the same rectangle
            // as the ground, which is the first child of the content and thus lies behind it.
            var site = SceneryTemplates.Lit(BoardTemplates.Pad(Picture(picture)).Object, light);
            site.Add(Motion.Spring(site));
            site.Active = false;
            return site;
        }

        // Both presets are on the available site and set the same two things, so either one undoes
        // the other: a full purse gives the normal picture and button, an empty one the "too-dear"
        // picture and a button that seems locked.
        StatePresetBehaviour Purse(bool isFull) => available.Add(new StatePresetBehaviour
        {
            StatePreset =
            [
                new ImageSpritePreset(available.Get<Image>()!, Picture(isFull ? "available" : "too-dear")),
                new SeemsLockedPreset(start.Get<ButtonFace>()!, !isFull),
            ],
        });
    }

    static Sprite Picture(string name) => Sprite.Of("board/building/" + name);

    static Button Wide(string name, ButtonKind kind, TextStyle letters, Sprite sprite, out Image icon, out Label text)
    {
        // The contents leave out the lip of the button. The text needs no rectangle of its own,
        // because the centred row places the icon and the text.
        var contents = new SceneObject("Contents", Rect.Fill(0, 0, 0, kind.Small.Lip))
        {
            Ui.CentredRow(5),
            Ui.Icon(sprite, 27).Assign(out icon),
            Ui.Text("Text", default, letters).Assign(out text),
        };
        // With 18 on either side, the width of 122 is centred on the pad's 158.
        return Ui.Button(name, Rect.FromTopLeft(18, 109, 122, 48), kind.Small, contents, text);
    }

    /// <summary>Returns an excavator whose arm lowers its bucket into the sand and lifts it again.</summary>
    static SceneObject Digger()
    {
        const float low = 14, high = -10, seconds = 1.6f;
        var arm = SceneryTemplates.Standing("Arm", Picture("digger-arm"), 75, 63).Object;
        // Dividing the sprite's pivot by its size turns it into a fraction of the rectangle, so
        // the arm turns around the joint set in its picture.
        arm.Rect = arm.Rect.WithPivot(Picture("digger-arm").Pivot / Picture("digger-arm").Size);
        // The arm goes from 14 to -10 degrees in 0.8 seconds and back in the next 0.8. It ends
        // where it began, so the loop has no visible jump.
        var dig = new Clip(seconds, loop: true)
            .Move(Turn, low, high, 0, seconds / 2, Eases.InOutSine)
            .Move(Turn, high, low, seconds / 2, ease: Eases.InOutSine);
        arm.Add(Motion.Play(dig));
        return new("Digger", Rect.Fill()) { SceneryTemplates.Standing("Body", Picture("digger"), 93, 89), arm };

        void Turn(float angle) => arm.LocalAngles = new(0, 0, angle);
    }
}
