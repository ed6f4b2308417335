/*
 * Opens the shop's categories, its pack windows and the windows that report a purchase. Most pack
 * visits look a pack up by id and leave the choice of window to OpenPack; ShowIn and Get reach a
 * particular window directly. The result windows are given items, pets or made-up results straight
 * away, so no purchase is made on the way to them. Visits that need an offer, a worn tool or an
 * empty building site prepare it in the session first.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Pools;
using Murvel.Shared.Serialization;

namespace Murvel.Playing.Visits;

/// <summary>The shop, its packs and their results.</summary>
internal static class ShopVisits
{
    /// <summary>
    /// Shared by the visit that offers the pack and the one that shows its result, so both speak of
    /// the same backpack.
    /// </summary>
    private const string Backpack = "pack_backpack_hp";

    /// <summary>Shows a pack in a window that no pack of the game has.</summary>
    private static void ShowIn<T>(PlaySession play, ShopV2PackModel pack) where T : ShopV2PackDialog
    {
        var window = play.Get<T>();
        window.Setup(pack, new("test", "test", pack));
        window.Show();
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler: a dialog that is not registered comes back as
    /// null and fails at the caller's first use.
    /// </summary>
    private static T Get<T>(this PlaySession play) where T : DialogController => play.Game.DialogsManager.Get<T>()!;

    /// <summary>What it gives without luck, which now and then doubles it.</summary>
    private static List<ShopV2ItemModel> Kit(this PlaySession play) => play.Pack("pack_kit_3").GetPotentialItems();

    [Visit("shop_v2")]
    private static void Supplies(PlaySession play) => play.OpenShop("supplies");

    [Visit("shop_v2.murvels")]
    private static void Murvels(PlaySession play) => play.OpenShop("murvels");

    [Visit("shop_v2.specials")]
    private static void Specials(PlaySession play)
    {
        // Called for its effect on the shop alone, before the category is opened; the returned
        // pack is not needed here.
        Offer(play);
        play.OpenShop("specials");
    }

    [Visit("shop_v2.bank")]
    private static void Bank(PlaySession play) => play.OpenShop(ShopViews.Bank);

    [Visit("shop_v2.inbox")]
    private static void Inbox(PlaySession play) => play.OpenShop(ShopViews.InboxCategory);

    [Visit("shop_v2_single_pack")]
    private static void Single(PlaySession play) => play.OpenPack(play.Pack("pack_tonics_3"));

    [Visit("shop_v2_bundle_pack")]
    private static void Bundle(PlaySession play) => play.OpenPack(play.Pack("pack_kit_3"));

    [Visit("shop_v2_vip_pack")]
    private static void Vip(PlaySession play) => play.OpenPack(play.Pack("pack_vip"));

    [Visit("shop_v2_new_backpack_pack")]
    private static void NewBackpack(PlaySession play) => play.OpenPack(play.Pack(Backpack));

    [Visit("shop_v2_pet_cells_pack")]
    private static void VaultSlots(PlaySession play) => play.OpenPack(play.Pack("pack_vault_slots"));

    [Visit("shop_v2_gacha_pack")]
    private static void Dip(PlaySession play) => play.OpenPack(play.Pack("pack_dip_3"));

    [Visit("shop_v2_mystery_box_pack")]
    private static void Crates(PlaySession play) => play.OpenPack(play.Pack("pack_crates_3"));

    [Visit("shop_v2_mystery_box_content")]
    private static void Crate(PlaySession play)
    {
        var pack = play.Pack("pack_crates_3");
        play.Get<ShopV2MysteryBoxContentDialog>().Show(pack, pack.SoldAmount, new("test", "test", pack));
    }

    /// <summary>
    /// Opens the very pack that Offer returns, while the specials visit shows the shop's category
    /// after making the same offer.
    /// </summary>
    [Visit("shop_v2_offer_pack")]
    private static void Parcel(PlaySession play) => play.OpenPack(Offer(play));

    [Visit("shop_v2_single_pack.murvel")]
    private static void Foundling(PlaySession play) => play.OpenPack(play.Pack("pack_foundling"));

    [Visit("shop_v2_offer_pack_fullscreen")]
    private static void Stowaways(PlaySession play) => play.OpenPack(play.Pack("pack_stowaways"));

    [Visit("shop_v2_fbo_pack")]
    private static void FirstBuy(PlaySession play) => play.OpenPack(play.Pack("pack_welcome"));

    [Visit("shop_v2_offer_pack.repair")]
    private static void Repair(PlaySession play)
    {
        // Random clicks may have moved the one that was there.
        var cell = play.Bag.Cells.First();
        cell.Remove();
        cell.Add(play.NewStack("mur_tools_axe_3"));
        ((DurabilityInventoryStack)cell.Stack!).Durability = 40;
        // The repair pack is built from the worn stack, so the durability has to be set before
        // this call.
        play.OpenPack(play.Shop.TryCreatetRegularRepairPack(cell.Stack));
    }

    [Visit("shop_v2_exp_pack")]
    private static void Experience(PlaySession play) => ShowIn<ShopV2ExpPackDialog>(play, play.Pack("pack_energy"));

    [Visit("shop_v2_points_pack")]
    private static void Points(PlaySession play) => play.OpenPack(play.Pack("pack_snack_3"));

    [Visit("shop_v2_building_collection_pack")]
    private static void Collection(PlaySession play)
    {
        var site = play.Provide("mur_collection_dovecote_0");
        // Empties what has been gathered at the site so that the pack is made for one that still
        // lacks its materials. The site must have a collection, or this line fails.
        site.Collection!.Clear();
        play.OpenPack(play.Shop.TryCreateBuildingCollectionPack("pack_flat_pack_large", site.InstanceId, null));
    }

    [Visit("shop_v2_building_collection_pack.built")]
    private static void Stable(PlaySession play) =>
        play.Get<ShopV2BuildingCollectionDialog>().ShowHorseFinalize(play.Provide("mur_collection_dovecote_0"));

    [Visit("shop_v2_chain_offer")]
    private static void Chain(PlaySession play)
    {
        // The game's own chain, without its levels, which a player in mid-game has left behind.
        var design = JSONUtil.ReadJsonText("""
            { "type": "regular", "title": "shop_salvage_name", "hint_text": "shop_salvage_hint", "end_ts": 4102444800, "steps": {
              "1": { "shop_packs": ["pack_salvage_1"] }, "2": { "shop_packs": ["pack_salvage_2"] },
              "3": { "shop_packs": ["pack_salvage_3"] } } }
            """);
        // Step 1 selects the entry "1" of the design, and with it pack_salvage_1. The far end_ts
        // in the design keeps the chain from having run out.
        var chain =
            new ShopV2ChainOfferModel(new("salvage", design, play.References), new() { Step = 1, ShownTs = double.MaxValue }, play.World);
        play.Player.ChainOffersModel.TrySetActiveOffer(chain);
        // Without a current step this passes null on to OpenPack.
        play.OpenPack(chain.GetCurrentStep()?.Pack);
    }

    [Visit("shop_v2_coin")]
    private static void Coin(PlaySession play)
    {
        var pack = play.Pack("pack_donuts_50");
        // Setup and Show each fetch the dialog anew, which works only as long as the manager
        // returns the same window both times.
        play.Get<ShopV2CoinDialogController>().Setup(pack, new("test", "test", pack), null);
        play.Get<ShopV2CoinDialogController>().Show();
    }

    [Visit("shop_v2_result")]
    private static void Delivered(PlaySession play) => play.Get<ShopV2ResultDialogController>().Show(null, null, isInbox: true);

    [Visit("shop_v2_purchase_received")]
    private static void Received(PlaySession play)
    {
        var window = play.Get<ShopV2PurchaseReceivedDialog>();
        // The icon and the text are set by hand because no pack is passed to this window.
        window.SetPackIcon("icon/crown");
        window.SetText("shop_vip_result");
        window.Show();
    }

    [Visit("shop_v2_items_result")]
    private static void Items(PlaySession play) =>
        play.Get<ShopV2ItemsResultDialogController>().Show(play.Kit());

    [Visit("shop_v2_horse_result")]
    private static void Pet(PlaySession play) => play.Get<ShopV2PetResultDialogController>().Show(play.Player.Pets.Pets.AllPets);

    [Visit("shop_v2_purchase_complete")]
    private static void Complete(PlaySession play)
    {
        // Combines the kit's items with at most two of the player's own pets, to match the
        // category that announces both. With fewer pets the list is simply shorter.
        play.Get<ShopV2PurchaseCompleteDialog>().Show(
            ShopV2PurchaseResultCategory.PetsAndItems, play.Kit(), [.. play.Player.Pets.Pets.AllPets.Take(2)], play.Pack("pack_kit_3"));
    }

    [Visit("shop_v2_gacha_result")]
    private static void Chest(PlaySession play) => play.Get<ShopV2GachaResultDialogController>().Show(
        "ui_rewarding_head", "", null, play.Kit().Select(
            item => new ShopV2GachaResultModel(item.GetIcon()!, item.GetAmount(), item.GetRarity(), null)));

    [Visit("shop_v2_backpack_item_result")]
    private static void BackpackResult(PlaySession play) =>
        play.Get<ShopV2BackpackItemResultDialogController>()
            .Show((ShopV2BackpackItemModel)play.Pack(Backpack).GetResultItems()[0], false, null);

    /// <summary>
    /// The outcome is written by hand instead of coming from a repair, so changing CalculatedResult
    /// is enough to see the window for another outcome.
    /// </summary>
    [Visit("shop_v2_backpack_repair_result")]
    private static void RepairResult(PlaySession play) => play.Get<ShopV2BackpackRepairResultDialogController>().Show(new()
    {
        BackpackData = new(),
        BackpackDescription = play.References.InventoryStacks["mur_backpack_3_premium_hp"],
        CalculatedResult = ShopV2ItemRepairResult.MovedToPlayerInventory,
    });

    /// <summary>
    /// Makes a context offer that expires 600 seconds, or ten minutes, after the world's present
    /// time. A null result is not caught here and would reach the caller.
    /// </summary>
    private static ShopV2PackModel Offer(PlaySession play) =>
        play.Shop.TryCreateContextOfferPack("offer_first_fall", new() { ExpireTs = play.World.TsNow.Now + 600 })!;
}
