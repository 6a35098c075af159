namespace Framework;

/// <summary>Asks the game's server. Without one nothing leaves the computer. The answers come on a later frame.</summary>
public static class WebHelper
{
    /// <param name="resource">Below the server's address.</param>
    /// <param name="length">How many characters are wanted at most.</param>
    /// <param name="callback">Gets an empty text when nothing came.</param>
    public static void GetHtmlFromUri(string resource, int length, Action<string> callback) =>
        GameServer.Get(resource, answer => callback(answer.IsDone ? answer.Text[..Math.Min(length, answer.Text.Length)] : ""));

    /// <summary>Whether the server answers.</summary>
    public static void CheckInternetReachability(Action<bool> callback) =>
        GameServer.Get("", answer => callback(answer.Status != 0));
}
