using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>What it takes to have a safe cracked, what is in it, and what is said about it.</summary>
public sealed class SafecrackerDescription(RawNode node, References references)
{
    /// <summary>Seconds.</summary>
    public int UnlockTime { get; } = node.GetInt("unlock_time");

    /// <summary>For finishing at once, by the time that is left.</summary>
    public DonutTimeCoinDefinitionDescription FastUnlockPrice { get; } =
        references.CoinDefinitions.Get<DonutTimeCoinDefinitionDescription>(node.GetString("fast_unlock_price"));

    public CoinDefinitionDescription SlowUnlockPrice { get; } = references.CoinDefinitions[node.GetString("slow_unlock_price")];
    public string SafeIsClosedPlayerSpeech { get; } = node.GetTerm("safe_is_closed_player_speech");
    public string SafeIsOpeningPlayerSpeech { get; } = node.GetTerm("safe_is_opening_player_speech");
    public string NoSafePlayerSpeech { get; } = node.GetTerm("no_safe_player_speech");
    public string NoSafeNpcSpeech { get; } = node.GetTerm("no_safe_npc_speech");
    public string SafeIsAlreadyOpenNpcSpeech { get; } = node.GetTerm("safe_is_already_open_npc_speech");
    public string CrackingFinishedNpcSpeech { get; } = node.GetTerm("cracking_finished_npc_speech");

    /// <summary>The opened safe in the location.</summary>
    public string SafeLootObjectId { get; } = node.GetId<LootObjectDescription>("safe_loot_object_id");

    /// <summary>The safe that the player carries there.</summary>
    public string SafeDragObjectId { get; } = node.GetId<DragboxObjectDescription>("safe_drag_object_id");

    public string ActiveTimerDescription { get; } = node.GetTerm("active_timer_description");
    public string InactiveTimerDescription { get; } = node.GetTerm("inactive_timer_description");
    public string DialogHeader { get; } = node.GetTerm("dialog_header");
    public string PickupDragboxAnimationProfile { get; } = node.GetString("pickup_dragbox_animation_profile");
    public string DropDragboxAnimationProfile { get; } = node.GetString("drop_dragbox_animation_profile");
    public IReward? SafeReward { get; } = references.Rewards.GetOptional(node, "safe_reward_id")?.Reward;
}
