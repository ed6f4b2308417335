using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>What the story pass and the cyclic passes have in common: a look and a ladder of levels.</summary>
public sealed class BattlepassDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>Run by the client for as long as a location is active.</summary>
    public BehaviourDescription? Behaviour { get; } = references.Behaviours.GetByKeyIfContains(node, "behaviour_id");

    public BattlepassViewDescription View { get; } = new(node.TryGetNode("view"), references);

    public IReadOnlyDictionary<int, BattlepassLevelDescription> Levels { get; } = references.BattlepassLevels[id].Levels;

    public bool CanPurchaseLevels(References references) => references.BattlepassCyclics.ContainsKey(Id);

    /// <summary>Whether the line is open at the level without a purchase.</summary>
    public bool AlwaysUnlock(int level, string lineId, References references) =>
        references.BattlepassLines[lineId].AlwaysUnlock
        || (Id == references.BattlepassStory.Id && references.BattlepassStory.Premium.AlwaysUnlock(level, lineId, references));

    /// <summary>The rewards by level number; null for a cyclic pass without a variant.</summary>
    public IReadOnlyDictionary<int, BattlepassLevelRewardsItemDescription>? GetLevelRewards(string? variantId, World world)
    {
        var references = world.References;
        if (string.IsNullOrEmpty(variantId))
            return Id == references.BattlepassStory.Id ? references.BattlepassStory.LevelRewards : null;
        return FindVariant(variantId, references)?.LevelRewards;
    }

    /// <summary>The score that collecting the task's reward gives; 0 for a task that the pass doesn't offer.</summary>
    public int GetTaskScore(string? variantId, string taskGroupId, string? battlepassTier, string taskId, References references)
    {
        if (!string.IsNullOrEmpty(variantId))
            return FindVariant(variantId, references)?.FindTier(taskGroupId, battlepassTier)?.Find(taskId)?.Score ?? 0;
        return references.BattlepassTasks.TryGetValue(taskId, out var task)
            ? references.BattlepassStory.GetScorePerTask(task.BattlepassLevel)
            : 0;
    }

    private BattlepassCyclicVariantDescription? FindVariant(string variantId, References references) =>
        references.BattlepassCyclics.GetValueOrDefault(Id)?.Variants.GetValueOrDefault(variantId);
}
