/*
 * Looks up every stat and tooltip property while the object is built, so callers share ready
 * objects and no id is resolved on first use. Only the building sub type stays a plain string from
 * the data node.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The stats and tooltip rows by which windows speak of pets' food.</summary>
public sealed class PetsStatsCommonDescription(RawNode node, References references)
{
    public StatDescription PetsHungerStat { get; } = references.Stats[node.GetString("pets_hunger_stat")];

    public TooltipPropertyDescription PetsFoodConsumptionProperty { get; } =
        references.TooltipProperties[node.GetString("pets_food_consumption")];

    public TooltipPropertyDescription PetsWorkersQuantityProperty { get; } =
        references.TooltipProperties[node.GetString("pets_workers_quantity")];

    public TooltipPropertyDescription PetsFoodAmountProperty { get; } =
        references.TooltipProperties[node.GetString("pets_food_amount")];

    public TooltipPropertyDescription PetsFoodAmountSingleTooltipProperty { get; } =
        references.TooltipProperties[node.GetString("pets_food_amount_single")];

    public TooltipPropertyDescription PetsFoodAmountVipProperty { get; } =
        references.TooltipProperties[node.GetString("vip_pets_food_amount")];

    /// <summary>
    /// Read under the key "furniture_sub_type", so a search of the data for this property's own
    /// name will not find it.
    /// </summary>
    public string BuildingSubType { get; } = node.GetString("furniture_sub_type");
}
