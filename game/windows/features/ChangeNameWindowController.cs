namespace Game;

/// <param name="AvatarSpriteOverride">The face of somebody else, who gets the name. None lets the player choose his own.</param>
/// <param name="RandomNameGenerator">Of names that suit him. Without it he gets none by chance.</param>
/// <param name="CurrentName">Seen while nothing is typed.</param>
public sealed record ChangeNameContext(
    Sprite? AvatarSpriteOverride = null, BaseRandomWordGenerator? RandomNameGenerator = null, string? CurrentName = null, int CharacterLimit = 15);

/// <summary>Asks for a name. Its result is that name; it is empty when the player thinks better of it, and then his face stays too.</summary>
public sealed class ChangeNameWindowController : WindowControllerExtended
{
    const int MinLetters = 3;

    AvatarType? _previousAvatar;
    BaseRandomWordGenerator? _randomNameGenerator;

    public required Button ButtonSubmit { get; init; }
    public required Button ButtonClose { get; init; }
    public required Button ButtonRandomize { get; init; }

    /// <summary>For the player himself.</summary>
    public required BaseRandomWordGenerator RandomNameGenerator { get; init; }
    public required InputField InputField { get; init; }
    public required SceneObject ErrorNameTooShort { get; init; }
    public required SceneObject ErrorNameTaken { get; init; }

    /// <summary>For the face of somebody else.</summary>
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
        InputField.Text = context == null ? SaveData.AppData.PlayerName : ""; // who only wants another face need not type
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

    /// <summary>Somebody else has the name that the player wants.</summary>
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
