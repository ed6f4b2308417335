/*
 * Ties the key "take_resource" to an active bonus that adds nothing to what
 * BuildingActiveBonusModel does.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

[TypeKey<BuildingActiveBonusModel>("take_resource")]
public sealed class TakeResourceBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world);
