namespace Murvel.Client.Ui.Cells;

/// <summary>The hub of a warehouse's counters on the screen.</summary>
public sealed class WarehouseViewModel : CellViewModel<WarehouseCell>
{
    /// <summary>The counters that are shown.</summary>
    public HashSet<WarehouseCell> Cells { get; } = [];
}
