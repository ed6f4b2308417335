/*
 * Translates in both directions between the game and the offer server. BuildOfferInput writes the
 * player's state as a CSV record in the configured column order, from statistics and from values
 * that the caller supplies. GenerateOfferContent turns the items of an OfferDescription into shop
 * items with an expiry time. The settings are read once at construction, and the methods take the
 * world as an argument.
 */
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Csv;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>What the offer server is told of the player, and what its answers mean.</summary>
public sealed class ServerOfferManagerDescription(RawNode node, References references)
{
    /// <summary>
    /// Sets which columns are sent and in what order; each name must be an analytic counter or a
    /// key in the caller's values.
    /// </summary>
    public CsvHeader InputColumns { get; } = new(node.GetString("input_columns"));

    /// <summary>Each fills the column of its name.</summary>
    public IReadOnlyList<string> AnalyticCounters { get; } =
        node.GetIds<AnalyticCounterDescription>("fields_generated_by_analytic_counters");

    /// <summary>
    /// Keys stay as the server writes them, while the values are read as ids of transaction groups.
    /// </summary>
    public IReadOnlyDictionary<string, string> ServerPriceToShopTransactionGroup { get; } =
        node.GetStringDictionary("server_price_to_shop_transaction_group")
            .ToDictionary(price => price.Key, price => node.ExpectId<ShopV2TransactionGroupDescription>(price.Value));

    public AdOfferFallbacksDescription AdOfferFallbacks { get; } = new(node.GetNode("ad_offer_fallbacks"));

    public Descriptions<ItemMeaning> ServerItemMeanings { get; } =
        node.GetNode("server_item_meanings").ToDescriptions((id, meaning) => new ItemMeaning(id, meaning, references));

    /// <summary>One line of CSV.</summary>
    /// <param name="values">The columns that no counter fills.</param>
    public string BuildOfferInput(IReadOnlyDictionary<string, string> values, World world)
    {
        // Must come before the counters are read below, or the record could carry values from
        // before the update.
        world.Statistic.UpdateBarSets();
        // A counter wins over a value of the same name from the caller. A column found in neither
        // makes a dictionary throw. The invariant culture keeps 1.5 from becoming 1,5 on some
        // systems, which would also bring in a comma.
        return CsvRecord.Join(InputColumns.Names.Select(column => AnalyticCounters.Contains(column)
            ? world.Statistic.GetBarSetValueFromAnalyticCounter(world.References.AnalyticCounters[column]).ToString(
                CultureInfo.InvariantCulture)
            : values[column]));
    }

    /// <summary>Null if any of its items is unknown.</summary>
    public OfferGeneratorResult? GenerateOfferContent(OfferDescription offer, World world)
    {
        List<ShopV2ItemData> items = [];
        foreach (var (id, amount) in offer.Items)
        {
            // The order decides when an id is known in more than one place: coin, then server
            // meaning, then stack. With an amount of 3, a coin gives one item, a meaning gives
            // three made from its preset, and a stack gives one item of 3. Math.Max is needed
            // because Enumerable.Range throws on a negative count. A stack marked CanNotBeDropped
            // counts as unknown.
            if (world.References.CoinDefinitions.ContainsKey(id))
                items.Add(new ShopV2CoinItemData { CoinId = id });
            else if (ServerItemMeanings.TryGetValue(id, out var meaning))
                items.AddRange(
                    Enumerable.Range(0, Math.Max(0, amount)).Select(_ => ShopV2StackItemModel.GenerateItem(meaning.StackPreset)));
            else if (world.References.InventoryStacks.GetValueOrDefault(id) is { CanNotBeDropped: false })
                items.Add(ShopV2StackItemModel.GenerateItem(id, amount));
            else
            {
                // One unknown id drops the whole offer, with the items already collected, so no
                // partial content is returned.
                DevelopmentBuild.Error($"Invalid items for offer {offer.OfferId}");
                return null;
            }
        }
        // An offer without items also gets here and gives a result with an empty list, not null.
        return new OfferGeneratorResult { Items = items, ExpireTs = offer.EndTs };
    }

    /// <summary>What one unit of an item of the server is.</summary>
    public sealed class ItemMeaning(string id, RawNode node, References references) : Description(id)
    {
        /// <summary>
        /// Looked up at construction, so the presets must be available in references by then.
        /// </summary>
        public InventoryStackPresetDescription StackPreset { get; } =
            references.InventoryStackPresets[node.GetString("inventory_stack_preset_id")];
    }
}
