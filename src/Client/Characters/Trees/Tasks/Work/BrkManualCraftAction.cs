/*
 * Gives BuildingCommandTask the conditions for work at a workbench, and succeeds when the bench
 * isn't producing.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Home;

namespace Murvel.Client.Characters;

/// <summary>Works at a workbench at home while it has something to make.</summary>
public sealed class BrkManualCraftAction : BuildingCommandTask
{
    /// <summary>
    /// The IsDone term lets an idle bench pass despite missing electricity or construction, so that
    /// the base update reaches its own IsDone test and returns Success.
    /// </summary>
    protected override bool IsPossible(CharacterModel character, BuildingModel model) =>
        model is WorkbenchBuildingModel { IsBroken: false, Workbench: { Description.ManualCraft: true } workbench }
        && Context.BattleController.IsHome && !Context.IsInvaded
        && !(character.IsPlayer && workbench.Description.DisablePlayerWork)
        && (IsDone(model) || (workbench.StopReason != WorkbenchStopReason.NoElectricity && !model.IsUnderConstruction()));

    /// <summary>
    /// The cast relies on IsPossible having matched the type first.
    /// </summary>
    protected override bool IsDone(BuildingModel model) => !((WorkbenchBuildingModel)model).Workbench.IsProducing();

    protected override void Issue(CharacterCommand command, IBuildingUseTarget view) =>
        command.ManualCraft(view, view.Building as WorkbenchBuildingModel, isPlayer: false, this);
}
