/*
 * Gives BuildingCommandTask the check and the command for sleep; IsDone stays false, so while the
 * house passes the check the outcome is left to the command.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Sleeps in a pet house.</summary>
public sealed class BrkSleepAction : BuildingCommandTask
{
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is MurvelHouseBuildingModel { IsBroken: false } && !model.IsUnderConstruction();

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.Sleep(view, view.Building as MurvelHouseBuildingModel, isPlayer: false, this);
}
