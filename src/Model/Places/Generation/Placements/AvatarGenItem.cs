/*
 * Reads a creature's settings when it is constructed and checks those that are ids during
 * validation. InnerValidate runs the checks of GenItem first, then gets the answers for all five
 * ids from the context in one call, and logs a separate error for each that is refused.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A creature, named by itself or by a container that chooses one.</summary>
[TypeKey<GenNodeComponent>("avatar")]
public sealed class AvatarGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string Behaviour { get; } = descrNode.GetString("behaviour_id");

    public string BehaviourRelation { get; } = descrNode.GetString("behaviour_relation_id");

    public string AvatarViewId { get; } = descrNode.GetString("avatar_view_id");

    public string RewardId { get; } = descrNode.GetString("reward_id");

    public string StackCollectionId { get; } = descrNode.GetString("stack_collection_id");

    public IReadOnlyList<int> SetLevel { get; } = descrNode.GetIntList("set_level");

    public int Rank { get; } = descrNode.GetInt("rank");

    public int HealthFluctMinOverride { get; } = descrNode.GetInt("health_fluct_min_override");

    public int StrengthFluctMinOverride { get; } = descrNode.GetInt("strength_fluct_min_override");

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        // In LocationValidationContext an empty id is acceptable, so each setting is optional; on
        // a container, only empty ones are.
        ctx.CheckAvatarGenItemReferences(
            this, out var container, out var behaviour, out var relation, out var view, out var reward, out var stacks);
        Require(behaviour, nameof(Behaviour), Behaviour);
        Require(relation, nameof(BehaviourRelation), BehaviourRelation);
        Require(view, nameof(AvatarViewId), AvatarViewId);
        Require(reward, nameof(RewardId), RewardId);
        Require(stacks, nameof(StackCollectionId), StackCollectionId);

        void Require(bool isAcceptable, string name, string value)
        {
            // The ending tells the designer that the id may well exist but has no place here: the
            // behaviour "wolf" on a container gives "bad Behaviour: wolf. Parameters moved to
            // avatar container".
            if (!isAcceptable)
                ctx.LogError($"bad {name}: {value}{(container ? ". Parameters moved to avatar container" : "")}");
        }
    }
}
