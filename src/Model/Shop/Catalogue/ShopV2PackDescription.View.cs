/*
 * Holds the pack's look: texts, art, flags and the few fallbacks between them. The values are read
 * once from the constructor's node, which all parts of the partial class share, and the windows
 * decide how to use the flags. The icon getters and GetFormattedDiscount hold the only logic.
 */
using Murvel.Model.Core;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <content>How the windows show it.</content>
public sealed partial class ShopV2PackDescription
{
    /// <summary>
    /// Private because it may be empty; PurchaseReceivedIcon adds the fallback.
    /// </summary>
    private readonly string _purchaseReceivedIcon = node.GetAddress("purchase_received_icon");

    public ShopV2BannerType Banner { get; } = node.GetEnum<ShopV2BannerType>("banner");
    /// <summary>
    /// More than looks: ChainOffer here makes IsChainOffer and so IsExpiring true, and
    /// PremiumRewardsOffer sets IsPremiumRewardsOffer. A change of window can thus change how the
    /// pack is offered.
    /// </summary>
    public ShopV2DialogType Dialog { get; } = node.GetEnum<ShopV2DialogType>("dialog");
    public ShopV2ResultDialogType ResultDialog { get; } = node.GetEnum<ShopV2ResultDialogType>("result_dialog");
    public bool SkipPackDialog { get; } = node.GetBool("skip_pack_dialog");

    public string Name { get; } = node.GetTerm("name");
    public string AltName { get; } = node.GetTerm("alt_name");
    public string DialogDescription { get; } = node.GetTerm("dialog_description");
    public string ContainsDescription { get; } = node.GetTerm("contains_description");
    public string RibbonText1 { get; } = node.GetTerm("ribbon_text_1");
    public string RibbonText2 { get; } = node.GetTerm("ribbon_text_2");
    public string VipDaysText { get; } = node.GetTerm("vip_days_text");
    public string ResultTerm { get; } = node.GetTerm("result_term");
    public string CheckOtherTabText { get; } = node.GetTerm("check_other_tab_text");
    public string PositiveDiscountText { get; } = node.GetTerm("positive_discount_text");
    public string NegativeDiscountText { get; } = node.GetTerm("negative_discount_text");

    public string Icon { get; } = node.GetAddress("icon");
    public string SmallIcon { get; } = node.GetAddress("small_icon");
    public string Background { get; } = node.GetAddress("background");
    public string RibbonBackground { get; } = node.GetAddress("ribbon_background");
    public string PopupBigPackImage { get; } = node.GetAddress("popup_big_pack_image");
    public string PopupFrontArtInFrame { get; } = node.GetAddress("popup_front_art_in_frame");
    public string PopupFrontArtOutsideOfFrame { get; } = node.GetAddress("popup_front_art_outside_of_frame");
    public bool UseBottomAnchoredArt { get; } = node.GetBool("use_bottom_anchored_art");
    public int BackgroundIndex { get; } = node.GetInt("background_index");
    public string ChestId { get; } = node.GetAddress("chest_id");
    public string AltChestId { get; } = node.GetString("alt_chest_id");
    /// <summary>
    /// Just the id, so the view itself has to be looked up by whoever shows it.
    /// </summary>
    public string OfferViewId { get; } = node.GetId<OfferView>("offer_view_id");
    public string MoneyPackHighlightEffectId { get; } = node.GetString("money_pack_highlight_effect_id");

    /// <summary>
    /// Read by GetFormattedDiscount, which leaves the sign out when this is false.
    /// </summary>
    public bool ShowDiscountSign { get; } = node.GetBool("show_discount_sign");
    public DiscountStickerColor DiscountStickerColor { get; } = node.GetEnum<DiscountStickerColor>("discount_sticker_color");

    /// <summary>The crossed-out price is the price times this; 0 shows none.</summary>
    public float OldPriceModifier { get; } = node.GetFloat("old_price_modifier");

    public bool LastItemBonus { get; } = node.GetBool("last_item_bonus");
    public int BonusAmount { get; } = node.GetInt("bonus_amount");
    public bool IsSpecial { get; } = node.GetBool("is_special");
    public bool HideSameBaskets { get; } = node.GetBool("hide_same_baskets");
    public bool ShowMaxSoldInSlotAsLimit { get; } = node.GetBool("show_max_sold_in_slot_as_limit");
    public bool ShowLimit { get; } = node.GetBool("show_limit");
    public bool ShowExpireTimer { get; } = node.GetBool("show_expire_timer");
    public bool ShowCoinAsRibbonBonus { get; } = node.GetBool("show_coin_as_ribbon_bonus");
    public bool HideTimerValueItem { get; } = node.GetBool("hide_timer_value_item");
    public IReadOnlyList<int> ItemsInRows { get; } = node.GetIntList("items_in_rows");
    /// <summary>
    /// Null when the node has no "view" key, so check it before use.
    /// </summary>
    public ShopV2PackViewDescription? View { get; } = node.ContainsKey("view") ? new(node.GetNode("view")) : null;

    /// <summary>
    /// Still empty if neither icon is set.
    /// </summary>
    public string AnyIcon => Icon.Length > 0 ? Icon : SmallIcon;
    /// <summary>
    /// Tries three icons in turn: the purchase icon, then Icon, then SmallIcon.
    /// </summary>
    public string PurchaseReceivedIcon => _purchaseReceivedIcon.Length > 0 ? _purchaseReceivedIcon : AnyIcon;

    /// <summary>
    /// Uses the pack's fixed Discount; the overload takes a discount that was worked out elsewhere,
    /// such as one from a discount table.
    /// </summary>
    public string GetFormattedDiscount(World world) => GetFormattedDiscount(Discount, world);

    public string GetFormattedDiscount(int discount, World world)
    {
        // The number is formatted without its sign, so the sign can be shown or dropped
        // separately: -25 goes into the translated format as 25.
        string text = world.Providers.Localization.GetTranslation("ui_item_stats_percent_format")
            .SafeFormat(Math.Abs(discount).ToStringLookup());
        // With the sign on, 25 gets a plus and -25 a minus in front of the text. The parentheses
        // are needed: without them the text would be joined to the minus only, and a positive
        // discount would show as a bare plus.
        return ShowDiscountSign ? (discount > 0 ? "+" : "-") + text : text;
    }
}
