/*
 * Reads one membership from its config node while the object is built. Most properties hand their
 * key to Part, which gives null when the node lacks the key and otherwise calls the factory with
 * the subnode. Null thus means that the membership lacks the feature: a node with only "version"
 * and "time" sets Time and leaves the other parts null. VipModel relies on this to decide which
 * saved records and models to create.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Version = Murvel.Shared.Versions.Version;

namespace Murvel.Model.Shop;

/// <summary>A kind of membership. Each of its parts is optional.</summary>
public sealed class VipDescription(string id, RawNode node, References references) : Description(id)
{
    public Version Version { get; } = new(node.GetString("version"));

    /// <summary>
    /// The key alone matters, as the factory ignores the subnode. Without it VipModel builds no
    /// VipTime, whose UpdateVipActivity is what switches the membership on and off.
    /// </summary>
    public VipTimeDescription? Time { get; } = Part(node, "time", _ => new VipTimeDescription());

    public VipSubscriptionDescription? Subscription { get; } = Part(node, "subscription", part => new VipSubscriptionDescription(part));

    public VipViewDescription? View { get; } = Part(node, "view", part => new VipViewDescription(part, references));

    public VipFeederDescription? Feeder { get; } = Part(node, "feeder", part => new VipFeederDescription(part));

    public VipExperienceModifierDescription? ExperienceModifier { get; } =
        Part(node, "experience_modifier", part => new VipExperienceModifierDescription(part));

    public VipEggCraftDescription? EggCraft { get; } = Part(node, "egg_craft", part => new VipEggCraftDescription(part));

    public VipAfkSimulationDescription? AfkSimulation { get; } =
        Part(node, "afk_simulation", part => new VipAfkSimulationDescription(part));

    /// <summary>
    /// Also a bare switch: nothing is read from the subnode.
    /// </summary>
    public VipStackAutoDistributionDescription? StackAutoDistribution { get; } =
        Part(node, "stack_auto_distribution", _ => new VipStackAutoDistributionDescription());

    public VipDailyCoinsDescription? DailyCoins { get; } = Part(node, "daily_coins", part => new VipDailyCoinsDescription(part));

    public VipStackCraftDescription? StackCraft { get; } = Part(node, "stack_craft", part => new VipStackCraftDescription(part));

    public VipPetExperienceDescription? PetExperience { get; } =
        Part(node, "pet_experience", part => new VipPetExperienceDescription(part));

    public VipPlayerHealthRegenerationDescription? PlayerHealthRegeneration { get; } =
        Part(node, "player_health_regeneration", part => new VipPlayerHealthRegenerationDescription(part, references));

    private static T? Part<T>(RawNode node, string key, Func<RawNode, T> create)
        where T : class =>
        node.ContainsKey(key) ? create(node.TryGetNode(key)) : null;
}
