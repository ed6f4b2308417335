using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>Reach a level: for a quest in every listed pass, for a task in as many as its amount.</summary>
[TypeKey<Objective>("bp_has_level")]
public sealed class BattlepassHasLevelObjective(RawNode node, References references) : BattlepassObjective(node, references)
{
    /// <summary>For a task this is also the key that puts it on a story level.</summary>
    public int BattlepassLevel { get; } = node.GetInt("battlepass_level");

    public override ObjectiveCounter CreateCounter(IObjectiveOwner owner) => new Counter(this, owner);

    protected override void CollectArguments(ObjectiveArguments arguments)
    {
        arguments.AddNumber("bpLevel", BattlepassLevel);
        if (BattlepassIds is [var id, ..])
            arguments.AddTerm("bpName", arguments.References.Battlepasses[id].View.Name);
    }

    private sealed class Counter(BattlepassHasLevelObjective objective, IObjectiveOwner owner) : ObjectiveCounter(objective, owner)
    {
        public override bool IsMet => !IsTask && ReachedCount >= Math.Max(1, objective.BattlepassIds.Count);

        /// <summary>The story pass is registered only after the quests' first check, so it is asked in any case.</summary>
        private int ReachedCount => World.BattlepassSystem.Battlepasses.Battlepasses.Values
            .Append(World.BattlepassSystem.BattlepassStory.BattlepassModel).Distinct()
            .Count(battlepass => objective.Matches(battlepass) && battlepass.Level >= objective.BattlepassLevel);

        public override void Subscribe(WorldEventBus bus) => bus.OnBattlepassLevelCompleted += OnBattlepassLevelCompleted;

        public override void Unsubscribe(WorldEventBus bus) => bus.OnBattlepassLevelCompleted -= OnBattlepassLevelCompleted;

        public override void CatchUp()
        {
            if (IsTask)
                SetProgressAmount(ReachedCount);
            else
                base.CatchUp();
        }

        private void OnBattlepassLevelCompleted(BattlepassModel battlepass)
        {
            // The quest takes the pin back from the tasks that led here.
            if (Owner is QuestSubjectModel { IsActive: true } subject && IsMet)
                World.BattlepassSystem.PinnedTask.Pin(subject.Quest, subject);
            Recount();
        }
    }
}
