using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

/// <summary>Goods that wait for the player to take them.</summary>
public sealed class ShopV2InboxItemData
{
    [JsonName("id")] public string? Id;
    [JsonName("count")] public int Count;
    [JsonName("stats")] public Dictionary<string, float> Stats = [];
    [JsonName("flucts")] public Dictionary<string, float> Flucts = [];

    /// <summary>Share of the maximum; 0 for items that do not wear down.</summary>
    [JsonName("durability")] public double Durability;

    [JsonName("augmentations")] public List<InventoryStackData> Augmentations = [];
    [JsonName("is_watched")] public bool IsWatched;
    [JsonName("is_notified")] public bool IsNotified;

    /// <summary>Name of a <see cref="ShopV2InboxItemType"/>, in any case.</summary>
    [JsonName("item_type")] public string? ItemType;

    [JsonName("coin_id")] public string? CoinId;

    /// <summary>The save migration that this compensates for.</summary>
    [JsonName("migration_id")] public string? MigrationId;

    /// <summary>Shown in the shop's inbox rather than in the mailbox.</summary>
    [JsonName("show_in_shop")] public bool ShowInShop;

    /// <summary>When its lifetime began.</summary>
    [JsonName("origin_ts")] public double OriginTs;

    /// <summary>The lifetime begins when the player first sees the item.</summary>
    [JsonName("set_time_on_watch")] public bool SetTimeOnWatch;
}
