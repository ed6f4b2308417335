/*
 * Filters completed battle-pass tasks by pass and by group, in two ways: a quest can be met by a
 * look through the tasks that are complete already, while a task gains progress only from
 * completion events.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Complete tasks of a pass. One is enough for a quest, which also sees those that are complete already.</summary>
[TypeKey<Objective>("bp_task_completed")]
public sealed class BattlepassTaskCompletedObjective(RawNode node, References references) : BattlepassObjective(node, references)
{
    /// <summary>Empty for any group, the story's included.</summary>
    public IReadOnlyList<string> TaskCategoryIds { get; } = node.GetIds<BattlepassTaskCategoryDescription>("bp_task_category_ids");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    private sealed class Counter(BattlepassTaskCompletedObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        /// <summary>
        /// Ruled out for a task, whose amount has to be counted one completion at a time.
        /// </summary>
        public override bool IsMet =>
            !IsTask && World.BattlepassSystem.Battlepasses.AllTasks.Any(task => task.IsCompleted && Matches(task));

        public override void Subscribe(WorldEventBus bus) => bus.OnBattlepassTaskCompleted += OnBattlepassTaskCompleted;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBattlepassTaskCompleted -= OnBattlepassTaskCompleted;

        /// <summary>
        /// Both filters must agree; the category ids are compared with the id of the task's group.
        /// </summary>
        private bool Matches(BattlepassTaskModel task) =>
            objective.Matches(task.Battlepass) && objective.TaskCategoryIds.Allows(task.Group.Id);

        private void OnBattlepassTaskCompleted(BattlepassTaskModel task)
        {
            // With an amount of 5, a task gains 1 and a quest all 5.
            if (Matches(task))
                AddProgressAmount(IsTask ? 1 : Amount);
        }
    }
}
