namespace Murvel.Model.Core;

/// <content>What locations are generated from.</content>
public sealed partial class References
{
    public GenNodesDatabase GenNodesDatabase => field ??= Record("location_gen_nodes", node => new GenNodesDatabase(node));
}
