using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Framework;

public static class JsonUtils
{
    static readonly JsonSerializerSettings KeepDates = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>Formats JSON over several lines. Other texts are returned unchanged.</summary>
    public static string PrettifyJsonString(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(json, KeepDates)?.ToString(Formatting.Indented) ?? json;
        }
        catch (JsonException)
        {
            return json;
        }
    }
}
