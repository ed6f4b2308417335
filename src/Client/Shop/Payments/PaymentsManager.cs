using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>
/// The one way to buy with real money. It owns the store, keeps the one purchase that the player waits for, and brings every paid order
/// to the game's server, which grants the goods. A build without a store, as the desktop's, sells nothing here.
/// </summary>
public sealed partial class PaymentsManager : ManagerBase, IBrkStoreListener
{
    /// <summary>Frames for which the stores wait for the country in which the player pays.</summary>
    private const int LongestWaitForCountry = 30;

    private GameManager _manager = null!;
    private Routine? _starting;
    private BrkBaseStore? _primaryStore;
    private BrkBaseStore? _altStore;

    public event Action? OnInitializedComplete;

    public bool HasStore => _primaryStore is not null;

    /// <summary>Tells where the player pays, for as much as the device knows.</summary>
    public BillingCountryDetector BillingCountry { get; private set; } = null!;

    /// <summary>Players of some countries can't pay in the platform's store.</summary>
    private bool EnabledXsolla()
    {
        if (_manager.UserPersonalConfig is not { } config)
            return false;
        var settings = _manager.Settings;
        Stage.Log.Info($"[Xsolla] Player country '{config.Country}'. Social '{settings.ConfiguredSocialType}' ");
        return settings is { Platform: SocialPlatform.Android, ConfiguredSocialType: TypeSocial.GPGS }
            && config.Country is { } country && _manager.ServerConfig.XsollaStoreEnabled.Contains(country);
    }

    /// <summary>Where there is no store, a Windows build still has something to show in a price's place.</summary>
    private static bool HasSamplePrices => OperatingSystem.IsWindows();

    /// <summary>Null between two games.</summary>
    private Player? Player => _manager.Player;

    /// <summary>The stores are started some frames later, when the world exists.</summary>
    public void Init(GameManager manager)
    {
        _manager = manager;
        BillingCountry ??= new BillingCountryDetector(manager);
        BillingCountry.Prefetch();
        CreateStores(manager.References!);
        _starting?.Stop();
        _starting = Run(StartStores());
    }

    /// <summary>The store stays for the next game.</summary>
    public void Dispose() => _awaitingState = null;

    /// <param name="isPrimary">False for the hub's store, which some players have beside the build's own.</param>
    public BrkBaseStore? GetStore(bool isPrimary = true) => isPrimary ? _primaryStore : _altStore;

    public BrkStoreProduct? GetProduct(string id, bool isPrimaryStore = true) => GetStore(isPrimaryStore)?.GetProduct(id);

    public double GetItemPrice(string id, bool isPrimaryStore = true) => GetStore(isPrimaryStore)?.GetItemPrice(id) ?? (HasSamplePrices ? 1.99 : 0);

    public string GetItemPriceCurrencyCode(string id, bool isPrimaryStore = true) =>
        GetStore(isPrimaryStore)?.GetItemPriceCurrencyCode(id) ?? (HasSamplePrices ? "$" : string.Empty);

    public string GetItemLocalizedPrice(string id, bool isPrimaryStore = true) =>
        GetStore(isPrimaryStore)?.GetItemLocalizedPrice(id) ?? (HasSamplePrices ? "$1.99" : string.Empty);

    public ShopV2AnalyticsContext? GetProductAnalyticsContext(string productId) => Awaited(productId)?.AnalyticsContext;

    public bool IsSubscriptionActive(string productId) =>
        _primaryStore?.GetProduct(productId) is { Type: BrkStoreProductType.Subscription } product
        && _primaryStore.GetSubscriptionInfo(product).IsActive;

    /// <summary>Has the store report its purchases again, and sends the subscriptions among them that the server doesn't know.</summary>
    public void RestoreSubscriptions(Action completeCallback)
    {
        if (!_manager.SubscriptionManager.IsAvailableOnPlatform || _primaryStore is not { IsInitialized: true } store || Player is not { } player)
        {
            completeCallback();
            return;
        }

        Log("restore subscriptions");
        store.ForceRestoreTransactions(() => _manager.SubscriptionManager.LoadStates(() =>
        {
            OnSubscriptionsLoaded(store, player.ShopV2Model);
            completeCallback();
        }));
    }

    void IBrkStoreListener.OnInitializeCompleted(BrkBaseStore store) => _manager.DispatchToMainThreadIfNeeded(() => StartSelling(store));

    void IBrkStoreListener.OnInitializeFailed(BrkBaseStore store, string errorMessage) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        Stage.Log.Error(
            $"PaymentsManager: OnInitializeFailed isPrimary:{store.IsPrimaryStore}, "
            + $"InitializationFailureReason: {BrkStorePurchaseFailureReason.PurchasingUnavailable}, message: {errorMessage}");
        if (!store.HasInitAttempts() || store.IsInitialized)
            return;

        Stage.Log.Info($"Will retry to initialize store, attempt #{store.GetInitAttempt()}");
        _manager.DeferredCall(1, () => store.Initialize(this, store.IsPrimaryStore));
    });

    protected override void OnQuit()
    {
        _primaryStore?.FreeDomain();
        _altStore?.FreeDomain();
    }

    /// <summary>They stay as long as the application.</summary>
    private void CreateStores(References design)
    {
        var (transactions, subscriptions) = (design.GetShopV2Transactions(), design.GetShopV2Subscriptions());
        Stage.Log.Info($"PaymentsManager: Init products count:{transactions.Count} store == null:{_primaryStore is null}");
        _primaryStore ??= CreatePrimaryStore(transactions, subscriptions);
        if (_altStore is not null || !IsAghanimMultistoreSupported(design))
            return;
        Stage.Log.Info("PaymentsManager: Init BrackmorHub Alt Store");
        _altStore = new PlatformStore(new AghanimShopImpl(_manager), transactions, subscriptions);
    }

    /// <summary>Players of some platforms and countries may pay on the hub's pages, too.</summary>
    private bool IsAghanimMultistoreSupported(References design) =>
        design.ShopV2BrackmorHub.IsMultistoreAvailable(_manager.Settings.ConfigurationPlatform, _manager.UserPersonalConfig?.Country);

    /// <returns>None if the build sells nothing for real money.</returns>
    private BrkBaseStore? CreatePrimaryStore(IReadOnlyList<string> transactions, IReadOnlyList<string> subscriptions)
    {
        if (EnabledXsolla())
            return new PlatformStore(new XsollaStoreImpl(_manager), transactions, subscriptions);
        if (_manager.Settings is { Outside.StoreController: { } platform, ConfiguredSocialType: TypeSocial.GameCenter or TypeSocial.GPGS or TypeSocial.Macos })
            return new IapStore(_manager, platform, transactions, subscriptions);
        return TolvoStoreImplFactory.Create(_manager) is { } shop ? new PlatformStore(shop, transactions, subscriptions) : null;
    }

    private IEnumerator StartStores()
    {
        yield return null;
        for (var frame = 0; frame < LongestWaitForCountry && !BillingCountry.IsFetched; frame++)
            yield return null;
        Start(_primaryStore, isPrimary: true);
        Start(_altStore, isPrimary: false);
    }

    private void Start(BrkBaseStore? store, bool isPrimary)
    {
        if (Player is null)
            return;

        if (store is { IsInitialized: true })
            StartSelling(store);
        else if (store is not null && store.HasInitAttempts())
            store.Initialize(this, isPrimary);
    }

    /// <summary>Once for each game.</summary>
    private void StartSelling(BrkBaseStore store)
    {
        if (Player is not { } player)
            return;

        Stage.Log.Info("PaymentsManager: " + (store.IsPrimaryStore ? "OnInitialized: PASS" : $"OnAltStoreInitialized {store.StoreType}"));
        if (store.ShouldRestoreTransactionsAfterInit(_manager.Settings.ConfiguredSocialType))
            RestoreTransactions(store, player.ShopV2Model);

        if (store.IsPrimaryStore)
        {
            _manager.TransactionManager.WaitForGetRemoteTransactionsIfNeeded(remote => ReportUnusedPurchases(store, remote, player.ShopV2Model));
            _manager.SubscriptionManager.LoadStates(() => AcknowledgeSubscriptions(store, player));
        }

        player.ShopV2Model.ProcessPurchaseManagerInitialized();
        if (store.IsPrimaryStore)
            OnInitializedComplete?.Invoke();
    }

    /// <summary>Analytics don't know yet what was paid on a web page while the game was closed.</summary>
    private void ReportUnusedPurchases(BrkBaseStore store, RemoteTransactions remote, ShopV2Model shop)
    {
        var unused = remote.AcquireTrackUnusedTransactionsOnAppStartForXsolla();
        if (store.StoreType != BrkStoreType.Xsolla)
            return;

        foreach (var id in unused)
        {
            if (store.GetProduct(id) is { } product)
                SendAnalytics(store.CreateUnaskedRequest(product, shop));
            else
                Stage.Log.Error($"[Xsolla] Not found product '{id}' for analytics");
        }
    }

    private void RestoreTransactions(BrkBaseStore store, ShopV2Model shop)
    {
        var purchases = store.GetPurchasesToRestore(BrkStoreProductType.Consumable, shop);
        if (purchases.Count == 0)
            return;

        Stage.Log.Info("try restore transaction:\n" + string.Join('\n', purchases.Select(purchase => purchase.ProductId)));
        purchases.ForEach(SendTransactionRequest);

        _manager.BugReporting.CreateUserReport("#shop_restore_transactions", $"try to restore {purchases.Count} purchases");
    }

    /// <summary>Google refunds a subscription that the game never confirms.</summary>
    private void AcknowledgeSubscriptions(BrkBaseStore store, Player player)
    {
        Stage.Log.Info("subscription states loaded");
        if (!_manager.SubscriptionManager.ShouldCheckAcknowledge())
            return;

        try
        {
            foreach (var state in _manager.SubscriptionManager.GetStates().Where(state => !state.IsAcknowledged))
            {
                if (store.GetProduct(state.ProductId) is not { } product)
                    continue;

                store.FinishPurchase(store.CreateUnaskedRequest(product, player.ShopV2Model));
                Stage.Log.Info("make subscription aknowledged. id:" + state.ProductId);
            }
        }
        catch (Exception e) // An outside store may fail in any way; the next start tries again.
        {
            Stage.Log.Error($"Exception occured due acknowledge subscriptions:{e}");
        }
    }

    /// <summary>Sends the subscriptions that the store knows as bought and the server doesn't.</summary>
    private void OnSubscriptionsLoaded(BrkBaseStore store, ShopV2Model shop)
    {
        foreach (var id in _manager.References!.GetShopV2Subscriptions())
        {
            if (store.GetProduct(id) is not { } product)
                Stage.Log.Error("Unavailable subscription product! id:" + id);
            else if (product.Type != BrkStoreProductType.Subscription)
                Stage.Log.Error($"invalid product type! actual:{product.Type}, expected:subscription");
        }

        var unknown = store.GetPurchasesToRestore(BrkStoreProductType.Subscription, shop)
            .FindAll(request => _manager.SubscriptionManager.GetState(request.ProductId) is null);
        Stage.Log.Info($"unknown subs count:{unknown.Count}");
        unknown.ForEach(SendTransactionRequest);
    }
}
