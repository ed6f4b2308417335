using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Works with a pet's place in the planner of work, and fails for anyone who has none.</summary>
public abstract class WorkerTask : ControllerAttempt
{
    protected sealed override bool Try(GameCharacterController controller) => controller.Model.Worker is { } worker
        ? Try(worker)
        : Reject(this, controller.Model);

    protected abstract bool Try(MasterMindV2CharacterIntegrationObject worker);

    internal static bool Reject(BehaviorTask task, CharacterModel character) => task.Reject(
        $"BehaviorDesigner: {task.GetType().Name} error avatar:{character.DbgShortString} is not suitable for master mind. " +
        "(by some hardcoded design of v1 master mind and this behaviour is in compatibility)");
}
