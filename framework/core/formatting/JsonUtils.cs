using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Framework;

public static class JsonUtils
{
    /// <summary>In lines, for the log. What is no JSON stays as it is.</summary>
    public static string PrettifyJsonString(string json)
    {
        try
        {
            return JToken.Parse(json).ToString(Formatting.Indented);
        }
        catch (JsonException)
        {
            return json;
        }
    }
}
