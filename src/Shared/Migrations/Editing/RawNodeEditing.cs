using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations.Editing;

internal static class RawNodeEditing
{
    /// <summary>Follows the keys and adds empty objects to the save where there is none.</summary>
    public static RawNode GetOrCreateNode(this RawNode node, params ReadOnlySpan<string> path)
    {
        foreach (string key in path)
        {
            if (!node.ContainsKey(key))
                node[key] = new RawNode();
            node = node.GetNode(key);
        }

        return node;
    }

    /// <summary>Never lowers a number.</summary>
    public static void Raise(this RawNode node, string key, int value) => node[key] = Math.Max(node.GetInt(key), value);
}
