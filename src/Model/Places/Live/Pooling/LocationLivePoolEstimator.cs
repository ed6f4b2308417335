/*
 * Follows the choices a spawn would make and multiplies their chances: manager, then item, then
 * container variant. What remains at the end of each path is registered with the pool info,
 * together with the manager's active limit. Variants that can't match the player's level or the
 * location's conditions are left out. Both environments are fixed on construction, so an estimator
 * is good for one location at one player level.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Model.Places;

/// <summary>Adds up, for each kind of object, the chances that a location's candidates yield it to this player.</summary>
internal sealed class LocationLivePoolEstimator(LocationLivePoolInfo info, LocationModel location, World world)
{
    private readonly References _references = world.References;
    private readonly ResourceContainerEnvironment _resourceEnvironment = new(world.Player.Level);
    private readonly AvatarContainerEnvironment _avatarEnvironment = new(location.GenConditions, world.Player.Level);
    /// <summary>
    /// Used only within CollectAvatar, which drains it before it returns.
    /// </summary>
    private readonly Queue<(AvatarContainerDescription Container, double Chance)> _containers = [];

    public void CollectPoolInfo(LocationLivePlacerInstance instance)
    {
        var manager = instance.PlacerGroup.PlacerManagerDescription;
        // A missing shared manager counts as 1. Chances of 0.5 and 0.4 give 0.2, the same as the
        // two rolls in the spawner.
        var chance = (manager.SharedPlacerManager?.Spawn.Probability ?? 1) * manager.Spawn.Probability;
        var totalWeight = instance.ItemList.Sum(item => item.LatestInstructionWeight);
        foreach (var item in instance.ItemList)
        {
            // Compound items each have their own probability, as several can spawn together;
            // otherwise one is chosen by weight. With a chance of 0.2, weights 1 and 3 give 0.05
            // and 0.15. A total of 0 gives a share of 0 and avoids the division.
            var share = manager.Compound ? item.InnerProbability : totalWeight > 0 ? item.LatestInstructionWeight / totalWeight : 0;
            CollectItem(item.GenItem, chance * share, manager.Spawn.MaxActive);
        }
    }

    public void CollectAggressiveBotPoolInfo(AvatarContainerDescription container)
    {
        // The chance isn't split between the variants: three possible ones are each registered
        // with chance 1 and a limit of 1.
        foreach (var variant in container.ExpandedVariantAvatars.Where(IsPossible))
            info.Register(new LocationLivePoolTemplateObject { AvatarVariantDescription = variant }, 1, 1);
    }

    private void CollectItem(GenItem item, double chance, int maxActive)
    {
        // Items of other types match no case and add nothing to the estimate.
        switch (item)
        {
            case { ItemType: ItemType.Resource }:
                CollectResource(item.ItemId, chance, maxActive);
                break;
            case LootGenItem { ItemType: ItemType.Loot } loot:
                var description = _references.LootObjects[item.ItemId];
                info.Register(new() { LootObjectDescription = description, BehaviourId = loot.BehaviourId }, chance, maxActive);
                break;
            case AvatarGenItem { ItemType: ItemType.Avatar } avatar:
                CollectAvatar(avatar, chance, maxActive);
                break;
        }
    }

    private void CollectResource(string id, double chance, int maxActive)
    {
        // An id is tried as a container first; if it is none, it must name a plain resource
        // object.
        if (!_references.ResourceContainers.TryGetValue(id, out var container))
        {
            info.Register(new() { ResourceObjectDescription = _references.ResourceObjects[id] }, chance, maxActive);
            return;
        }

        foreach (var variant in container.Variants)
        {
            if (variant.MatchEnvironmentPotential(_resourceEnvironment))
                info.Register(new() { ResourceObjectVariantDescription = variant }, chance / container.Variants.Count, maxActive);
        }
    }

    private void CollectAvatar(AvatarGenItem item, double chance, int maxActive)
    {
        // The item's own overrides are copied into each entry by the with expressions, so that
        // they become part of what is registered.
        var overrides = new LocationLivePoolTemplateObject
        {
            AvatarViewId = item.AvatarViewId,
            BehaviourId = item.Behaviour,
            StackCollectionId = item.StackCollectionId,
            RewardId = item.RewardId,
        };
        if (!_references.AvatarContainers.TryGetValue(item.ItemId, out var root))
        {
            info.Register(overrides with { AvatarDescription = _references.Avatars[item.ItemId] }, chance, maxActive);
            return;
        }

        _containers.Enqueue((root, chance));
        // Containers can hold containers, and the queue opens them level by level without
        // recursion. It empties only if no container holds itself, directly or through others.
        while (_containers.TryDequeue(out var next))
        {
            var container = next.Container;
            var possible = container.SelfVariants.Where(IsPossible).ToList();
            double total = container.AnySelfWeight
                ? possible.Sum(variant => variant.Weight)
                : container.ExpandedVariantAvatars.Count(IsPossible);
            // With nothing possible, or only zero weights, the container yields nothing. Skipping
            // it avoids a division by zero and lets the queued ones go on.
            if (total < float.Epsilon)
                continue;

            foreach (var variant in possible)
            {
                // In a weighted container reached with chance 0.2, possible variants of weight 1
                // and 3 get 0.05 and 0.15. A nested container takes its part along as its own
                // starting chance, so chances multiply through the levels.
                var variantChance = next.Chance * (container.AnySelfWeight ? variant.Weight : 1) / total;
                if (variant.Avatar is not null)
                    info.Register(overrides with { AvatarVariantDescription = variant }, variantChance, maxActive);
                else if (variant.AvatarContainer is { } nested)
                    _containers.Enqueue((nested, variantChance));
            }
        }
    }

    private bool IsPossible(AvatarContainerVariantDescription variant) => variant.MatchEnvironmentPotential(_avatarEnvironment);
}
