/*
 * Collects names that records keep as plain text, then looks them up in the finished tables, the
 * terms and an address callback. Mention runs during the load; ReportDanglingMentions has to
 * follow once the tables are built. A name whose target may have been lost to another failure is
 * passed over, so that one mistake isn't told twice.
 */
using Murvel.Model.Shop;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>Ids, terms, addresses and store products that records keep as texts. They are looked up when the load is over.</content>
internal sealed partial class DesignAudit
{
    private readonly List<(string Name, MentionKind Kind, Type? Record, string Subject, SourcePlace? Place)> _mentions = [];

    /// <summary>
    /// The subject is stored now because Guard puts the previous one back when its step ends.
    /// </summary>
    public void Mention(RawNode node, string name, MentionKind kind, Type? record) =>
        _mentions.Add((name, kind, record, _subject.Name, origins.Of(name) ?? origins.Of(node)));

    /// <param name="tables">The tables that were built, each with the class of its records.</param>
    /// <param name="checkAddress">Tells what is wrong with an address; without it, addresses pass.</param>
    public void ReportDanglingMentions(IReadOnlyList<(Type Record, IDesignTable? Table)> tables, RawNode terms, Func<string, string?>? checkAddress)
    {
        foreach (var (name, kind, record, subject, place) in _mentions)
        {
            var problem = kind switch
            {
                MentionKind.Id => CheckId(name, record!, tables),
                MentionKind.Term => terms.ContainsKey(name) ? null : $"no term '{name}'{Spelling.Suggest(name, terms.Keys)}",
                MentionKind.Transaction => CheckTransaction(name, tables),
                _ => checkAddress?.Invoke(name),
            };
            if (problem is not null)
                Report(place, subject, problem);
        }
    }

    private string? CheckId(string id, Type record, IReadOnlyList<(Type Record, IDesignTable? Table)> tables)
    {
        // A table qualifies if it holds the wanted class or a base of it, so several can match.
        var candidates = tables.Where(table => record.IsAssignableTo(table.Record)).Select(table => table.Table).ToList();
        if (candidates.Count == 0)
            return $"'{id}' is read as the id of a {record.Name}, but no table holds those";
        // A null table could not be had, and a broken entry was left out; one such candidate is
        // enough to leave the id unjudged.
        if (candidates.Exists(table => table is null || _brokenEntries.Contains((table.CollectionName, id))))
            return null;

        var found = candidates.Select(table => table!.Find(id)).OfType<object>().ToList();
        if (found.Count == 0)
            return DescribeDangling(candidates[0]!, id);
        // One record of the wanted class is enough when several tables know the id; otherwise the
        // first one found is named.
        return found.Exists(record.IsInstanceOfType) ? null : $"'{id}' is a {found[0].GetType().Name}, not a {record.Name}";
    }

    /// <summary>
    /// Gives null, meaning no problem, if the groups' table is absent or one of its entries broke.
    /// SingleOrDefault throws if there are two such tables.
    /// </summary>
    private string? CheckTransaction(string id, IReadOnlyList<(Type Record, IDesignTable? Table)> tables)
    {
        // A group that was left out may have listed it.
        if (tables.Select(static table => table.Table).OfType<Descriptions<ShopV2TransactionGroupDescription>>().SingleOrDefault() is not { } groups
            || _brokenEntries.Any(entry => entry.Table == groups.CollectionName))
            return null;

        var transactions = groups.Values.SelectMany(static group => group.Transactions).ToList();
        return transactions.Contains(id) ? null : $"no '{id}' in the transactions of {groups.CollectionName}{Spelling.Suggest(id, transactions)}";
    }
}
