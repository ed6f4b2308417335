/*
 * Lets a behaviour tree order its character to steal a stack, but only from a building that is a
 * container or a warehouse.
 */
namespace Murvel.Client.Trees.Tasks.Work;

/// <summary>Steals from a storage.</summary>
public sealed class BrkStealStackAction : BuildingCommandTask
{
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is ContainerBuildingModel or WarehouseBuildingModel;

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.StealStack(view, view.Building, isPlayer: false, this);
}
