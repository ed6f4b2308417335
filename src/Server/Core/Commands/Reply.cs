/*
 * Builds the JSON objects that commands return: Ok extends Result("ok") with named values, a
 * repeated key overwriting the earlier one, while Error uses the key "error".
 */
using System.Text.Json.Nodes;

namespace Murvel.Server.Core;

public static class Reply
{
    public static JsonObject Ok(params ReadOnlySpan<(string Key, JsonNode? Value)> values)
    {
        var reply = Result("ok");
        foreach (var (key, value) in values)
            reply[key] = value;
        return reply;
    }

    public static JsonObject Result(string result) => new() { ["result"] = result };

    public static JsonObject Error(string error) => new() { ["error"] = error };
}
