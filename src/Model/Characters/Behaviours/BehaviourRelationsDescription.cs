using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The classes that characters and locations belong to, and the rule between every two of them.</summary>
public sealed class BehaviourRelationsDescription
{
    private const string Extend = "extend";

    public BehaviourRelationsDescription(RawNode node)
    {
        var info = node.GetNode("info");
        var ruleNodes = info.GetNode("rules_data");
        ruleNodes.ReadLater();
        foreach (string id in ruleNodes.Keys)
            ResolveRule(id, ruleNodes, []);
        DefaultRule = Rules[info.GetString("default_rule")];

        var relationNodes = node.GetNode("relations");
        foreach (string id in relationNodes.Keys)
            ResolveRelation(id, relationNodes, []);

        foreach (var owner in Relations.Values)
            RelationTableLookup[owner] = Relations.Values.ToDictionary(target => target, target => FindRelationRule(owner, target));
    }

    public Descriptions<RuleInfo> Rules { get; } = new() { CollectionName = "rules_data" };

    /// <summary>Applies where no rule names the target or one of its ancestors.</summary>
    public RuleInfo DefaultRule { get; }

    public Descriptions<Relation> Relations { get; } = new() { CollectionName = "relations" };

    /// <summary>By owner, then by target; holds every pair.</summary>
    public Dictionary<Relation, Dictionary<Relation, RuleInfo>> RelationTableLookup { get; } = [];

    /// <summary>The most specific class of the target that the owner has a rule for decides.</summary>
    public RuleInfo FindRelationRule(Relation owner, Relation target)
    {
        for (var current = target; current is not null; current = current.Parent)
        {
            if (owner.Rules.TryGetValue(current.Id, out var rule))
                return rule;
        }

        return DefaultRule;
    }

    private RuleInfo ResolveRule(string id, RawNode nodes, HashSet<string> descendants)
    {
        if (Rules.TryGetValue(id, out var resolved))
            return resolved;

        var node = Enter(id, nodes, descendants);
        var merged = new RawNode();
        if (node.ContainsKey(Extend))
        {
            foreach ((string key, object? value) in ResolveRule(node.GetString(Extend), nodes, descendants).DescriptionNode)
                merged[key] = value;
        }

        foreach ((string key, object? value) in node.Where(entry => entry.Key != Extend))
            merged[key] = value;
        return Rules[id] = new RuleInfo(id, merged);
    }

    private Relation ResolveRelation(string id, RawNode nodes, HashSet<string> descendants)
    {
        if (Relations.TryGetValue(id, out var resolved))
            return resolved;

        var node = Enter(id, nodes, descendants);
        var parent = node.ContainsKey(Extend) ? ResolveRelation(node.GetString(Extend), nodes, descendants) : null;
        var rules = new Dictionary<string, RuleInfo>(parent?.Rules ?? new Dictionary<string, RuleInfo>());
        var ruleIds = node.GetNode("rules");
        foreach (string targetId in ruleIds.Keys)
        {
            ruleIds.Require(nodes.ContainsKey(targetId), targetId, $"no relation '{targetId}'");
            rules[targetId] = Rules[ruleIds.GetString(targetId)];
        }

        return Relations[id] = new Relation(id, parent, rules);
    }

    private static RawNode Enter(string id, RawNode nodes, HashSet<string> descendants) =>
        descendants.Add(id) ? nodes.GetNode(id) : throw new ApplicationException($"\"{id}\" extends itself");

    /// <summary>A rule with everything that it inherits.</summary>
    public sealed class RuleInfo(string id, RawNode node)
    {
        public string Id { get; } = id;

        /// <summary>Behaviour trees read further flags from it by name.</summary>
        public RawNode DescriptionNode { get; } = node;

        public Attitude Attitude { get; } = node.GetString("attitude") switch
        {
            "aggressive" => Attitude.Aggressive,
            "neutral" => Attitude.Neutral,
            "friendly" => Attitude.Friendly,
            var other => throw new ApplicationException(
                $"Rule attitude \"{other}\" not in range [aggressive,neutral,friendly] for rule \"{id}\""),
        };
    }

    /// <summary>A class of characters, with the rules that it inherits.</summary>
    public sealed class Relation(string id, Relation? parent, IReadOnlyDictionary<string, RuleInfo> rules)
    {
        public string Id { get; } = id;

        public Relation? Parent { get; } = parent;

        /// <summary>Its own id and those of its ancestors.</summary>
        public HashSet<string> IdClass { get; } = [id, .. parent?.IdClass ?? []];

        /// <summary>By the id of the target's relation.</summary>
        public IReadOnlyDictionary<string, RuleInfo> Rules { get; } = rules;
    }
}
