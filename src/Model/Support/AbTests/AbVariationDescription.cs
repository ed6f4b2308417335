using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>One variation of an A/B test, and the server's groups that select it.</summary>
public sealed class AbVariationDescription : Description
{
    public AbVariationDescription(string id, RawNode node)
        : base(id)
    {
        Salt = node.GetString("salt");
        Server = node.GetBool("server");
        Deprecated = node.GetBool("deprecated");
        GroupRange = node.GetIntList("group_range");
        Groups = node.GetIntList("groups").ToHashSet();
        RemoveOnExit = node.GetString("exit_policy") switch
        {
            "free" => true,
            "no_exit" => false,
            _ => throw new NotImplementedException("\"exit_policy\" is \"free\" or \"no_exit\""),
        };

        node.Require(
            !Deprecated || GroupRange.Count + Groups.Count == 0, "deprecated",
            $"AbVariation \"{id}\" is deprecated, but have active groups {string.Join('-', GroupRange)} [{string.Join(' ', Groups)}] " +
            $"for test \"{Salt}\"");
        node.Require(
            !Server || RemoveOnExit, "exit_policy",
            $"AbVariation \"{id}\" is implemented on server side, and can't save state using exit_policy \"no_exit\", for test \"{Salt}\"");
    }

    /// <summary>Names the test.</summary>
    public string Salt { get; }

    /// <summary>The server carries the variation out.</summary>
    public bool Server { get; }

    public bool Deprecated { get; }

    /// <summary>The first and the last group, if it has two entries; else <see cref="Groups"/> decide.</summary>
    public IReadOnlyList<int> GroupRange { get; }

    public IReadOnlySet<int> Groups { get; }

    /// <summary>A player whose group no longer matches leaves the variation.</summary>
    public bool RemoveOnExit { get; }

    public bool Check(IReadOnlyDictionary<string, AbGroupData> abGroups) => abGroups.TryGetValue(Salt, out var entry) && MatchGroups(entry.Group);

    public bool MatchGroups(int group) => GroupRange is [var first, var last] && first <= group && group <= last || Groups.Contains(group);
}
