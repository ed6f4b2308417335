/*
 * Holds the design values of one crate kind, two icon addresses and two animation profile names,
 * read from the node once at construction and fixed from then on.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind of crate that can be carried.</summary>
public sealed class DragboxObjectDescription(string id, RawNode node) : Description(id)
{
    public string UseIcon { get; } = node.GetAddress("use_icon");

    public string PutIcon { get; } = node.GetAddress("put_icon");

    public string PickupDragboxAnimationProfile { get; } = node.GetString("pickup_dragbox_animation_profile");

    public string DropDragboxAnimationProfile { get; } = node.GetString("drop_dragbox_animation_profile");
}
