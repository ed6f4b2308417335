/*
 * Records a placed node as an ItemGenResult and validates the settings that all items share.
 * InnerPlace has two ways: normally it adds the item and counts it, while in placer mode it adds
 * the item together with the path that led to it. Subclasses add their own data, and those with
 * further checks override InnerValidate and call the base first. ValidateType ties item types to
 * classes, so a new subclass needs a place there.
 */
using System.Numerics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The component that turns a placement into an entry of the result.</summary>
[TypeKey<GenNodeComponent>("simple")]
public class GenItem(RawNode descrNode, GenNode node) : GenNodeComponent(node)
{
    /// <summary>
    /// The cast accepts any number, so a value that the enum lacks, such as 1, gets as far as
    /// InnerValidate, which reports it.
    /// </summary>
    public ItemType ItemType { get; } = (ItemType)descrNode.GetInt("item_type");

    public string ItemId { get; } = descrNode.GetString("item_id");

    public string SceneObjectId { get; } = descrNode.GetString("scene_object_id");

    public SnapMode SnapMode { get; } = (SnapMode)descrNode.GetInt("snap_mode");

    /// <summary>The object stays where it is when the terrain's chunks scroll.</summary>
    public bool DetachFromChunk { get; } = descrNode.GetBool("DetachFromChunk");

    protected override void InnerPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        if (ctx.PlacingPath is { } path)
        {
            // The result is null when no placer manager is active, and then the item is left out.
            // Otherwise it holds copies of the path's lists, so later pushes and pops don't alter
            // it. Neither case is counted in the statistics.
            if (path.FreezePlacingGenResult() is { } way)
                ctx.Result.AddItem(new ItemGenResult(this, pos, rot, scale, uniqueId, way));
            return;
        }

        ctx.Result.AddItem(new ItemGenResult(this, pos, rot, scale, uniqueId));
        // Types other than these three are added to the result but not counted.
        StatisticsItemType? counted = ItemType switch
        {
            ItemType.Resource => StatisticsItemType.Resource,
            ItemType.Loot => StatisticsItemType.Loot,
            ItemType.Avatar => StatisticsItemType.Avatar,
            _ => null,
        };
        if (counted != null)
            ctx.OnItemPlaced(counted.Value, ItemId, isSuccess: true);
    }

    protected override void InnerValidate(ILocationValidationContext ctx)
    {
        // Unknown is a defined value, so IsDefined alone would let it pass. The checks in the
        // other branch depend on the type and make sense only for a valid one.
        if (ItemType == ItemType.Unknown || !Enum.IsDefined(ItemType))
        {
            ctx.LogError($"bad itemType:{ItemType}");
        }
        else
        {
            ValidateType(ctx);
            // For these types ItemId isn't checked; EntranceGenItem and PointOfInterestGenItem
            // check an id or group of their own.
            if (ItemType is not (ItemType.EntranceSlot or ItemType.PointOfInterest or ItemType.DragBox))
                ValidateId(ctx);
            if (ItemType is ItemType.Avatar or ItemType.EntranceSlot)
                ValidateRotation(ctx);
        }

        if (!Enum.IsDefined(SnapMode))
            ctx.LogError($"can not check position: unknown {nameof(SnapMode)}:{SnapMode}");
    }

    private void ValidateType(ILocationValidationContext ctx)
    {
        // The exact class is compared because every subclass is a GenItem too. A Resource must be
        // a plain GenItem, so a LootGenItem with that type is an error.
        var isPlain = GetType() == typeof(GenItem);
        var isRightClass = ItemType switch
        {
            ItemType.Loot => this is LootGenItem,
            ItemType.Avatar => this is AvatarGenItem,
            ItemType.Building => this is BuildingGenItem,
            ItemType.EntranceSlot => this is EntranceGenItem,
            ItemType.PointOfInterest => this is PointOfInterestGenItem,
            ItemType.Decor or ItemType.TerrainMod => isPlain || this is RouteGenItem or TargetTriggerGenItem or TargetReceiverGenItem
                or LightGenItem or SpiritCaveAltarGenItem or SpiritCaveDoorGenItem or EntranceGenItem,
            _ => isPlain,
        };
        if (!isRightClass)
            ctx.LogError($"bad itemType:{ItemType} for {GetType().Name}");
    }

    private void ValidateId(ILocationValidationContext ctx)
    {
        if (!ctx.CheckIdOfItemType(ItemType, ItemId))
            ctx.LogError("bad itemId:" + ItemId);
    }

    private void ValidateRotation(ILocationValidationContext ctx)
    {
        // Only X and Z matter, so a turn about Y passes. With X 0.005 and Z -0.02 the larger size
        // is 0.02, above 0.01, and a warning follows. A node without a PlaceGenLayerChild isn't
        // checked.
        if (Node.GetComponent<PlaceGenLayerChild>() is { Rotation: var tilt } && Math.Max(Math.Abs(tilt.X), Math.Abs(tilt.Z)) > 0.01f)
            ctx.LogWarning("the item has a weird rotation. It might lead to a wrong character placement");
    }
}
