/*
 * Carries a task from counting through completion to collection, with its state written to the
 * data object passed in. SetProgressAmount detects the moment the amount is reached and runs
 * Complete, which informs the group, the systems and the event bus. Collecting is a separate step
 * through CollectReward, except on hidden levels, where completion triggers it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Story;

/// <summary>One task in one battle pass: its progress, and the score that collecting it gives.</summary>
public sealed class BattlepassTaskModel(
    BattlepassTaskDescription description, BattlepassTaskData data, BattlepassTaskGroupModel group, BattlepassModel battlepass, World world)
{
    public event Action? OnChanged;

    public BattlepassTaskDescription Description { get; } = description;

    public BattlepassModel Battlepass { get; } = battlepass;

    public BattlepassTaskGroupModel Group { get; } = group;

    /// <summary>
    /// Read once, for the tier the pass has at construction; a negative score becomes 0.
    /// </summary>
    public int Score { get; } = Math.Max(
        0, battlepass.Description.GetTaskScore(battlepass.VariantId, group.Id, battlepass.Tier, description.Id, world.References));

    public int ProgressAmount => data.ProgressAmount;

    public bool IsActive => !IsCompleted;

    public bool IsCompleted => ProgressAmount >= Description.Amount;

    public bool IsRewardCollected => data.IsRewardCollected;

    public int Order => data.CustomOrder > 0 ? data.CustomOrder : Description.Order;

    public bool HasStatus(BattlepassTaskStatus status) => status switch
    {
        BattlepassTaskStatus.Active => IsActive,
        BattlepassTaskStatus.Completed => IsCompleted,
        BattlepassTaskStatus.RewardCollected => IsRewardCollected,
        _ => false,
    };

    /// <summary>A completed task keeps its progress.</summary>
    public void SetProgressAmount(int amount)
    {
        if (IsActive)
        {
            // With an amount of 5, a progress of 7 is stored as 5.
            data.ProgressAmount = Math.Clamp(amount, 0, Description.Amount);
            // The task was active before the assignment, so Complete runs only when the amount is
            // first reached.
            if (IsCompleted)
                Complete();
        }
        // Raised even if the task was complete already and nothing was stored.
        InvokeOnChanged();
    }

    /// <summary>The caller makes sure that the task is completed.</summary>
    public void CollectReward()
    {
        if (data.IsRewardCollected)
            return;
        // Set before the notifications, so the rebuilt list leaves the task out and a nested call
        // returns early.
        data.IsRewardCollected = true;
        Group.OnTasksChanged();
        world.BattlepassSystem.OnTaskRewardCollected(this);
        ReportStatus("rewards_collected");
    }

    /// <summary>
    /// An order equal to the table's is stored as 0, so the task keeps following the table: with
    /// table order 4, SetOrder(4) stores 0 and SetOrder(2) stores 2.
    /// </summary>
    public void SetOrder(int order) => data.CustomOrder = order == Description.Order ? 0 : order;

    public void InvokeOnChanged() => OnChanged?.Invoke();

    internal void ReportStatus(string status) => world.Providers.Analytics.SendTaskStatus(
        status, Battlepass.Description.Id, Battlepass.VariantId, Description.Id, Description.BattlepassLevel);

    private void Complete()
    {
        Group.OnTasksChanged();
        world.BattlepassSystem.OnTaskCompletedHandler(this);
        // Stops the counting before the completion event goes out.
        world.BattlepassSystem.TaskSystem.UnregisterTask(this);
        world.WorldEventBus.SendBattlepassTaskCompleted(this);
        ReportStatus("subject_completed");
        // Comes last, so that the completion is reported before the collection.
        if (Battlepass.Levels.GetLevel(Description.BattlepassLevel).IsHidden)
            CollectReward();
    }
}
