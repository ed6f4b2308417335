/*
 * Keeps the descriptions of the active VIPs and answers each question about a bonus from them. Add
 * and Remove change the list, and the getters search it through Find at each call, so a change
 * counts at once. Bonuses of one kind do not add up. When no active VIP grants a kind, the getters
 * return what changes nothing: 1 for a multiplier or divisor, 0 for an amount, null for a part.
 */
namespace Murvel.Model.Shop;

/// <summary>The bonuses of the active VIPs. Of several that grant one kind, the last to become active supplies it.</summary>
public sealed class VipBonusesModel
{
    private readonly List<VipDescription> _active = [];

    public VipPetExperienceDescription? PetExperience => Find(vip => vip.PetExperience);

    public VipPlayerHealthRegenerationDescription? PlayerHealthRegeneration => Find(vip => vip.PlayerHealthRegeneration);

    public float GetFeederCapacityMultiplier() => Find(vip => vip.Feeder)?.CapacityMultiplier ?? 1;

    public double GetExperienceModifier() => Find(vip => vip.ExperienceModifier)?.ExperienceModifier ?? 0;

    public float GetEggCraftTimeDenominator() => Find(vip => vip.EggCraft)?.CraftTimeDenominator ?? 1;

    public float GetAfkSimulationPeriod() => Find(vip => vip.AfkSimulation)?.AfkSimulationPeriod ?? 0;

    public bool IsStackAutoDistributionEnabled() => Find(vip => vip.StackAutoDistribution) is not null;

    public double GetIdleWorkbenchCraftTimeReduction() => Find(vip => vip.StackCraft)?.IdleWorkbenchCraftTimeReduction ?? 0;

    public double GetStackCraftFluctRandomGaussBias() => Find(vip => vip.StackCraft)?.FluctRandomGaussBias ?? 0;

    /// <summary>Health a second.</summary>
    public double GetPlayerHealthRegenerationSpeed() => PlayerHealthRegeneration?.GetRegenerationPerSecond() ?? 0;

    internal void Add(VipModel vip) => _active.Add(vip.Description);

    /// <summary>
    /// Takes out one entry, found by its description, so each Add needs a Remove of its own.
    /// </summary>
    internal void Remove(VipModel vip) => _active.Remove(vip.Description);

    private T? Find<T>(Func<VipDescription, T?> getPart)
        where T : class
    {
        // Add appends, so the search runs from the end. If A and then B became active and both
        // have a feeder, B's is used; if B has none, or is removed, A's is.
        for (var i = _active.Count - 1; i >= 0; i--)
        {
            if (getPart(_active[i]) is { } part)
                return part;
        }

        return null;
    }
}
