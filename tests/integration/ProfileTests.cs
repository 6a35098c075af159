/*
 * Exercises the player's profile and the windows that are reached from it: help, name and avatar,
 * settings, language and credits. Most tests start the game, open windows by the names of their
 * buttons through Open, and compare labels with the saved player data. Tests of lasting choices
 * then call Restart and read the data again. Open returns only when the wanted window is on top
 * and fully opened, so the next tap cannot hit a window that is still moving.
 */
namespace Tests;

public class ProfileTests : WholeGameTest
{
    /// <summary>
    /// Read at each access, so that after Restart the tests see the loaded data and not the object
    /// of the earlier session.
    /// </summary>
    static AppDataSO Player => SaveData.AppData;

    T Open<T>(string button) where T : BaseWindowController
    {
        Tap(SceneObject.FindAll<Button>().First(found => found.Object.Name == button));
        // The pattern also fails while there is no top window, so the wait simply continues until
        // the right one is there.
        Until(() => UnitorGame.WindowMgr!.GetTopWindow() is { State: WindowState.Opened, WindowController: T });
        return SceneObject.FindFirst<T>()!;
    }

    ChangeNameWindowController OpenName()
    {
        Start();
        Open<PlayerProfileWindowController>("Settings");
        return Open<ChangeNameWindowController>("Edit");
    }

    void Press(string button, BaseWindowController window) => Tap(FindIn<Button>(window).First(found => found.Object.Name == button));

    /// <summary>
    /// Collects components from the object itself and from the objects below it, which keeps a
    /// search inside one window when another one has buttons of the same name.
    /// </summary>
    static List<T> FindIn<T>(Component component) where T : class
    {
        var found = new List<T>();
        component.Object.GetComponentsWithChildren(found);
        return found;
    }

    [Fact]
    public void The_window_that_explains_the_game_can_be_opened_repeatedly()
    {
        Start();
        Open<PlayerProfileWindowController>("Settings");
        for (int i = 0; i < 2; i++)
        {
            var window = Open<TextTutorialWindowController>("HowToPlay");
            var texts = FindIn<Label>(window).Select(label => label.Text).ToList();
            // Length separates the labels: the four page headings and the window title have fewer
            // than 20 characters, the four page texts more than 20.
            Assert.Equal(
                ["Merge", "Earn", "Boxes", "Away", "How to play"], texts.Where(text => text.Length is > 0 and < 20));
            Assert.Equal(4, texts.Count(text => text.Length > 20));
            Press(Key.Escape);
            // The variable is not assigned again, so the wait ends because a window that has been
            // removed compares equal to null.
            Until(() => window == null);
        }
    }

    /// <summary>
    /// The pattern ignores case and asks for a word boundary only in front, so "Cars" and "driving"
    /// are caught but "scar" is not.
    /// </summary>
    [Fact]
    public void The_explanation_of_the_game_mentions_neither_cars_nor_a_road_because_events_show_it_too() =>
        Assert.All(
            TextTutorialWindow.HowToPlay.Value.ListOfContentDataObjects,
            page => Assert.DoesNotMatch(@"(?i)\b(car|road|driv)", $"{page.Title} {page.Body}"));

    [Fact]
    public void The_profile_shows_a_player_level_that_was_reached_while_another_window_covered_the_profile()
    {
        Start();
        var profile = Open<PlayerProfileWindowController>("Settings");
        var help = Open<TextTutorialWindowController>("HowToPlay");
        // The level changes while the profile is covered, and the profile is not reopened, so it
        // has to refresh its number by itself.
        Mode.SaveData.Economy.PlayerLevel = 7;
        Press(Key.Escape);
        Until(() => help == null);
        Assert.Equal("7", profile.LevelNumber.Text);
    }

    /// <summary>One of the pages has no heading. If the window is opened without pages, it shows no text.</summary>
    [Fact]
    public void The_how_to_play_window_shows_the_given_pages_in_the_given_order_and_shows_no_text_if_no_pages_are_given()
    {
        Start();
        TextTutorialWindowContent content = new() { WindowTitle = "title", ListOfContentDataObjects = [new("1", "a"), new(null, "b"), new("3", "c")] };
        // The second context is a plain string, which the window must treat as having no pages. In
        // the first, the page without a heading adds just "b", and the title comes last.
        foreach (var (context, expected) in new (object?, string)[] { (new TextTutorialWindowContext(content), "1 a b 3 c title"), ("other", "") })
        {
            UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.TextTutorial, context);
            var window = Opened<TextTutorialWindowController>();
            Assert.Equal(expected, string.Join(' ', FindIn<Label>(window).Select(label => label.Text)));
            window.CloseWindow();
            Until(() => window == null);
        }
    }

    /// <summary>
    /// The cases show the limits: "An" is too short after trimming, "Ann" is accepted, and the
    /// longest name is cut to 15 characters. Unsupported characters are dropped before the length
    /// is judged, as with "猫猫猫 Ann".
    /// </summary>
    [Theory]
    [InlineData("Ann_ 7@", "Ann 7")]
    [InlineData("  Zoë  ", "Zoë")]
    [InlineData("Їжачок Ґава", "Їжачок Ґава")]
    [InlineData("Γιώργος", "Γιώργος")]
    [InlineData("Nguyễn Thị Ơn", "Nguyễn Thị Ơn")]
    [InlineData("Nguye\u0302\u0303n Thi\u0323 A\u0301nh", "Nguyễn Thị Ánh")] // each accent is typed after its letter
    [InlineData("猫猫猫 Ann", "Ann")] // the font has no Chinese letters
    [InlineData("  An  ", null)]
    [InlineData("", null)]
    [InlineData("Anna the fast and the furious", "Anna the fast a")]
    public void A_typed_player_name_is_cleaned_and_saved_unless_it_is_too_short(string typed, string? expected)
    {
        var window = OpenName();
        var field = window.Object.GetInChildren<InputField>()!;
        string guest = Player.PlayerName;
        Assert.Equal(guest, field.Text);
        // The field starts with the current name, so it is emptied before the typing begins.
        field.Text = "";
        Tap(field);
        // The characters arrive one at a time as from a keyboard, so a combining accent comes
        // after its letter and has to be joined to it.
        foreach (char letter in typed) Keys.Feed(letter);
        Frame();
        Press("Done", window);
        Advance(1);
        // A null expectation means that the old name is kept and the window stays open for another
        // try.
        Assert.Equal((expected ?? guest, expected == null), (Player.PlayerName, window.State == WindowState.Opened));
        Assert.Equal(Player.PlayerName, SceneObject.FindFirst<PlayerProfileNameDisplay>()!.Get<Label>()!.Text);
        Restart();
        Start();
        Assert.Equal(expected ?? guest, Player.PlayerName);
    }

    [Theory]
    [InlineData("Done", AvatarType.Female)]
    [InlineData("Close", AvatarType.Male)]
    [InlineData("back key", AvatarType.Male)]
    public void A_chosen_avatar_is_kept_only_if_the_window_is_closed_with_Done(string way, AvatarType expected)
    {
        var window = OpenName();
        var woman = SceneObject.FindAll<PlayerAvatarSelectButton>().Last();
        Tap(woman);
        // The avatar is changed in the player's data as soon as it is tapped, so closing the
        // window without Done has to put the old one back.
        Assert.Equal((AvatarType.Female, true), (Player.AvatarType, woman.Toggles[0].State));
        if (way == "back key") Press(Key.Escape);
        else Press(way, window);
        Press(Key.Escape); // the window is already closing, so this must not change its result
        Assert.Equal(expected, Player.AvatarType);
        var shown = SceneObject.FindFirst<PlayerAvatarDisplay>()!.Display.Get<Image>()!.Sprite;
        Assert.Same(expected == AvatarType.Female ? Sprites.Woman : Sprites.Man, shown);
    }

    [Fact]
    public void Settings_that_are_switched_in_the_players_profile_take_effect_at_once_and_are_kept_after_a_restart()
    {
        Start();
        Open<PlayerProfileWindowController>("Settings");
        // The window has no switch for vibrations, because desktop computers cannot vibrate.
        var vibrations = new VibrationsToggleButton { Button = new(), ToggleableBehaviour = new ToggleState() };
        // Each round flips the settings once. The third round leaves them changed, so the check
        // after the restart cannot pass with the initial values.
        foreach (bool isChanged in new[] { true, false, true })
        {
            foreach (var setting in SceneObject.FindAll<ASettingsToggleButton>()) Tap(setting.Object.GetInChildren<Button>()!);
            vibrations.ValueHolder.Value = isChanged;
            Assert.Equal((isChanged, isChanged, isChanged ? 30 : 60), (Music.Muted, Sound.Muted, Device.FrameRate));
            Assert.Equal(isChanged, Player.VibrationsEnabled);
        }
        Restart();
        Start();
        Assert.Equal((true, true, 30, true), (Music.Muted, Sound.Muted, Device.FrameRate, Player.VibrationsEnabled));
    }

    [Fact]
    public void A_chosen_language_is_kept_after_a_restart_and_an_unknown_language_becomes_English()
    {
        Start();
        Open<PlayerProfileWindowController>("Settings");
        var window = Open<LanguageWindowController>("Language");
        // The label only shows the name of the language; the tap has to go to the button that
        // contains it.
        Tap(FindIn<Label>(window).Single(label => label.Text == "Pirate").Object.GetComponentInParent<Button>()!);
        Assert.Equal("Pirate", Terms.Language);
        Press(Key.Escape);
        Advance(1);
        Assert.Contains(SceneObject.FindAll<Label>(), label => label.Text == "Captain's log");
        Restart();
        Assert.Equal("Pirate", Terms.Language);

        // A third value is set first, so that "English" can only come from handling the unknown
        // "Martian" and not from a language left over in memory.
        Terms.Language = "Sailor";
        File.WriteAllText(Path.Combine(Folder, "preferences.json"), """{"language": "Martian"}""");
        Restart();
        Assert.Equal("English", Terms.Language);
    }

    /// <summary>
    /// This test also checks that the window has no button for random names when it changes the name of a character other than the player.
    /// </summary>
    [Fact]
    public void Errors_about_a_short_or_taken_name_disappear_when_another_name_is_typed()
    {
        Start();
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ChangeName, new ChangeNameContext(Sprites.Man));
        var window = Opened<ChangeNameWindowController>();
        Assert.False(window.ButtonRandomize.Object.Active);
        window.InputField.Text = "An";
        Press("Done", window);
        Assert.Equal((true, false), Errors());
        // The refusal of a name is imitated by a direct call. It must replace the error about the
        // length, so that the two are not shown together.
        window.OnChangeNameFailed();
        Assert.Equal((false, true), Errors());
        window.InputField.Text = "Anna";
        Assert.Equal((false, false), Errors());

        (bool, bool) Errors() => (window.ErrorNameTooShort.Active, window.ErrorNameTaken.Active);
    }

    [Fact]
    public void The_credits_list_the_songs_of_all_game_modes_in_alphabetical_order()
    {
        Start();
        Open<PlayerProfileWindowController>("Settings");
        Tap(SceneObject.FindAll<Button>().First(found => found.Object.Name == "Credits"));
        string credits = SceneObject.FindFirst<MusicAttributionsDisplay>()!.SongsText.Text;
        var songs = MusicAttributionsDisplay.GetUniqueSongList(MusicAttributionsDisplay.GetAllGameModeSkins());
        // The expected text is sorted by ordinal comparison, independent of the computer's
        // culture, and compared as a whole, so order and separators count too.
        Assert.Equal(string.Join(", ", songs.Select(song => song.AuthorAttribution!.GetTranslation()).Order(StringComparer.Ordinal)), credits);
    }

    [Theory, InlineData("", false), InlineData("https://example.org/", true), InlineData("file:///bin/sh", false)]
    public void The_credits_name_each_song_once_and_link_only_to_a_web_page(string page, bool isOpened)
    {
        // With two dollar signs only the double braces insert a value, and the single ones are
        // part of the JSON.
        WriteServiceSettings($$"""{"homePage": "{{page}}"}""");
        Start();
        WebPage.Opened += Log.Add;
        Open<PlayerProfileWindowController>("Settings");
        Tap(SceneObject.FindAll<Button>().First(found => found.Object.Name == "Credits"));
        Advance(1);
        string[] texts = [.. FindIn<Label>(SceneObject.FindFirst<MusicAttributionsDisplay>()!).Select(label => label.Text)];
        // Splitting at a song's name yields two pieces exactly if the name occurs once; three
        // would mean a repeated song.
        foreach (string song in (string[])["Round the Island", "Lamps Below Ground", "Slow Fins", "Cake for Everyone"])
            Assert.Equal(2, texts[0].Split(song).Length);
        Assert.Equal("Music and sounds were made for this game.", texts[1]);
        // The button may be absent when the address is not accepted, so it is tapped only if
        // found. The log must be empty then.
        if (SceneObject.FindFirst<OpenURLButton>() is { } button) Tap(button);
        Assert.Equal(isOpened ? page : "", TakeLog());
    }
}
