/*
 * Reads a behaviour's trees by looking up each key in the tree library, which therefore has to be
 * loaded first. TreeIds lists every tree, while Configs has an entry only where a config could be
 * read, so a lookup there may find nothing.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>A behaviour made of behaviour trees, each with its input values.</summary>
[TypeKey<BehaviourDescription>("behavior_designer")]
public sealed class BehaviorDesignerBehaviourDescription : BehaviourDescription
{
    public BehaviorDesignerBehaviourDescription(string id, RawNode node, References references)
        : base(id, node)
    {
        var trees = node.TryGetNode("trees");
        foreach (string key in trees.Keys)
        {
            string treeId = references.BehaviorDesignerLibrary.Trees[key].Id;
            TreeIds.Add(treeId);
            if (SessionState.ReadConfig(id, trees.TryGetNode(key)) is { } config)
                Configs[treeId] = config;
        }
    }

    public List<string> TreeIds { get; } = [];

    /// <summary>By tree id.</summary>
    public Dictionary<string, SessionState> Configs { get; } = [];
}
