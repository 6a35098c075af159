namespace Game;

/// <summary>
/// Lets the player rate the game with one to five stars. If the player sends five, the game's store page is opened, and the window's result
/// is true.
/// </summary>
public sealed class RateAppWindowController : WindowControllerExtended
{
    int _currentRating;

    /// <summary>The buttons of the stars, from the lowest rating to the highest, each with the object that shows the star lit.</summary>
    public required IReadOnlyList<(Button Button, SceneObject Lit)> Stars { get; init; }
    public required Button SendRatingButton { get; init; }
    public required Button CloseButton { get; init; }

    /// <summary>Makes the stars pulsate while its parameter "Pulsate" is true. A click on a star sets this parameter to false.</summary>
    public required Animator StarsAnimator { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < Stars.Count; i++)
        {
            int rating = i + 1;
            Stars[i].Button.Clicked += () => ReactOnStarClick(rating);
        }
        SendRatingButton.Clicked += OnRateClicked;
        CloseButton.Clicked += OnCloseClicked;
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        SetRating(1);
        SendRatingButton.Interactable = false;
        StarsAnimator.Set("Pulsate", true);
    }

    void SetRating(int rating)
    {
        _currentRating = rating;
        for (int i = 0; i < Stars.Count; i++) Stars[i].Lit.Active = i < rating;
    }

    void ReactOnStarClick(int rating)
    {
        SetRating(rating);
        StarsAnimator.Set("Pulsate", false);
        SendRatingButton.Interactable = true;
    }

    void OnRateClicked()
    {
        bool isBest = _currentRating == Stars.Count;
        if (isBest)
        {
            StoreListing.Open();
            GameMode.Current!.Economy.RateAppFinished = true;
        }
        Close(isBest, _currentRating);
    }

    void OnCloseClicked() => Close(result: false, rating: null);

    void Close(bool result, int? rating)
    {
        CloseWindow(result);
        UnitorGame.EventAggregator?.Trigger(new EventRateAppResult(rating, GemsGained: 0, RateBoxController.GoldenBoxes, IsCancel: rating == null));
    }
}
