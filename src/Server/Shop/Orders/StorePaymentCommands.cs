/*
 * Binds each payment command to the key of the store that is asked. The base class builds a claim
 * from the request; StoreOrders looks the key up among the web stores, then the other stores, then
 * falls back to test orders if the server accepts them. Only a paid order that is claimed for the
 * first time reaches Grant. A key that finds nobody to ask makes the command answer "error".
 */
using Murvel.Shared.Network;

namespace Murvel.Server.Shop;

// The stores differ only in who is asked about an order.

public sealed class TransactionPayCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay, "gpgs");

public sealed class TransactionIosPayCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_ios_pay, "ios");

public sealed class TransactionPayIranCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_iran, "iran");

public sealed class TransactionPayMyketCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_myket, "myket");

public sealed class TransactionPayAmazonCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_amazon, "amazon");

public sealed class TransactionPaySamsungCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_samsung, "samsung");

public sealed class TransactionPayHuaweiCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_huawei, "huawei");

public sealed class TransactionPaySteamCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_steam, "steam");

/// <summary>
/// The key has to be the one that TransactionXsollaStartCommand uses: the checkout is stored under
/// it, and the pay item of the begun order is looked up by it.
/// </summary>
public sealed class TransactionPayXsollaCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_xsolla, WebStores.Xsolla);

public sealed class TransactionPayAghanimCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_aghanim, WebStores.Aghanim);

public sealed class TransactionPayYandexCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_yandex, "yandex");

public sealed class TransactionPayRuStoreCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_rustore, WebStores.RuStore);

/// <summary>
/// The key differs from the command's name here; the server's options are searched by the key.
/// </summary>
public sealed class TransactionPayOkCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_odnoklassniki, "ok");

public sealed class TransactionPayVkCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_vk, "vk");

public sealed class TransactionPayUwpCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_pay_uwp, "uwp");

/// <summary>The test store's.</summary>
public sealed class TransactionDiagPayCommand(StoreOrders orders) : PurchaseCommand(orders, CommandType.transaction_diag_pay, "diag");

/// <summary>
/// Shares its key with TransactionPayCommand, so both ask the same store and claim orders under the
/// same name. The difference is in Grant, which starts a subscription instead of calling
/// Purchases.Deliver.
/// </summary>
public sealed class SubscriptionPayGpgsCommand(StoreOrders orders) : SubscriptionCommand(orders, CommandType.subscription_pay_gpgs, "gpgs");

public sealed class SubscriptionPayIosCommand(StoreOrders orders) : SubscriptionCommand(orders, CommandType.subscription_pay_ios, "ios");
