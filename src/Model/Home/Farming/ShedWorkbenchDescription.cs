using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>The livestock of a shed: what it eats, what it gives and how fast.</summary>
[TypeKey<WorkbenchDescription>("shed")]
public sealed class ShedWorkbenchDescription : WorkbenchDescription
{
    public ShedWorkbenchDescription(string id, RawNode node, References references)
        : base(id, node, references)
    {
        Result = node.GetId<InventoryStackDescription>("result");
        ShedHungerPerTick = node.GetInt("shed_hunger_per_tick");
        ShedMaxCapacity = node.GetInt("shed_max_capacity");
        FeederMaxCapacity = node.GetInt("feeder_max_capacity");
        ShedReproductionSpeed = node.GetInt("shed_reproduction_speed");
        ShedReproductionAmount = node.GetInt("shed_reproduction_amount");
        node.Require(
            ShedReproductionSpeed > 0 || ShedHungerPerTick > 0 || ShedReproductionAmount > 0, "shed_reproduction_speed",
            "cycles that take no time, no food and no room would never end");
    }

    /// <summary>The id of the product.</summary>
    public string Result { get; }

    /// <summary>Food eaten at the start of a cycle.</summary>
    public int ShedHungerPerTick { get; }

    public int ShedMaxCapacity { get; }

    public int FeederMaxCapacity { get; }

    /// <summary>Seconds of one cycle.</summary>
    public int ShedReproductionSpeed { get; }

    /// <summary>Units of the product that one cycle yields.</summary>
    public int ShedReproductionAmount { get; }
}
