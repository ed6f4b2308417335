using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Runs until a flag is raised, and lowers it again.</summary>
public sealed class BrkIdleUntil : ActionTask
{
    public SharedBool trigger = new();

    public override BehaviorStatus OnUpdate()
    {
        if (!trigger.Value)
            return BehaviorStatus.Running;
        trigger.Value = false;
        return BehaviorStatus.Success;
    }
}
