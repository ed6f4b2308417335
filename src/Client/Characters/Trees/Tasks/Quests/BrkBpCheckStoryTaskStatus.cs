/*
 * Looks the task up by its id and lets the story judge its status, once unknown tasks and those
 * outside the story are ruled out.
 */
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>A task of the story has this status, also if its level is past.</summary>
public sealed class BrkBpCheckStoryTaskStatus : BrkConditional
{
    public SharedString taskId = new();
    public BattlepassTaskStatus battlepassTaskStatus;

    /// <summary>
    /// The switch binds more tightly than the &amp;&amp;, so an empty id gives false before any
    /// lookup or report. A task at level 0 is rejected as not belonging to the story.
    /// </summary>
    protected override bool Holds() => !taskId.IsEmpty() && Context.References.BattlepassTasks.Find(taskId) switch
    {
        null => this.Reject($"BehaviorDesigner: BrkBpCheckStoryTaskStatus wrong task id:{taskId.Value} is not exist"),
        { BattlepassLevel: 0 } => this.Reject(
            $"BehaviorDesigner: BrkBpCheckStoryTaskStatus task id:{taskId.Value} " +
            "is not story task and can't be transformed to progression (not completed, active, completed)"),
        var task => Context.World.BattlepassSystem.BattlepassStory.CheckBehaviourTaskStatus(task, battlepassTaskStatus),
    };
}
