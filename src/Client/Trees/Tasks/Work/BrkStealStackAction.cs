namespace Murvel.Client.Trees.Tasks.Work;

/// <summary>Steals from a storage.</summary>
public sealed class BrkStealStackAction : BuildingCommandTask
{
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        Context.ControllerOf(model) is ContainerBuildingController;

    protected override void Issue(CharacterCommand command, BuildingController view) =>
        command.StealStack((ContainerBuildingController)view, false, this);
}
