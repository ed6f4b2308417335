using Murvel.Model.Items;

namespace Murvel.Model.Characters;

/// <summary>A change of a worn item's durability. A view refills one instance for every event, so listeners must not keep it.</summary>
public sealed class DurabilityParamsShared
{
    public DurabilityInventoryStack? Stack { get; set; }
    public int OldAmount { get; set; }
    public int NewAmount { get; set; }
}
