/*
 * Supplies the feeder check and the eat command to BuildingCommandTask, which tests IsPossible
 * before it calls Issue and so sends nobody to a broken or unfinished feeder.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Eats at the feeder.</summary>
public sealed class BrkEatAction : BuildingCommandTask
{
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is FeederBuildingModel { IsBroken: false } && !model.IsUnderConstruction();

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.Eat(view, view.Building as FeederBuildingModel, isPlayer: false, this);
}
