/*
 * Gives BuildingCommandTask the conditions for manual building; success comes once the model is no
 * longer under construction.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Builds at a building site until it is finished.</summary>
public sealed class BrkManualConstructionAction : BuildingCommandTask
{
    /// <summary>
    /// Tested again on later updates too, so an invasion or a break partway ends the task with
    /// failure.
    /// </summary>
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is { IsBroken: false, Description.Construction.ManualConstruction: true }
        && !character.AvatarDescription.Immobile && !Context.IsInvaded;

    protected override bool IsDone(BuildingModel model) => !model.IsUnderConstruction();

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.ManualConstruction(view, view.Building, isPlayer: false, this);
}
