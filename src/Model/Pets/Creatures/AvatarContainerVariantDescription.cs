/*
 * Describes one weighted candidate for a creature spawn and decides whether it fits an
 * environment. The constructor resolves the creature, behaviour, role, view and loot at once, but
 * keeps bare ids for the random, the nested container and the reward. CacheDependencies must run
 * once those three tables are filled; until then the matching properties are null. After that
 * MatchEnvironment tells whether the candidate fits now, and MatchEnvironmentPotential whether it
 * is still worth keeping.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>A creature type or a nested container, where it may spawn, and what the spawned creature has other than its type.</summary>
public sealed class AvatarContainerVariantDescription(RawNode node, References references)
{
    /// <summary>
    /// Without the key the shared "avatar_containers" random is used, so leaving it out doesn't
    /// mean that there is no random.
    /// </summary>
    private readonly string _randomId = node.GetString("random_id", "avatar_containers");
    private readonly string _avatarContainerId = node.GetId<AvatarContainerDescription>("avatar_container_id");
    private readonly string _rewardId = node.GetId<RewardContainer>("reward_id");

    public RandomDescription? Random { get; private set; }

    /// <summary>A requirement that the location was generated with.</summary>
    public string RequirementId { get; } = node.GetString("requirement_id");

    public Dictionary<string, string> ConstProperties { get; } = node.GetStringDictionary("const_properties");

    /// <summary>Below 1 it is no bound; nor is <see cref="LevelMax"/>.</summary>
    public int LevelMin { get; } = node.GetInt("level_min");

    public int LevelMax { get; } = node.GetInt("level_max");
    public double Weight { get; } = node.GetDouble("weight");
    /// <summary>
    /// Tells a weight given as 0 from one left out, which Weight alone can't show.
    /// </summary>
    public bool AnyWeight { get; } = node.ContainsKey("weight");
    public AvatarDescription? Avatar { get; } = references.Avatars.GetOptional(node, "avatar_id");
    public AvatarContainerDescription? AvatarContainer { get; private set; }
    public BehaviourDescription? Behaviour { get; } = references.Behaviours.GetOptional(node, "behaviour_id");

    public BehaviourRelationsDescription.Relation? BehaviourRelation { get; } =
        references.BehaviourRelations.Relations.GetOptional(node, "behaviour_relation_id");

    public AvatarRoleDescription? AvatarRole { get; } = references.AvatarRoles.GetOptional(node, "avatar_role_id");
    public AvatarViewDescription? AvatarView { get; } = references.AvatarsView.GetOptional(node, "avatar_view_id");
    public RewardContainer? Reward { get; private set; }
    public StackCollectionDescription? StackCollection { get; } = references.StackCollections.GetOptional(node, "stack_collection_id");

    /// <summary>One level, or the ends of a range.</summary>
    public List<int> SetLevel { get; } = node.GetIntList("set_level");

    public int Rank { get; } = node.GetInt("rank");
    /// <summary>
    /// An override of 0 is still an override, so read Rank only when this is true. Shiny and the
    /// two fluctuation minimums come with the same kind of flag.
    /// </summary>
    public bool HasRank { get; } = node.ContainsKey("rank");
    public int Shiny { get; } = node.GetInt("shiny");
    public bool HasShiny { get; } = node.ContainsKey("shiny");
    public int HealthFluctMinOverride { get; } = node.GetInt("health_fluct_min_override");
    public bool HasHealthFluctMinOverride { get; } = node.ContainsKey("health_fluct_min_override");
    public int StrengthFluctMinOverride { get; } = node.GetInt("strength_fluct_min_override");
    public bool HasStrengthFluctMinOverride { get; } = node.ContainsKey("strength_fluct_min_override");

    public void CacheDependencies(References references)
    {
        Random = _randomId == "" ? null : references.Randoms[_randomId];
        AvatarContainer = _avatarContainerId == "" ? null : references.AvatarContainers[_avatarContainerId];
        Reward = _rewardId == "" ? null : references.Rewards[_rewardId];
    }

    /// <summary>
    /// Conditions, lower bound and upper bound must hold together, and both bounds are inclusive.
    /// With LevelMin 5 and LevelMax 10, levels 5 and 10 pass while 4 and 11 fail; with LevelMin 0,
    /// level 1 passes too.
    /// </summary>
    public bool MatchEnvironment(AvatarContainerEnvironment environment) =>
        environment.Conditions.Check(RequirementId, contains: true, ConstProperties)
        && (LevelMin < 1 || environment.Level >= LevelMin)
        && IsNotOutgrown(environment.Level);

    /// <summary>Whether it may fit now or later.</summary>
    public bool MatchEnvironmentPotential(AvatarContainerEnvironment environment) =>
        ConstProperties.All(property => environment.Conditions.CheckPotential(property.Key, property.Value))
        && IsNotOutgrown(environment.Level);

    /// <summary>
    /// Shared by both checks. The potential check applies only this bound, so with LevelMin 20 a
    /// level of 3 is no obstacle there, while a level above LevelMax rules the candidate out in
    /// both.
    /// </summary>
    private bool IsNotOutgrown(int level) => LevelMax < 1 || level <= LevelMax;
}
