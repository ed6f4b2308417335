/*
 * Extends GenItem with the id of an entrance, which validation looks up among the entrances of the
 * navigation map.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A place where the player arrives.</summary>
[TypeKey<GenNodeComponent>("entrance")]
public sealed class EntranceGenItem(RawNode descrNode, GenNode node) : GenItem(descrNode, node)
{
    public string EntranceId { get; } = descrNode.GetString("entrance_id");

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        base.InnerValidate(ctx);
        // GenItem doesn't check the ItemId of an EntranceSlot; this id is checked instead.
        if (!ctx.TryGetEntrance(EntranceId))
            ctx.LogError($"Unknown `{nameof(EntranceId)}` (`{EntranceId}`)");
    }
}
