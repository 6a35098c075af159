using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Framework;

public static class JsonUtils
{
    /// <summary>Formats JSON over several lines. Other texts are returned unchanged.</summary>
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
