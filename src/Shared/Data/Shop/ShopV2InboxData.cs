/*
 * Keeps waiting goods in a list whose order matters: insert new items at the front.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class ShopV2InboxData
{
    /// <summary>Newest first.</summary>
    [JsonName("items")] public List<ShopV2InboxItemData> Items = [];
}
