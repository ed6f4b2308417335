using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>What locations are generated from.</content>
public sealed partial class References
{
    public GenNodesDatabase GenNodesDatabase => field ??= Record("location_gen_nodes", ReadGenNodes);

    private GenNodesDatabase ReadGenNodes(RawNode table)
    {
        var database = new GenNodesDatabase(table) { IsInLocationEditor = _isInLocationEditor };

        // The game builds a node where a location refers to it; a check reads those that none refers to as well.
        if (Audit is not null)
        {
            foreach (var id in table.Keys)
                ReportLoops(id, database, Audit);
            foreach (var id in table.Keys)
                Audit.BuildEntry("location_gen_nodes", id, table, () => GenNode.Builder(table.GetNode(id), database));
        }

        return database;
    }

    private static void ReportLoops(string id, GenNodesDatabase database, DesignAudit audit)
    {
        while (database.FindLoop(id) is { } loop)
        {
            audit.Report(loop[^1], $"the node '{loop[0]}' contains itself: {string.Join(" > ", loop)}");
            database.Forget(loop[0]);
        }
    }
}
