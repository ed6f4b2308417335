/*
 * Reads the settings of one top-up offer: the currency it counts, its rungs, its time window and
 * what the screen shows. TopUpOfferModel works on them, comparing the total earned with the rungs
 * and the clock with the window.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>A ladder of rewards for all that the player has ever earned of one currency.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
[TypeKey<TopUpOfferDescription>("default")]
public sealed class TopUpOfferDescription(string id, RawNode node, References references) : TypedDescription(id, node)
{
    public string CurrencyId { get; } = node.GetId<CoinTypeDescription>("currency_id");
    /// <summary>
    /// TopUpOfferModel hands this on as it is; it does not cap the earned total, and a rung is
    /// reached by its own MaxThreshold alone.
    /// </summary>
    public int CurrencyLimit { get; } = node.GetInt("currency_limit");
    /// <summary>
    /// In the order of the settings; TopUpOfferModel sorts them by Order.
    /// </summary>
    public IReadOnlyList<TopUpOfferItemDescription> Items { get; } = node.GetRules<TopUpOfferItemDescription>("items", references);
    /// <summary>
    /// A rule rather than a fixed time: TopUpOfferModel calls Generate at each check, and the value
    /// has to be on the same clock as world.TsNow.Now.
    /// </summary>
    public IAmount StartTs { get; } = node.GetRule<IAmount>("start_ts", references);
    public IAmount EndTs { get; } = node.GetRule<IAmount>("end_ts", references);

    /// <summary>It is shown above this story level.</summary>
    public int MinViewLevel { get; } = node.GetInt("min_view_level");

    public string ShopCategoryId { get; } = node.GetString("shop_category_id");
    public string GlobalMapPrefabId { get; } = node.GetAddress("global_map_prefab_id");
    public string GlobalMapSpriteId { get; } = node.GetAddress("global_map_sprite_id");
    public string OfferBackgroundSprite { get; } = node.GetAddress("offer_background_sprite");
    public string OfferCharacterSprite { get; } = node.GetAddress("offer_character_sprite");
    public string HeaderLabel { get; } = node.GetTerm("offer_header_label");
    public string DescriptionLabel { get; } = node.GetTerm("offer_description_label");
    public string TimerLabel { get; } = node.GetTerm("offer_timer_label");
    public string ButtonLabel { get; } = node.GetTerm("offer_button_label");
    public string WarningLabel { get; } = node.GetTerm("offer_warning_label");
    public string ExpiredLabel { get; } = node.GetTerm("offer_expired_label");
}
