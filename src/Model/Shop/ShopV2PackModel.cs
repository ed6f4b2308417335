/*
 * Wraps the saved record of one pack together with its fixed description. Init starts a listing,
 * SetSold counts sales and may start the cooldown, and Deactivate ends the listing but leaves the
 * sales and timestamps for later checks. The cooldown and expired flags change only when a setter
 * is called or the record is reset, whereas the remaining times and IsExpired() are worked out
 * from the clock at each call. IsAvailableForPurchase brings flags, clock and sales together.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

/// <summary>One pack of the player's shop: whether it is listed, how often it was sold, and its timers. It outlives its listings.</summary>
public sealed partial class ShopV2PackModel
{
    private readonly ShopV2PackData _data;
    private readonly World _world;

    public ShopV2PackModel(ShopV2PackDescription description, ShopV2PackData data, World world)
    {
        Description = description;
        _data = data;
        _world = world;
        // The payments built below receive this pack before its constructor is done, so the
        // description, the record, the world and Offer are set first.
        if (data.OfferData is not null)
            Offer = new ShopV2OfferModel(data.OfferData, description.Id, world);
        Payment = BuildPayment(description.Payment);
        AltPayment = description.AltPayment is { } alternative ? BuildPayment(alternative) : null;
        Validate();
    }

    public event Action? OnWatched;
    public event Action? OnCooldown;
    public event Action? OnExpired;
    public event Action<ShopV2PackModel>? OnSold;
    public event Action? OnAvailabilityChanged;
    public event Action? OnOfferUpdate;

    public ShopV2PackDescription Description { get; }
    public ShopV2Payment Payment { get; }
    public ShopV2Payment? AltPayment { get; }

    /// <summary>What the offer server filled it with.</summary>
    public ShopV2OfferModel? Offer { get; private set; }

    public ShopV2ChainOfferModel? ChainOffer => Description.IsChainOffer ? _world.Player.ChainOffersModel.GetOffer(Description.Id) : null;

    /// <summary>It is listed in its slot.</summary>
    public bool IsActive => _data.IsActive;

    public bool IsWatched => _data.IsWatched;
    public bool IsCooldown => _data.IsCooldown;
    public int SoldAmount => _data.SoldAmount;

    /// <summary>The store product that was chosen for this listing.</summary>
    public string? TransactionId => _data.TransactionId;

    public double ListedTs => _data.ListedTs;
    /// <summary>
    /// Zero means that the expiry timer has not started yet; it matters to GetExpiringTime only
    /// with UseExpirationStartTs.
    /// </summary>
    public double ExpirationStartTs { get => _data.ExpirationStartTs; set => _data.ExpirationStartTs = value; }

    private double Now => _world.TsNow.Now;
    private int SoldInSlot => _world.Player.ShopV2Model.GetSoldInSlot(Description.Slot.Id);

    private ShopV2DiscountTableDescription? DiscountTable =>
        _world.References.ShopV2DiscountTables.GetValueOrDefault(Description.DiscountTableId);

    /// <summary>Lists it anew.</summary>
    public void Init()
    {
        // This has to come first, since it would wipe the values set below.
        Reset();
        _data.ListedTs = Now;
        _data.IsActive = true;
        _data.IsWatched = Description.WatchedOnInit;
        // With a server pay item nothing is stored here, so the baskets are drawn at purchase
        // instead.
        if (Description is { ServerPayItem: null, SelectItemsOnInit: true })
            _data.Items = CalculateBasketItems();
        // Without a discount table this stores 0, and GetDiscount then uses the description's own
        // discount.
        _data.Discount = CalculateDiscount();
    }

    public void Reset()
    {
        _data.ListedTs = _data.BoughtTs = _data.ExpireTs = _data.ExpirationStartTs = 0;
        _data.IsWatched = _data.IsCooldown = _data.IsExpired = _data.IsActive = _data.IsGeneratedDiscount = false;
        _data.SoldAmount = _data.Discount = 0;
        _data.OfferViewId = _data.TransactionId = null;
        _data.Items = [];
        _data.OfferData = null;
    }

    public void Deactivate()
    {
        // Sales, timestamps and items stay, so that the rotation can still ask whether this pack
        // was sold or expired before it lists the pack again.
        _data.IsActive = false;
        _data.OfferData = null;
        Offer = null;
    }

    /// <summary>Counts one sale.</summary>
    public void SetSold()
    {
        // The count has to rise before IsSold is asked below. With a limit of 3 and
        // CooldownAfterSoldAll, the first two sales start no cooldown and the third does.
        _data.SoldAmount++;
        // GetCooldownTime counts from this moment. With a server timer it is left alone here and
        // has to come through SetBoughtTs.
        if (!Description.Payment.IsServerBoughtTimer)
            _data.BoughtTs = Now;
        ChainOffer?.AddStep();
        if (Description.CooldownTimer > 0 && (!Description.CooldownAfterSoldAll || IsSold()))
            SetCooldown(true);
        OnSold?.Invoke(this);
        if (IsSold())
            OnAvailabilityChanged?.Invoke();
    }

    public void SetCooldown(bool value)
    {
        if (_data.IsCooldown == value)
            return;
        _data.IsCooldown = value;
        // After a cooldown the pack counts as not yet looked at, so it can draw attention again.
        if (!value)
            SetWatched(false);
        OnCooldown?.Invoke();
        OnAvailabilityChanged?.Invoke();
    }

    public void SetExpired(bool value)
    {
        if (_data.IsExpired == value)
            return;
        _data.IsExpired = value;
        OnExpired?.Invoke();
        OnAvailabilityChanged?.Invoke();
    }

    public void SetWatched(bool value)
    {
        if (_data.IsWatched == value)
            return;
        _data.IsWatched = value;
        OnWatched?.Invoke();
    }

    /// <summary>
    /// Only the count changes: no event is raised, and BoughtTs and the cooldown stay as they are.
    /// </summary>
    public void ResetSold() => _data.SoldAmount = 0;

    public void SetBoughtTs(double ts) => _data.BoughtTs = ts;

    public void StoreTransactionId(string? transactionId)
    {
        _data.TransactionId = transactionId;
        CacheTransactionProps();
    }

    public int GetRemainingLimit() => Math.Max(0, Description.Limit - SoldAmount);

    /// <summary>
    /// A limit below 1 means that the pack never sells out; GetRemainingLimit returns 0 for such a
    /// pack as well.
    /// </summary>
    public bool IsSold() => Description.Limit >= 1 && SoldAmount >= Description.Limit;

    /// <summary>Seconds left.</summary>
    public double GetCooldownTime() => Math.Max(0, GetTimeLeft(_data.BoughtTs, Description.CooldownTimer));

    /// <summary>Seconds left.</summary>
    public double GetExpiringTime()
    {
        // The sources are tried by rank: the chain offer, an absolute end time, the cooldown of a
        // linked pack, and last the pack's own timer.
        if (ChainOffer is { } chain)
            return chain.GetExpiringTime();
        if (_data.ExpireTs > 0)
            return Math.Max(0, _data.ExpireTs - Now);
        if (Description.LinkExpireTimerToCooldownPackId.Length > 0)
            return _world.Player.ShopV2Model.TryGetPackCooldownTime(Description.LinkExpireTimerToCooldownPackId);
        // A timer that has not started shows its full length, so the pack does not run out while
        // it waits.
        if (Description.UseExpirationStartTs && ExpirationStartTs <= 0)
            return Description.ExpireTimer;
        return Math.Max(0, GetTimeLeft(Description.UseExpirationStartTs ? ExpirationStartTs : ListedTs, Description.ExpireTimer));
    }

    /// <summary>
    /// Without the IsExpiring check, a pack with no timer would have 0 seconds left and count as
    /// expired.
    /// </summary>
    public bool IsExpired() => Description.IsExpiring && GetExpiringTime() <= 0;

    /// <summary>It still waits for the offer server to fill it.</summary>
    public bool IsHangedOffer() => Description.IsRequestedFromServer && Offer is null;

    /// <summary>
    /// For a chain offer the chain alone decides; the pack's own listing, cooldown, expiry and
    /// limit are not consulted.
    /// </summary>
    public bool IsAvailableForPurchase() => ChainOffer is { } chain
        ? chain.IsActive && !chain.IsPackBought(this)
        : IsActive && !IsHangedOffer() && !IsCooldown && !IsExpired() && !IsSold();

    /// <summary>In percent.</summary>
    public int GetDiscount() =>
        Offer?.GetDiscount() ?? (DiscountTable is not null || _data.IsGeneratedDiscount ? _data.Discount : Description.Discount);

    /// <summary>
    /// Free and ad packs show the badge without any discount, unless they are subscriptions. Others
    /// need a discount other than zero and, if the server fills them, an offer that has arrived.
    /// </summary>
    public bool IsDiscountBadgeVisible() =>
        Description.BonusAmount < 1 && (Description.Payment.IsFreeOrAds ? !Payment.IsSubscription : GetDiscount() != 0 && !IsHangedOffer());

    public string GetOfferViewId() => string.IsNullOrEmpty(_data.OfferViewId) ? Description.OfferViewId : _data.OfferViewId;

    public Dictionary<string, string> GetOfferAnalyticsData(bool isBought) =>
        Offer is not null && _data.OfferData is { } offerData
            ? Offer.Analytics.GetAppsFlyerEventData(GetPotentialItems(), offerData, isBought, TransactionId)
            : [];

    internal void CacheTransactionProps()
    {
        Payment.CacheTransactionProps();
        AltPayment?.CacheTransactionProps();
    }

    /// <summary>
    /// With start 1000, duration 60 and now 1020, 40 seconds are left. At 990 the sum would be 70,
    /// so it is capped at 60; at 1070 it is -10, which the callers raise to 0.
    /// </summary>
    private double GetTimeLeft(double startTs, double duration) => Math.Min(duration, startTs + duration - Now);

    /// <summary>
    /// If the factory returns null for this description, the plain ShopV2Payment is used.
    /// </summary>
    private ShopV2Payment BuildPayment(ShopV2PaymentDescription payment) =>
        _world.Providers.ShopV2PaymentFactory.BuildPayment(payment, this, _world) ?? new ShopV2Payment(this, payment, _world);

    private int CalculateDiscount() => DiscountTable?.CreateDiscount(ShopV2BasketDescription.Tier, SoldInSlot, _world.Randoms) ?? 0;

    /// <summary>Fits the record to design data that changed since it was saved. A discount that an offer promised stays.</summary>
    private void Validate()
    {
        // Items stored while the pack still had SelectItemsOnInit must not outlast that setting.
        if (!Description.SelectItemsOnInit)
            _data.Items.Clear();
        // A zero discount is not drawn again. If the table is gone, the null result also differs
        // from true, and CalculateDiscount then sets 0.
        if (_data.Discount != 0
            && !_data.IsGeneratedDiscount
            && DiscountTable?.ValidateDiscount(ShopV2BasketDescription.Tier, SoldInSlot, _data.Discount) != true)
            _data.Discount = CalculateDiscount();
    }
}
