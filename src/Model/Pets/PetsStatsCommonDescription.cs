namespace Murvel.Model.Pets;

/// <summary>The stats and tooltip rows by which windows speak of pets' food.</summary>
public sealed class PetsStatsCommonDescription(RawNode node, References references)
{
    public StatDescription PetsHungerStat { get; } = references.Stats[node.GetString("pets_hunger_stat")];

    // Awaits TooltipPropertyDescription: these five are ids of its table; resolve them.
    public string PetsFoodConsumptionProperty { get; } = node.GetString("pets_food_consumption");
    public string PetsWorkersQuantityProperty { get; } = node.GetString("pets_workers_quantity");
    public string PetsFoodAmountProperty { get; } = node.GetString("pets_food_amount");
    public string PetsFoodAmountSingleTooltipProperty { get; } = node.GetString("pets_food_amount_single");
    public string PetsFoodAmountVipProperty { get; } = node.GetString("vip_pets_food_amount");

    public string BuildingSubType { get; } = node.GetString("furniture_sub_type");
}
