namespace Framework;

/// <summary>Sends requests to the game's server, if one is configured. Answers arrive in a later frame.</summary>
public static class WebHelper
{
    /// <param name="resource">The path of the resource, relative to the server's address.</param>
    /// <param name="length">The maximum length of the returned text; the rest is cut off.</param>
    /// <param name="callback">Called with the text, or with an empty text if the request failed.</param>
    public static void GetHtmlFromUri(string resource, int length, Action<string> callback) =>
        GameServer.Get(resource, answer => callback(answer.IsDone ? answer.Text[..Math.Min(length, answer.Text.Length)] : ""));

    /// <summary>The internet counts as reachable if the game's server answers.</summary>
    public static void CheckInternetReachability(Action<bool> callback) =>
        GameServer.Get("", answer => callback(answer.Status != 0));
}
