using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Puts a character elsewhere: at once, or with the effects and the preparation of a teleport.</summary>
public sealed class BrkCharacterTeleport : CommandTask
{
    public SharedVector3 position = new();
    public bool useLookAt;
    public SharedVector3 lookAt = new();
    public bool lookToTeleportDirection;
    public bool useCinematicMode;
    public SharedBool cinematicMode = new();
    public bool teleportCommand;
    public bool teleportCommandInstant;

    protected override bool IsCarriedThrough => true;

    protected override BehaviorStatus Update(GameCharacterController controller)
    {
        var teleport = Context.BattleController.TeleportController;
        if (!teleportCommand)
        {
            // The agent is off before the jump, or it would pull the character back onto walkable ground.
            if (useCinematicMode && cinematicMode.Value)
                controller.Movement.SetCinematicMotionMode(navMeshAgentActive: false);
            teleport.InstantTeleport(controller, position.Value, useLookAt ? lookAt.Value : null, lookToTeleportDirection);
            if (useCinematicMode && !cinematicMode.Value)
                controller.Movement.FinishAnyUnmoveMotionMode();
            return BehaviorStatus.Success;
        }

        if (IsFirstUpdate && teleportCommandInstant)
            teleport.ApplyTeleportation(controller, position.Value);
        else if (IsFirstUpdate)
            controller.Command.Teleport(position.Value, controller.Model.IsPlayer, this);
        return controller.Movement.IsTeleporting ? BehaviorStatus.Running : AwaitCommand(controller);
    }
}
