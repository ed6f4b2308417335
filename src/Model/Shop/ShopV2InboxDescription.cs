using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>How the inbox merges deliveries, and how long it keeps them.</summary>
public sealed class ShopV2InboxDescription(RawNode node)
{
    /// <summary>The category under which the shop lists the inbox.</summary>
    public const string InboxCategoryId = "inbox_category";

    public const double InfiniteLifetime = -1;

    private readonly Dictionary<ShopV2InboxItemType, double> _itemsLifetime = node.GetDoubleDictionary("items_lifetime")
        .ToDictionary(pair => Enum.Parse<ShopV2InboxItemType>(pair.Key, ignoreCase: true), pair => pair.Value);

    /// <summary>Entries that aren't shown in the shop are shown in the mailbox.</summary>
    public bool SeparateInbox { get; } = node.GetBool("separate_inbox");

    /// <summary>A delivery joins an entry only if that is younger than so many seconds.</summary>
    public double MergeTimeBias { get; } = node.GetDouble("merge_time_bias");

    /// <summary>In seconds, or <see cref="InfiniteLifetime"/>.</summary>
    public double GetLifetime(ShopV2InboxItemType type) => _itemsLifetime.GetValueOrDefault(type, InfiniteLifetime);
}
