using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Panels;

/// <summary>Opens the windows of the services of others, and decides how those answer.</summary>
public sealed class ServicesPanel(GameManager game, DeveloperServices services) : IDebugPanel
{
    /// <summary>
    /// Counts the web orders of this panel, so that each gets an id of its own.
    /// </summary>
    private int _orders;

    public string Name => "services";

    public void Draw(PanelGui gui)
    {
        // The calls below use the running world and player, so nothing is drawn until loading is
        // complete and a world exists.
        if (game is not { LoadCompleted: true, World: not null })
            return;

        gui.Label("store");
        using (gui.Row())
        {
            DrawPack(gui, "buy donuts", "pack_donuts_300");
            // The tick is derived from Failure: ticked writes PaymentDeclined on each pass,
            // whatever reason stood there before, and unticked clears it.
            services.Store.Failure = gui.Toggle("it refuses", services.Store.Failure is not null) ? BrkStorePurchaseFailureReason.PaymentDeclined : null;
        }

        gui.Label("adverts");
        using (gui.Row())
        {
            DrawPack(gui, "watch one", "pack_advert");
            services.Adverts!.IsEmpty = gui.Toggle("there is none", services.Adverts.IsEmpty);
        }

        DrawPack(gui, "offerwall", "pack_offerwall");
        var development = game.Settings.Development;
        development.TestClanConnectionLag = gui.Toggle("the clan server stalls", development.TestClanConnectionLag);
        gui.Label("offers and orders");
        if (gui.Button("personal offer"))
            game.ServerOfferManager?.TryShowPersonalOffer("workbench_upgrade");
        if (gui.Button("offer for an advert"))
            game.ServerOfferManager?.TryShowVideoAdsOffer(static _ => { }, "services");
        if (gui.Button("sample player for offers"))
            game.ServerOfferManager?.SendOfferParams();
        if (gui.Button("order on the web site"))
            Order();
        if (gui.Button("exchange gold for donuts"))
            Exchange(game.RunningWorld, "pack_donuts_50");
        gui.Label("accounts and support");
        if (gui.Button("message"))
            game.SystemMessageDialog.ShowForTestPurposes("Services", "This is how a message looks.", null);
        if (gui.Button("sign in"))
            game.DialogsManager.Get<SettingsAccountDialog>()?.Show();
        if (gui.Button("begin anew"))
            game.DialogsManager.Get<DeleteAccountConfirmationDialog>()?.Show(DeleteAccountDialogState.ResetProgress);
        if (gui.Button("notice before the end"))
            game.DialogsManager.Get<NotifyAndQuitDialog>()?.Show();
        if (gui.Button("consent"))
            game.DialogsManager.Get<ConsentDialog>()?.Show(static _ => { });
        if (gui.Button("review"))
            game.DialogsManager.Get<ReviewDialogController>()?.Show();
        if (gui.Button("survey"))
            game.DialogsManager.Get<QuestionnaireDialog>()?.Show();
        if (gui.Button("survey again"))
            game.QuestionnaireManager.ClearQuestionnaireStatus();
        if (gui.Button("a meal for an advert"))
            game.DialogsManager.Get<RestoreHungerOrThirstDialog>()?.Show();
        if (gui.Button("report a fault"))
            game.DialogsManager.Get<BugReportDialog>()?.CreateReport();
        // Stays on screen for as long as the services hold a ticket.
        if (services.Ticket is { } ticket)
            gui.Label($"{ticket.Subject}\n{ticket.Comment}");
        using (gui.Row())
        {
            if (gui.Button("update has arrived"))
                game.DialogsManager.Get<UpdateGameDialogController>()?.Show(success: true);
            if (gui.Button("save was migrated"))
                Compensate(game.RunningPlayer);
        }

        gui.Label($"attribution: {game.AnalyticsManager.Mediasource}, {game.AnalyticsManager.ConversionType}");
    }

    /// <summary>
    /// The button comes first in the condition, so the shop is searched on a click and not on each
    /// pass. An existing pack is preferred; failing that one is created and added, and if that
    /// yields null too, no dialog opens.
    /// </summary>
    private void DrawPack(PanelGui gui, string text, string packId)
    {
        if (gui.Button(text) && game.Player?.ShopV2Model is { } shop
            && (shop.GetActualPackOrNull(packId) ?? shop.TryCreateAndAddNewPack(packId)) is { } pack)
            ShopV2Dialog.ShowPackDialog(game, pack, "services", "");
    }

    /// <summary>As if an update had taken something away.</summary>
    private void Compensate(Player player)
    {
        // The same key marks the notification and the inbox item, which ties the gift to its
        // migration. Both are stored before the dialog is shown.
        const string Migration = "developers";
        player.PostMigrationNotifications[Migration] = new PostMigrationNotificationData();
        player.ShopInbox.Add("mur_tools_murdice_2", 2, null, ShopV2InboxItemType.Compensation, migrationId: Migration);
        game.DialogsManager.Get<CompensationDialog>()?.Show();
    }

    /// <summary>Without the shop's windows.</summary>
    private void Exchange(World world, string packId)
    {
        // Unlike DrawPack this creates no pack: if the player lacks it, the exchange ends here.
        if (world.Player.ShopV2Model.GetActualPackOrNull(packId) is not { } pack)
            return;
        // The id takes the clock's whole part: 1700.8 gives services_1700.
        var exchange = new GoldExchangeTransactionData
        {
            TransactionId = $"services_{(long)game.TsNow.Now}",
            Item = new GoldShopItemData { ShopItemId = packId, AnalyticsItem = "services", AnalyticsSubItem = packId },
        };
        // The items are not given here but in the callback handed to PayItem, so they depend on
        // the payment. The callback uses the pack found above and does not search again.
        game.GoldShopManager.PayItem(exchange, () => ShopV2PackModel.ApplyItems(pack, pack.GetResultItems(), world), onError: null);
    }

    /// <summary>The player has bought donuts there.</summary>
    private void Order()
    {
        // The counter goes up before use, so the first order ends in _1 and the next in _2. The
        // order is placed before the shop is asked for its state, so that the reply can include
        // it.
        services.Operate(game, "web_shop", ("uid", game.PlayerUid), ("id", $"{game.PlayerUid}_{++_orders}"), ("packs", "pack_donuts_300"));
        game.WebShop?.TryRequestState(force: true);
    }
}
