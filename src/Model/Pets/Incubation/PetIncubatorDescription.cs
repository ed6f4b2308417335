/*
 * Links each proto pet to the egg stacks that can yield it. The maps start empty and are filled by
 * CacheDependencies, which also resolves the presets of all reward items.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>All eggs, and from which of them each kind of pet hatches.</summary>
public sealed class PetIncubatorDescription(Descriptions<PetEggRewardDescription> eggRewards, Descriptions<PetEggDescription> eggs)
{
    public Descriptions<PetEggDescription> Eggs { get; } = eggs;
    public Descriptions<PetEggRewardDescription> EggRewards { get; } = eggRewards;
    public StacksByProtoPet ProtoPetEggMap { get; } = [];

    /// <summary>Only the eggs that the codex shows.</summary>
    public StacksByProtoPet ProtoPetEggMapForCodex { get; private set; } = [];

    public void CacheDependencies(References references)
    {
        // Must come before the loop over stacks, which reads PetPreset, and that throws until its
        // item is resolved.
        foreach (var item in EggRewards.Values.SelectMany(reward => reward.Items))
            item.CacheDependencies(references);
        foreach (var stack in references.InventoryStacks.Values)
        {
            // A stack that is no egg has no description here and adds nothing.
            foreach (var item in stack.PetEggDescription?.Reward.Items ?? [])
                ProtoPetEggMap.AddOnce(item.PetPreset.ProtoPet, stack);
        }

        // Derived last, once the full map holds all its entries.
        ProtoPetEggMapForCodex = ProtoPetEggMap.ShownInCodex();
    }
}
