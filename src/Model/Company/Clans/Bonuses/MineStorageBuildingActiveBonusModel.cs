using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Company;

/// <summary>Its amount is the gold that lies in the mine; nobody takes it there.</summary>
[TypeKey<BuildingActiveBonusModel>("mine_storage")]
public sealed class MineStorageBuildingActiveBonusModel(BuildingActiveBonusDescription description, BuildingActiveBonusData data, World world)
    : BuildingActiveBonusModel(description, data, world)
{
    public override bool CanTakeBonus() => false;
}
