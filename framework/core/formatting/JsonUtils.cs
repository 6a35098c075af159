/*
 * Reformats JSON by parsing it into a token tree and writing that tree out indented.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Framework;

public static class JsonUtils
{
    /// <summary>Formats JSON over several lines. Other texts are returned unchanged.</summary>
    public static string PrettifyJsonString(string json)
    {
        // Otherwise strings that look like dates would be parsed as dates and could be written
        // back in another form.
        var keepDates = new JsonSerializerSettings { DateParseHandling = DateParseHandling.None };
        try
        {
            return JsonConvert.DeserializeObject<JToken>(json, keepDates)?.ToString(Formatting.Indented) ?? json;
        }
        catch (JsonException)
        {
            return json;
        }
    }
}
