/*
 * Swings a tool at a building and answers the damage event. Notices, the break sound and the reset
 * of the use target are for the player's character alone, while a destroyed building is shown
 * broken whoever struck it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Shared.Factories;

namespace Murvel.Client.Characters;

/// <summary>Shows a blow at a building.</summary>
[TypeKey<IActionView>("siege")]
public sealed class SiegeActionView(GameCharacterController character) : ToolWorkActionView<SiegeAction>(character)
{
    protected override void OnInit() => Listen(Action, nameof(Action.OnDamaged), OnDamaged);

    protected override void OnStart()
    {
        Work(Action.Tool.Description, SpeedWith(Action.Tool));
        // Without a controller for the building, the character turns to the position in the model
        // instead.
        Model.SetDirectionTo(Battle.BuilderController.GetBuildingController(Action.Building)?.Origin.Position ?? Action.Building.Position);
    }

    private void OnDamaged(bool destroyed, Tool tool)
    {
        if (tool.IsBroken && Model.IsPlayer)
        {
            TellToolBroke();
            Character.PlaySound(ToolBreakSound);
        }
        if (destroyed && Model.IsPlayer)
            Battle.PlayerController.TargetDetection.ResetUseTarget();
        if (destroyed)
            Battle.BuilderController.SetBuildingBroken(Action.Building, broken: true, blast: false, showEffects: true);

        if (destroyed)
            Battle.ContextOffersController?.BuildingDestroyed(Action.Building);
        Character.ResourceGather(tool.IsBroken);
    }
}
