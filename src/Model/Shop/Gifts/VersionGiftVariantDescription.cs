using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What a version's gift is for players within a range of story levels.</summary>
public sealed class VersionGiftVariantDescription(string id, RawNode node) : Description(id)
{
    /// <summary>Otherwise it is for everybody.</summary>
    public bool CheckBpLevels { get; } = node.ContainsKey("bp_level");

    public int BpLevelMin { get; } = node.TryGetNode("bp_level").GetInt("min");
    public int BpLevelMax { get; } = node.TryGetNode("bp_level").GetInt("max", int.MaxValue);

    public GiftsBatch? GiftContent { get; } =
        node.ContainsKey("gifts_batch") ? JsonToData.Deserealize<GiftsBatch>(node.GetNode("gifts_batch").ReadLater()) : null;

    /// <summary>Instead of its own content, it gives the old rewards of the story's uncollected levels.</summary>
    public bool GenericBattlepassGift9001 { get; } = node.GetBool("generic_battlepass_gift_9001");
}
