namespace Game;

public enum SocialLoginState { Uninitialized, Initializing, Initialized, LoggingIn, LoggedIn }

/// <summary>A stub, because this game has no accounts: the player is never logged in, and no signal is ever dispatched.</summary>
public sealed class SocialLoginManager : AServiceManager<SocialLoginManager>
{
    static readonly PerRun<Signal> StateChanged = new(static () => new());

    public IReadOnlyList<string> RequiredPermissions { get; init; } = [];
    public bool AutoLogin { get; init; }

    public static Signal OnStateChangeSignal => StateChanged.Value;
    public Signal OnLoginFailedSignal { get; } = new();
    public Signal OnLoginSucceededSignal { get; } = new();

    public static SocialLoginState State => SocialLoginState.Uninitialized;
    public static bool IsLoggedIn => false;
    public static string? AccessTokenString => null;
    public static IReadOnlyList<string>? CurrentPermissions => null;

    public static bool HasPermission(string permission) => false;
    public static bool HasPermissions(IReadOnlyCollection<string> permissions) => permissions.Count == 0;
    public static bool RequestPermissions(IReadOnlyCollection<string> permissions, Action<bool> callback) => false;

    public static void LogIn() { }
    public static bool LogOut() => false;
}

/// <summary>Does nothing: purchases are never reported to a social network, whatever <see cref="IsSwitchedOff"/> says.</summary>
public sealed class SocialPurchaseLogging : Component
{
    public bool IsSwitchedOff { get; init; }
}
