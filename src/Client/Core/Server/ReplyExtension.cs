using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Reads the replies of servers, which may hold anything: what is missing, null or of another kind gives the default.</summary>
public static class ReplyExtension
{
    public static bool IsOk(this RawNode reply) => reply.Text("result") == "ok";

    /// <summary>"exists" says that the server has done it before.</summary>
    public static bool IsAccepted(this RawNode reply) =>
        reply.Text("result") is "ok" or "exists" && reply.Text("error") is not ("missing" or "too many requests");

    /// <summary>The objects of a list.</summary>
    public static IEnumerable<RawNode> Nodes(this RawNode reply, string key) => reply.GetObjectList(key).OfType<RawNode>();

    public static string Text(this RawNode reply, string key, string defaultValue = "") =>
        reply.TryGetValue(key, out var value) && value is not null ? RawValue.ToText(value) : defaultValue;

    public static long Number(this RawNode reply, string key) =>
        long.TryParse(reply.Text(key), NumberStyles.Number, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
