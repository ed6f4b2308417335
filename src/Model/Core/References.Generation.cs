using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>What locations are generated from.</content>
public sealed partial class References
{
    public GenNodesDatabase GenNodesDatabase => field ??= Record("location_gen_nodes", ReadGenNodes);

    private GenNodesDatabase ReadGenNodes(RawNode table)
    {
        var database = new GenNodesDatabase(table);

        // The game builds a node where a location refers to it; a check reads those that none refers to as well.
        if (Audit is not null)
        {
            foreach (var id in table.Keys)
                Audit.BuildEntry("location_gen_nodes", id, table, () => GenNode.Builder(table.GetNode(id), database));
        }

        return database;
    }
}
