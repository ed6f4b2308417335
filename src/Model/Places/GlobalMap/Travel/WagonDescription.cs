/*
 * Reads the wagon's settings once from its node, with texts as terms, icons as addresses and the
 * two animation profiles as plain strings; WagonModel hands them out as its Description.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The texts and icons of the wagon.</summary>
public sealed class WagonDescription(RawNode node)
{
    public string WagonIsNotNearPlayerStr { get; } = node.GetTerm("wagon_is_not_near_player_str");

    public string WagonIsUpgradingStr { get; } = node.GetTerm("wagon_is_upgrading_str");

    public string LocationIcon { get; } = node.GetAddress("location_icon");

    public string LocationLargeIcon { get; } = node.GetAddress("location_large_icon");

    public string LocationName { get; } = node.GetTerm("location_name");

    public string LocationDescription { get; } = node.GetTerm("location_description");

    public string PickupDragboxAnimationProfile { get; } = node.GetString("pickup_dragbox_animation_profile");

    public string DropDragboxAnimationProfile { get; } = node.GetString("drop_dragbox_animation_profile");

    /// <summary>
    /// This key writes drag_box as two words, unlike the profile keys above, and the settings must
    /// match it.
    /// </summary>
    public string CantTakeDragboxSpeech { get; } = node.GetTerm("cant_take_drag_box_speech");
}
