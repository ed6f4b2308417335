using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Reads the typed records that are embedded in a node, such as rewards, requirements and amounts.</summary>
public static class RuleNodeExtension
{
    /// <summary>The rule under a key that must be present.</summary>
    public static T GetRule<T>(this RawNode node, string key, References references)
        where T : class =>
        references.BuildTypedDescription<T>(node.GetNode(key));

    /// <summary>The rule under the key, or null without the key.</summary>
    public static T? TryGetRule<T>(this RawNode node, string key, References references)
        where T : class =>
        node.ContainsKey(key) ? node.GetRule<T>(key, references) : null;

    /// <summary>The rules of the list under the key; none without the key.</summary>
    public static T[] GetRules<T>(this RawNode node, string key, References references)
        where T : class =>
        [.. node.GetNodeList(key).Select(rule => references.BuildTypedDescription<T>(rule))];

    /// <summary>The rules of the object under the key, by their keys; none without the key.</summary>
    public static Dictionary<string, T> GetRuleMap<T>(this RawNode node, string key, References references)
        where T : class
    {
        var rules = node.TryGetNode(key);
        return rules.Keys.ToDictionary(name => name, name => rules.GetRule<T>(name, references));
    }

    /// <summary>The texts under a key, at any depth. The node's watcher isn't told, since this only looks for names.</summary>
    internal static List<string> FindTexts(this RawNode node, string key) =>
    [
        .. Enumerable.Range(0, node.Count).Select(node.GetAt).SelectMany(entry => entry.Value switch
        {
            string text when entry.Key == key => [text],
            RawNode child => child.FindTexts(key),
            RawList children => children.OfType<RawNode>().SelectMany(child => child.FindTexts(key)),
            _ => [],
        }),
    ];
}
