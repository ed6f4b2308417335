/*
 * Keeps who takes part in the attack and what each has taken, and answers from that whether more
 * can be stolen. Everything is written straight into the saved data object, so nothing here needs
 * a separate save step. InvasionModel registers attackers and marks deaths, InvasionStealModel
 * asks CanSteal's data for its totals and adds each theft, and Clear readies the record for the
 * next raid.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Places;

/// <summary>The saved record of the current attack, kept until its results are closed.</summary>
public sealed class InvasionStatisticsModel(World world, InvasionStatisticsData data)
{
    /// <summary>By instance id.</summary>
    public IReadOnlyDictionary<string, InvasionAttackerData> RegisteredAttackers => data.Attackers;

    /// <summary>What was lost because the player died.</summary>
    public IReadOnlyList<InvasionStolenData> AdditionalStolenStacks => data.AdditionalStolenStacks;

    public IReadOnlyList<string> WoundedPets => data.WoundedPets;

    public bool PlayerDied => data.PlayerDied;

    public int AttackersAverageLevel => data.AttackersAverageLevel;

    /// <summary>
    /// Registering the same instance id again replaces its record, together with its stolen stacks
    /// and its death mark.
    /// </summary>
    public void RegisterAttacker(CharacterModel attacker, int maxStealStacks) =>
        data.Attackers[attacker.InstanceId] = new InvasionAttackerData { MaxStealStacks = maxStealStacks };

    /// <summary>
    /// The limit counts entries, not amounts, and an attacker that was never registered can't
    /// steal.
    /// </summary>
    public bool CanSteal(CharacterModel attacker) =>
        data.Attackers.TryGetValue(attacker.InstanceId, out var record) && record.StolenStacks.Count < record.MaxStealStacks;

    public void RegisterSteal(CharacterModel executor, InventoryStackDescription stack, int takenAmount)
    {
        if (!data.Attackers.TryGetValue(executor.InstanceId, out var record))
        {
            GameLog.Error($"Attacker with index:{executor.InstanceId} not found in invasion statistics");
            return;
        }

        // One entry per theft whatever its amount, so half a stack uses up as much of the limit as
        // a full one.
        record.StolenStacks.Add(new InvasionStolenData { StackId = stack.Id, Amount = takenAmount });
        var name = world.Providers.Localization.GetTranslation(stack.Name);
        GameLog.Info($"Invasion Attacker {executor.LocalizedName}:{executor.InstanceId} stolen:{name} X{takenAmount}");
    }

    /// <summary>
    /// Belongs to no attacker, so it leaves the limits checked by CanSteal untouched.
    /// </summary>
    public void RegisterAdditionalSteal(InventoryStackDescription stack, int takenAmount) =>
        data.AdditionalStolenStacks.Add(new InvasionStolenData { StackId = stack.Id, Amount = takenAmount });

    /// <summary>How many stacks the living attackers hold, and how many they are after.</summary>
    public int GetStacksToSteal(out int targetStacksToSteal)
    {
        var (stolen, wanted) = (0, 0);
        foreach (var attacker in data.Attackers.Values)
        {
            // The dead are left out of both sums, so their loot and their unused limit no longer
            // count.
            if (attacker.IsDead)
                continue;

            stolen += attacker.StolenStacks.Count;
            wanted += attacker.MaxStealStacks;
        }

        // With limits of 3 and 2, thefts of 1 and 2, and 4 stacks available, the target is 4 and
        // the result 3.
        targetStacksToSteal = Math.Min(wanted, data.AvailableStacksToSteal);
        return stolen;
    }

    /// <summary>
    /// Also true when no attacker lives or nothing was available, since the target is then 0.
    /// </summary>
    public bool IsAllTargetStacksStolen() => GetStacksToSteal(out var target) >= target;

    /// <summary>
    /// Counts each registered attacker not marked dead, including those still on the scene.
    /// </summary>
    public int GetEscapedAttackersCount() => data.Attackers.Values.Count(attacker => !attacker.IsDead);

    public void SetAvailableStacksToSteal(int count) => data.AvailableStacksToSteal = count;

    public void SetAttackersAverageLevel(int level) => data.AttackersAverageLevel = level;

    public void SetPlayerDied() => data.PlayerDied = true;

    public void RegisterWoundedPet(string petId) => data.WoundedPets.Add(petId);

    /// <summary>
    /// Empties the shared data in place, because this model keeps its reference to it.
    /// </summary>
    public void Clear()
    {
        data.Attackers.Clear();
        data.AdditionalStolenStacks.Clear();
        data.WoundedPets.Clear();
        data.PlayerDied = false;
        data.AvailableStacksToSteal = 0;
        data.AttackersAverageLevel = 0;
    }
}
