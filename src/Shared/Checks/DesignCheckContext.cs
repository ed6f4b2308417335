using Murvel.Shared.Serialization;

namespace Murvel.Shared.Checks;

/// <summary>What a rule looks at, and where it reports to.</summary>
/// <param name="references">The design data: each table under its key.</param>
/// <param name="placeOf">Finds the place of an entry by its keys and indices, the table's first.</param>
public sealed class DesignCheckContext(RawNode references, Func<object[], string> placeOf, List<ContentProblem> problems)
{
    public RawNode References { get; } = references;

    public void Report(string message, params object[] address) => problems.Add(new ContentProblem(placeOf(address), message));

    /// <summary>Reports an id that a table lacks, with the one that may be meant.</summary>
    /// <param name="user">What names the id, such as "recipe 'iron_axe'".</param>
    /// <param name="kind">What the table holds, such as "item".</param>
    public void ExpectId(string table, string id, string user, string kind, params object[] address)
    {
        var entries = References.TryGetNode(table);
        if (entries.ContainsKey(id))
            return;

        var meant = Spelling.Closest(id, entries.Keys);
        Report($"{user}: no {kind} '{id}'{(meant == null ? "" : $"; did you mean '{meant}'?")}", address);
    }
}
