namespace Murvel.Client.ActionViews;

/// <summary>Shows a blow at a building.</summary>
[TypeKey<IActionView>("siege")]
public sealed class SiegeActionView(GameCharacterController character) : ToolWorkActionView<SiegeAction>(character)
{
    protected override void OnInit() => Listen(Action, nameof(Action.OnDamaged), OnDamaged);

    protected override void OnStart()
    {
        Work(Action.Tool.Description, SpeedWith(Action.Tool));
        // Awaits BuilderController: face the origin of the entry points of the building's controller, if it has one.
        Model.SetDirectionTo(Action.Building.GetWorldPositionAlignedToGrid(Battle.Location.Description, 0.5f, 0.5f, 0));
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
        // Awaits BuilderController: if destroyed, SetBuildingBroken(Action.Building, broken, no blast, with effects).
        // Awaits BattleContextOffersController: if destroyed, BuildingDestroyed(null, Action.Building).
        Character.ResourceGather(tool.IsBroken);
    }
}
