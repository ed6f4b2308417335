using Murvel.Model.Story;

namespace Murvel.Client.Characters;

/// <summary>A task of the story has this status.</summary>
public sealed class BrkBpCheckStoryHasTaskWithStatus : BrkConditional
{
    public BattlepassTaskStatus battlepassTaskStatus;

    protected override bool Holds() =>
        Context.World.BattlepassSystem.BattlepassStory.BattlepassModel.AllTasks.Any(task => task.HasStatus(battlepassTaskStatus));
}
