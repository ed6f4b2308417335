using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>The hub of a warehouse's counters on the screen.</summary>
public sealed class WarehouseViewModel : CellViewModel<WarehouseCell>
{
    /// <summary>The counters that are shown.</summary>
    public HashSet<WarehouseCell> Cells { get; } = [];
}
