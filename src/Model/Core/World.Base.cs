/*
 * Holds three models of the home and the shop, which stay null until Create builds them.
 */
using Murvel.Model.Home;
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

public sealed partial class World
{
    public NexusTreeModel NexusTree { get; private set; } = null!;

    public SimulationExecutionModel SimulationExecution { get; private set; } = null!;

    public TradersModel Traders { get; private set; } = null!;
}
