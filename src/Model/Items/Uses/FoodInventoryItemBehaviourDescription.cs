using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The item is eaten. The constants name the stats of the item that say what this does.</summary>
[TypeKey<InventoryItemBehaviourDescription>("food")]
public sealed class FoodInventoryItemBehaviourDescription(string id, RawNode node) : InventoryItemBehaviourDescription(id, node)
{
    public const string HealthStat = "health";
    public const string HealthRegenStat = "health_regen";
    public const string HealthRegenDurationStat = "health_regen_duration";
    public const string EnergyStat = "energy";
    public const string AlcoholStat = "alcohol";
    public const string MosquitoStat = "mosquito";
    public const string PetHunger = "pet_hunger";

    /// <summary>The id of what the eater is left with, such as a bottle; may be empty.</summary>
    public string ResultStack { get; } = node.GetId<InventoryStackDescription>("result_stack_id");
}
