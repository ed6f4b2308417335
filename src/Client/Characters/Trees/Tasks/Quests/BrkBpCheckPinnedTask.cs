/*
 * Compares the id and the type of the pinned task with the names given, skipping a name that is
 * empty. Names are first checked against the known tasks and objective types, so that a misspelt
 * one is reported instead of just never matching.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The pinned task has this id and this kind, as far as they are named.</summary>
public sealed class BrkBpCheckPinnedTask : BrkConditional
{
    public SharedString taskId = new();
    public SharedString handlerType = new();

    protected override bool Holds()
    {
        // With both names empty the answer is false, not a match with whatever is pinned.
        if (Context.World.BattlepassSystem.PinnedTask.Task?.Description is not { } pinned || (taskId.IsEmpty() && handlerType.IsEmpty()))
            return false;
        if (!taskId.IsEmpty() && Context.References.BattlepassTasks.Find(taskId) is null)
            return this.Reject($"BehaviorDesigner: BrkBpCheckPinnedTask wrong task id:{taskId.Value} is not exist");
        if (!handlerType.IsEmpty() && !ModelFactoryManager.Factory.VariantsOf(typeof(Objective)).ContainsKey(handlerType.Text()))
            return this.Reject($"BehaviorDesigner: BrkBpCheckPinnedTask wrong handler type:{handlerType.Value} is not exist");
        return (taskId.IsEmpty() || pinned.Id == taskId.Value) && (handlerType.IsEmpty() || pinned.Type == handlerType.Value);
    }
}
