/*
 * Checks what the player reads on the main screen of a game mode: progress to the next unit level,
 * available merges, money and prices, and also texts that name the next unit. Where units matter,
 * a test starts a mode with Play, writes them straight into the save data with SetUnits and sets
 * the best discovered level by hand, because no real merge takes place. Displays that do not
 * follow at once are read after a frame, an event or some waiting.
 */
namespace Tests;

public class HudTests : ModeTest
{
    /// <summary>
    /// Level 0 empties a slot. Slots beyond the given levels keep their content, so a test that
    /// goes from two units to one has to pass a 0 for the second slot.
    /// </summary>
    static void SetUnits(GameMode mode, params ReadOnlySpan<int> levels)
    {
        for (int i = 0; i < levels.Length; i++)
            mode.SaveData.Slots.GetOrCreateSlot(i, allowSave: false).Content = levels[i] == 0 ? null : new UnitSO { Level = levels[i] };
    }

    /// <summary>
    /// Compares only the end of the object path. Single throws unless exactly one active label
    /// matches, so the suffix must be unique on the screen.
    /// </summary>
    string ReadLabel(string name) => SceneObject.FindAll<Label>().Single(label => label.Object.Path.EndsWith(name, StringComparison.Ordinal)).Text;

    /// <summary>
    /// A fraction of 0 still fills 0.15 of the bar, and the rest grows with the fraction: units 5
    /// and 4 give 0.15 + 0.85 * 15 / 31, about 0.561. Two units of level 4 give 0 when level 5 is
    /// the best, as they only make up for one unit of level 5. Five decimals are compared, so even
    /// 4 / 8190 differs from 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, new int[0])]
    [InlineData(5, 0, new[] { 5 })]
    [InlineData(5, 1, new[] { 5, 5 })]
    [InlineData(5, 15 / 31f, new[] { 5, 4 })]
    [InlineData(5, 0, new[] { 4, 4 })]
    [InlineData(13, 4094 / 8190f, new[] { 13, 12 })]
    [InlineData(13, 4 / 8190f, new[] { 13, 2, 2 })]
    public void The_unit_progress_bar_shows_how_close_the_next_unit_level_is(int best, float fraction, int[] units)
    {
        var mode = Play(Skins.Cars);
        mode.Economy.CurrentLastUnitLevelDiscovered = best;
        SetUnits(mode, units);
        Assert.Equal(0.15f + 0.85f * fraction, Find<NextUnitLevelProgressBar>().GetCurrentProgress(), 5);
    }

    [Fact]
    public void The_unit_progress_bar_stays_full_until_the_new_unit_is_presented_and_is_hidden_at_the_last_unit_level()
    {
        var mode = Play(Skins.Cars);
        var bar = Find<NextUnitLevelProgressBar>().Get<DeltaProgressBarController>()!;
        // Two units of level 1 are all that level 2 needs, so the bar has to become full.
        SetUnits(mode, 1, 1);
        Assert.Equal(0.15f, bar.Progress); // the progress bar is only updated at the end of the frame
        Frame();
        Assert.Equal(1, bar.Progress);

        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelReached(2, mode.Definition));
        // The pair has become one unit of level 2, which alone would no longer fill the bar. It
        // must stay full because the new level is reached but not yet discovered.
        SetUnits(mode, 2, 0);
        Frame();
        Assert.Equal(1, bar.Progress);
        // The level is set before the event is triggered, since the bar and the label are read
        // right after it, without a frame in between.
        mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(2, mode.Definition));
        Assert.Equal((0.15f, "3"), (bar.Progress, ReadLabel("Unit/Level")));

        mode.Economy.CurrentLastUnitLevelDiscovered = MaxUnitLevel - 1;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(MaxUnitLevel - 1, mode.Definition));
        Assert.Equal(("20", 1), (ReadLabel("Unit/Level"), bar.Get<CanvasGroup>()!.Alpha));
        mode.Economy.CurrentLastUnitLevelDiscovered = MaxUnitLevel;
        UnitorGame.EventAggregator!.Trigger(new EventNewUnitLevelDiscovered(MaxUnitLevel, mode.Definition));
        Assert.Equal(0, bar.Get<CanvasGroup>()!.Alpha);
    }

    /// <summary>
    /// With 18 as the best level the text names unit 19; with 20 it names unit 20 again, because
    /// there is no level 21.
    /// </summary>
    [Theory]
    [InlineData(MaxUnitLevel - 2, MaxUnitLevel - 1)]
    [InlineData(MaxUnitLevel, MaxUnitLevel)]
    public void A_text_can_name_the_next_unit_and_names_the_last_unit_once_that_is_discovered(int best, int named)
    {
        var mode = Play(Skins.Cars);
        mode.Economy.CurrentLastUnitLevelDiscovered = best;
        Assert.Equal(mode.GameModeSkin.GetUnitSkinByLevel(named).DisplayName, new LocalizationParamNextUnitName("NEXT").Apply("{[NEXT]}"));
    }

    sealed class Unknown() : ALocalizeParameterReplacer("")
    {
        public override bool TryGetParameterValue(out string value)
        {
            // An out parameter must be assigned, but the result false is what marks the value as
            // missing.
            value = "";
            return false;
        }
    }

    [Fact]
    public void A_reminder_is_not_planned_if_a_parameter_in_its_texts_has_no_value()
    {
        Play(Skins.Cars);
        Assert.NotNull(Reminder(new LocalizationParamNextUnitName("")).OnRescheduleRequest());
        // The two reminders differ only in their parameter, so the null can only come from the
        // missing value.
        Assert.Null(Reminder(new Unknown()).OnRescheduleRequest());

        static UnitorAutoNotificationPreset Reminder(ALocalizeParameterReplacer parameter) =>
            new() { UniqueID = 1, TitleTerm = "", TextTerm = "", Parameters = [parameter] };
    }

    /// <summary>
    /// In the first case the four units of level 1 make two of level 2. With the one already there
    /// that is three, which allows one more merge: 2 + 1 = 3.
    /// </summary>
    [Theory]
    [InlineData(4, 3, new[] { 1, 1, 1, 1, 2 })]
    [InlineData(4, 0, new[] { 1, 2, 3 })]
    [InlineData(1, 2, new[] { 1, 1, 1, 1 })] // merging the two new level-2 units does not count while level 2 is undiscovered
    [InlineData(20, 1, new[] { 20, 20, 19, 19 })] // units of the highest level cannot merge
    public void The_merge_button_also_counts_merges_of_units_that_result_from_other_merges(int best, int merges, int[] units)
    {
        var mode = Play(Skins.Cars);
        mode.Economy.CurrentLastUnitLevelDiscovered = best;
        SetUnits(mode, units);
        Assert.Equal(merges, Find<MergeButtonController>().GetNumMergesAvailable());
        Assert.Equal(merges > 0, Find<MergeButtonController>().Object.GetInChildren<Label>() != null);
    }

    [Fact]
    public void The_main_currency_counter_shows_the_money_and_the_icon_of_the_current_game_mode()
    {
        Play(Skins.Cars);
        Assert.Equal("1,000", ReadLabel("Amount/Amount"));
        // The new balance is 1,234,567, which the label rounds to 1,235K once it has finished
        // counting.
        Wallet.AddCurrency(new(CurrencyID.Coins, 1_233_567));
        Assert.Equal("1,000", ReadLabel("Amount/Amount")); // still the old amount, because the displayed number counts up gradually
        Advance(0.6);
        Assert.Equal("1,235K", ReadLabel("Amount/Amount"));

        Play(Mine.GemsLook, CurrencyID.EventCoins);
        Advance(0.6);
        Assert.Equal("1,000", ReadLabel("Amount/Amount"));
        Assert.Same(Mine.Money.Value.NormalSprite, Find<CurrencyController>().CurrencyImage!.Sprite);
        Assert.Same(Find<MainCurrencyDisplay>(), MainCurrencyDisplay.ActiveInstance);
        Screen.Active = false;
        Assert.Null(MainCurrencyDisplay.ActiveInstance);
    }

    [Fact]
    public void A_price_label_can_show_a_price_or_question_marks_for_an_unknown_price_or_a_text_for_a_free_offer()
    {
        var (text, icon, free) = (new Label(), new Image(), new Localize());
        CurrencyDisplay display =
            new() { TextField = text, CurrencyImage = icon, TextFieldLoc = free, FreeTerm = "hint.box", Prefix = "x" };
        Screen.Add(new SceneObject("price") { display, new SceneObject("text") { text, free }, new SceneObject("icon") { icon } });
        display.SetCurrency(new CurrencyAmount(CurrencyID.Diamonds, 3));
        Assert.Equal(("x3", true), (text.Text, icon.Object.Active));
        // An amount without a currency counts as an unknown price: the prefix stays, but there is
        // no icon to show.
        display.SetCurrency(default(CurrencyAmount));
        Assert.Equal(("x????", false), (text.Text, icon.Object.Active));
        display.SetPriceToFree();
        Assert.Equal((Terms.Translate("hint.box"), false), (text.Text, icon.Object.Active));
        // Going back to a normal price must undo the free state, so the icon returns and the
        // number replaces the translated text.
        display.SetCurrency(new CurrencyAmount(CurrencyID.Diamonds, 4));
        Assert.Equal(("x4", true), (text.Text, icon.Object.Active));
    }
}
