/*
 * The constructor reads the fields that all entries share and rejects faulty tracking data while
 * the design data loads. Each kind implements ToData by making its own record and passing it
 * through InitData, which copies the shared fields that the item's model reads later.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>One entry of a shop basket. It makes the record that a pack or a purchase holds.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class ShopV2ItemDescription : TypedDescription
{
    protected ShopV2ItemDescription(RawNode node, References references)
        : base("", node)
    {
        Weight = node.GetFloat("weight");
        MinTier = node.GetInt("min_tier");
        MaxTier = node.GetInt("max_tier");
        AppearanceType = node.GetEnum<ShowV2ItemAppearanceType>("appearance_type");
        // Tracking is optional; returning here leaves the coin null and the sender and receiver
        // empty.
        if (!node.ContainsKey("tracking"))
            return;

        var tracking = node.GetNode("tracking");
        TrackingCoin = references.CoinDefinitions[tracking.GetString("coin_id")];
        Sender = tracking.GetString("sender");
        Receiver = tracking.GetString("receiver");
        // An entry that has tracking must name both ends.
        if (Sender.Length == 0 || Receiver.Length == 0)
        {
            throw new InvalidDataException(
                $"References: ShopV2 item tracking must have sender and receiver.\n{JSONUtil.ToJsonText(node, minify: true)}");
        }
        // Only these two coin types can be tracked; any other stops the load, with the entry's
        // text in the error.
        if (TrackingCoin is not (EventScoreCoinDefinitionDescription or VirtualCoinDefinitionDescription))
        {
            throw new InvalidDataException(
                $"References: ShopV2. tracking:coin_id '{TrackingCoin.Id}' virtual or event_score types is supported\n"
                + JSONUtil.ToJsonText(node, minify: true));
        }
    }

    /// <summary>With the two tiers, this decides which entries of its basket a pack gets.</summary>
    public float Weight { get; }

    public int MinTier { get; }
    public int MaxTier { get; }
    public ShowV2ItemAppearanceType AppearanceType { get; }
    public CoinDefinitionDescription? TrackingCoin { get; }
    public string Sender { get; } = "";
    public string Receiver { get; } = "";

    /// <summary>
    /// An implementation has to return its record through InitData, or the appearance and tracking
    /// are lost.
    /// </summary>
    public abstract ShopV2ItemData ToData();

    /// <summary>Adds what the records of all kinds have.</summary>
    protected ShopV2ItemData InitData(ShopV2ItemData data)
    {
        // Stored as a number; ShopV2ItemModel casts it back to the enum.
        data.AppearanceType = (int)AppearanceType;
        data.Sender = Sender;
        data.Receiver = Receiver;
        data.TrackingCoinId = TrackingCoin?.Id;
        return data;
    }
}
