/*
 * Gives BuildingCommandTask the steal command for containers and warehouses; a broken or
 * unfinished one passes too, since only the type is tested.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Steals from a storage.</summary>
public sealed class BrkStealStackAction : BuildingCommandTask
{
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is ContainerBuildingModel or WarehouseBuildingModel;

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.StealStack(view, view.Building, isPlayer: false, this);
}
