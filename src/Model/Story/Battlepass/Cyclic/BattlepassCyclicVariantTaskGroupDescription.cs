/*
 * Turns flat rows into tiers that each hold two lists of tasks, one for each slot. The constructor
 * carries the current tier from row to row, and its local function Read adds at most one task to a
 * slot. A row may leave a slot empty, so the two lists can differ in length.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The tasks that a category draws from, by tier of players. A row with a tier id starts the next tier.</summary>
public sealed class BattlepassCyclicVariantTaskGroupDescription : Description
{
    public BattlepassCyclicVariantTaskGroupDescription(string id, List<RawNode> rows, References references)
        : base(id)
    {
        BattlepassCyclicVariantTaskGroupTier? tier = null;
        foreach (var row in rows)
        {
            // With tier ids "a", empty and "b", the first two rows fill a and the third fills b,
            // so the rows of a tier must stand together.
            if (row.GetString("tier_id") is { Length: > 0 } tierId)
                Tiers[tierId] = tier = new BattlepassCyclicVariantTaskGroupTier();
            if (tier is null)
                throw new ArgumentException($"The first row of task group '{id}' must have a tier_id");
            Read(row, "task_id", "weight", tier.Tasks);
            Read(row, "task2_id", "weight2", tier.Tasks2);
        }

        void Read(RawNode row, string taskKey, string weightKey, List<BattlepassCyclicVariantTaskDescription> slot)
        {
            if (row.GetString(taskKey) is not { Length: > 0 } taskId)
                return;
            // Both tasks of a row share its score, but each has its own weight, which is 1 if left
            // out.
            int score = row.GetInt("score");
            if (score < 1)
                throw new ArgumentException($"Score for battlepass variant task '{taskId}' must be greater than 0");
            slot.Add(new BattlepassCyclicVariantTaskDescription(references.BattlepassTasks[taskId], score, row.GetFloat(weightKey, 1)));
        }
    }

    public Dictionary<string, BattlepassCyclicVariantTaskGroupTier> Tiers { get; } = [];
}

/// <summary>The tasks of a category's two slots for one tier of players.</summary>
public sealed class BattlepassCyclicVariantTaskGroupTier
{
    public List<BattlepassCyclicVariantTaskDescription> Tasks { get; } = [];

    public List<BattlepassCyclicVariantTaskDescription> Tasks2 { get; } = [];

    /// <summary>
    /// Any index other than 0 gives the second slot.
    /// </summary>
    public List<BattlepassCyclicVariantTaskDescription> GetSlot(int slotIndex) => slotIndex == 0 ? Tasks : Tasks2;

    /// <summary>
    /// The first slot is searched first, so a task listed in both is returned with the score it has
    /// there.
    /// </summary>
    public BattlepassCyclicVariantTaskDescription? Find(string taskId) =>
        Tasks.Concat(Tasks2).FirstOrDefault(entry => entry.Task.Id == taskId);
}

/// <summary>A task as a season offers it.</summary>
public sealed record BattlepassCyclicVariantTaskDescription(BattlepassTaskDescription Task, int Score, float Weight);
