/*
 * Ties the key "finish_craft" to an active bonus that adds nothing to what
 * BuildingActiveBonusModel does.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

[TypeKey<BuildingActiveBonusModel>("finish_craft")]
public sealed class FinishCraftBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world);
