using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the id and the kind of the pinned task.</summary>
public sealed class BrkBpGetPinnedTaskInfo : InstantAction
{
    public SharedString taskId = new();
    public SharedString handlerType = new();

    protected override bool Try()
    {
        if (Context.World.BattlepassSystem.PinnedTask.Task?.Description is not { } task)
            return false;
        (taskId.Value, handlerType.Value) = (task.Id, task.Type);
        return true;
    }
}
