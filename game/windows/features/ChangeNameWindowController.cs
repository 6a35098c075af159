namespace Game;

/// <param name="AvatarSpriteOverride">The face of the character whose name is to be changed. Null to change the player's own name; the
/// player can then also choose an avatar.</param>
/// <param name="RandomNameGenerator">
/// Suggests random names. If null, random names are suggested only for the player, not for other characters.
/// </param>
/// <param name="CurrentName">The current name, which is shown while the input field is empty.</param>
public sealed record ChangeNameContext(
    Sprite? AvatarSpriteOverride = null, BaseRandomWordGenerator? RandomNameGenerator = null, string? CurrentName = null, int CharacterLimit = 15);

/// <summary>Asks for a new name and returns it as the window's result. The result is an empty string if the player cancels.</summary>
public sealed class ChangeNameWindowController : WindowControllerExtended
{
    const int MinLetters = 3;

    AvatarType? _previousAvatar;
    BaseRandomWordGenerator? _randomNameGenerator;

    public required Button ButtonSubmit { get; init; }
    public required Button ButtonClose { get; init; }
    public required Button ButtonRandomize { get; init; }

    /// <summary>Suggests random names for the player, unless the window is opened with another generator.</summary>
    public required BaseRandomWordGenerator RandomNameGenerator { get; init; }
    public required InputField InputField { get; init; }
    public required SceneObject ErrorNameTooShort { get; init; }
    public required SceneObject ErrorNameTaken { get; init; }

    /// <summary>The face of another character whose name is changed. Hidden when the player's own name is changed.</summary>
    public required Image AvatarImage { get; init; }
    public required SceneObject AvatarSelectButtons { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        ButtonSubmit.Clicked += OnSubmitClick;
        ButtonClose.Clicked += OnCloseClick;
        ButtonRandomize.Clicked += OnRandomizeClick;
        InputField.Changed += _ => ShowError(null);
        InputField.Submitted += () =>
        {
            OnSubmitClick();
            if (ErrorNameTooShort.Active) InputField.StartTyping();
        };
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        var asked = context as ChangeNameContext ?? new(context as Sprite);
        bool isPlayer = asked.AvatarSpriteOverride == null;
        _previousAvatar = isPlayer ? SaveData.AppData.AvatarType : null;
        _randomNameGenerator = asked.RandomNameGenerator ?? (isPlayer ? RandomNameGenerator : null);
        ButtonRandomize.Object.Active = _randomNameGenerator != null;
        AvatarImage.Sprite = asked.AvatarSpriteOverride;
        AvatarImage.Object.Active = !isPlayer;
        AvatarSelectButtons.Active = isPlayer;
        ShowError(null);
        InputField.CharacterLimit = asked.CharacterLimit;
        // the player's own name is filled in, so that an avatar can be chosen without typing the name again
        InputField.Text = context == null ? SaveData.AppData.PlayerName : "";
        InputField.Placeholder!.Text = asked.CurrentName is { Length: > 0 } name ? name : Terms.Translate("name");
    }

    void OnRandomizeClick() => InputField.Text = _randomNameGenerator!.GenerateRandomLeaderboardName(
        LeaderboardVersion.MAIN, Chance.Range(0, int.MaxValue), BotProgressionBehaviourType.NORMAL) ?? "";

    void OnSubmitClick()
    {
        InputField.Text = InputField.Text.Trim();
        if (InputField.Text.Length < MinLetters) ShowError(ErrorNameTooShort);
        else CloseWindow(InputField.Text);
    }

    /// <summary>Shows the error that the chosen name is already taken.</summary>
    public void OnChangeNameFailed() => ShowError(ErrorNameTaken);

    void ShowError(SceneObject? error) =>
        (ErrorNameTooShort.Active, ErrorNameTaken.Active) = (error == ErrorNameTooShort, error == ErrorNameTaken);

    void OnCloseClick()
    {
        RestorePreviousAvatar();
        CloseWindow("");
    }

    public override void HandleBackKeyPress() => ButtonClose.Press();

    void RestorePreviousAvatar()
    {
        if (_previousAvatar is { } avatar) SaveData.AppData.AvatarType = avatar;
    }
}
