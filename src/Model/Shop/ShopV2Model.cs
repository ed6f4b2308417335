using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Shop;

/// <summary>The player's shop: every pack that it has ever listed, their ageing, and the count of sales.</summary>
public sealed partial class ShopV2Model
{
    internal const string LogTag = "#ShopV2# ";

    private readonly World _world;
    private readonly ShopV2Data _data;
    private readonly OrderedDictionary<string, ShopV2PackModel> _packs = [];
    private readonly List<ShopV2PackModel> _packsToRemove = [];
    private readonly ShopV2IntentsModel _intents;
    private readonly ShopV2PackRotation _rotation;
    private bool _isInitialized;

    public ShopV2Model(ShopV2Data data, World world)
    {
        _data = data;
        _world = world;
        Offers = new ShopV2ServerOffersModel(data.OfferLogs, world);
        Tabs = new ShopV2TabsModel(data.Tabs, world);
        BuildingCollections = new ShopV2BuildingCollectionsModel(world);
        _intents = new ShopV2IntentsModel(data.IntentStacks, world);
        _rotation = new ShopV2PackRotation(this, world);
        AbandonedCart = new ShopV2AbandonedCartModel(data.AbandonedCart);
        WebShop = new ShopV2WebShopModel(world);
        SaleBadge = new ShopV2SaleBadgeModel(data, world);
    }

    public event Action? OnWatched;
    public event Action? OnPopulated;
    public event Action<ShopV2PackModel>? OnOfferAdded;

    /// <summary>With the kiosk's id.</summary>
    public event Action<string>? OnKioskPopulated;

    public event Action<ShopV2PackModel>? OnSold;

    public ShopV2ServerOffersModel Offers { get; }
    public ShopV2TabsModel Tabs { get; }
    public ShopV2BuildingCollectionsModel BuildingCollections { get; }
    public ShopV2AbandonedCartModel AbandonedCart { get; }
    public ShopV2WebShopModel WebShop { get; }
    public ShopV2SaleBadgeModel SaleBadge { get; }

    /// <summary>The player has had another pack drawn since the game started, and knows what the buttons for that do.</summary>
    public bool RerolledOnce { get; private set; }

    private References References => _world.References;

    /// <summary>Brings back the saved packs, once the client's payments are there. It lists no new ones.</summary>
    public void Init()
    {
        _intents.Init();
        _data.Packs.RemoveWhere(id => !References.ShopV2Packs.ContainsKey(id));
        foreach (var (id, record) in _data.Packs)
            AddPack(References.ShopV2Packs[id], record);
        _world.Tutorial.OnHardTutorialFinish += PopulatePacks;
        _isInitialized = true;
    }

    public void PopulatePacks()
    {
        // Until the saved packs are back, their slots would look empty.
        if (!_isInitialized)
            return;
        bool isFirst = _packs.Count == 0;
        _rotation.Populate();
        Offers.RequestOffers();
        if (isFirst)
            SetWatchedEverything();
        OnPopulated?.Invoke();
    }

    /// <summary>Ages all packs, listed or not.</summary>
    public void Update()
    {
        _packsToRemove.Clear();
        for (int i = 0; i < _packs.Count; i++)
            Age(_packs.GetAt(i).Value);
        foreach (var pack in _packsToRemove)
        {
            DeactivatePack(pack);
            _rotation.PopulateAfterExpired(pack);
        }
        if (_packsToRemove.Count > 0)
            OnPopulated?.Invoke();
    }

    /// <summary>Lists a pack, afresh if it is listed already. Null if the design data lacks it.</summary>
    public ShopV2PackModel? TryCreateAndAddNewPack(string packId)
    {
        if (!_packs.TryGetValue(packId, out var pack))
        {
            if (!References.ShopV2Packs.TryGetValue(packId, out var description))
            {
                GameLog.Warning($"Shop pack {packId} not found, skipping");
                return null;
            }
            pack = AddPack(description, _data.Packs.GetOrCreate(packId));
        }
        if (pack.IsActive)
            DeactivatePack(pack);
        _data.Slots.GetOrCreate(pack.Description.Slot.Id).LastShownPackId = packId;
        pack.Init();
        Log(pack, "created");
        return pack;
    }

    public void DeactivatePack(ShopV2PackModel pack)
    {
        Log(pack, "removed");
        pack.Deactivate();
    }

    public void RerollPack(ShopV2PackModel pack)
    {
        RerolledOnce = true;
        _rotation.RerollPack(pack);
        OnPopulated?.Invoke();
    }

    public ShopV2PackModel? GetOrCreatePackForCharacterKiosk(string kioskId)
    {
        _rotation.PopulateKiosk(kioskId);
        OnKioskPopulated?.Invoke(kioskId);
        return GetActivePackForCharacterKiosk(kioskId);
    }

    /// <summary>Forgets all that was listed and sold on a tab.</summary>
    public void ResetTab(string tabId)
    {
        Tabs.GetTab(tabId)?.TransactionsCount = 0;
        foreach (var slot in GetSlots(tabId))
            _data.Slots.Remove(slot.Id);
        foreach (var pack in _packs.Values.Where(pack => pack.Description.Slot.Tab.Id == tabId))
        {
            if (pack.IsActive)
                DeactivatePack(pack);
            pack.Reset();
        }
    }

    public void SetWatchedEverything()
    {
        foreach (var pack in _packs.Values)
            pack.SetWatched(true);
    }

    public void ProcessPlayerBecomePayer() => PopulatePacks();

    /// <summary>A store is ready, so prices can be read.</summary>
    public void ProcessPurchaseManagerInitialized()
    {
        foreach (var pack in _packs.Values)
            pack.CacheTransactionProps();
    }

    /// <summary>Lists the packs of a chain, choosing them first if that hasn't been done. Steps count from 1.</summary>
    public bool TryCreateChainOfferSteps(
        ShopV2ChainOfferData offerData, ShopV2ChainOfferDescription description, out Dictionary<int, ChainOfferStepModel> steps)
    {
        steps = [];
        if (offerData.Packs is null || offerData.Packs.Count < description.Steps.Count
            || !offerData.Packs.TrueForAll(References.ShopV2Packs.ContainsKey))
        {
            offerData.Packs = [];
            foreach (var step in description.Steps)
            {
                if (step.Packs.FirstOrDefault(pack => _rotation.CheckStatus(pack, checkToAdd: false)) is not { } chosen)
                    return false;
                offerData.Packs.Add(chosen.Id);
            }
        }
        foreach (var (packId, step) in offerData.Packs.Zip(description.Steps))
        {
            if (TryCreateAndAddNewPack(packId) is not { } pack)
                return false;
            steps.Add(steps.Count + 1, new ChainOfferStepModel(pack, step));
        }
        return true;
    }

    private ShopV2PackModel AddPack(ShopV2PackDescription description, ShopV2PackData record)
    {
        var pack = new ShopV2PackModel(description, record, _world);
        _packs.Add(description.Id, pack);
        pack.OnWatched += () => OnWatched?.Invoke();
        pack.OnSold += OnPackSold;

        // For good: a payment may be confirmed after its pack has left the shop, and is owed its goods all the same.
        pack.Payment.NonTransactionPaymentComplete += ApplyNonTransaction;
        pack.AltPayment?.NonTransactionPaymentComplete += ApplyNonTransaction;
        return pack;
    }

    private void Age(ShopV2PackModel pack)
    {
        var description = pack.Description;
        if (pack.IsExpired())
        {
            pack.SetExpired(true);
            if (pack.IsActive && description.IsRemovedWhenExpired)
                _packsToRemove.Add(pack);
            if (description.ReuseSold && pack.IsSold())
                pack.ResetSold();
        }
        if (pack.IsCooldown && pack.GetCooldownTime() <= 0)
        {
            // The limit first, so that whoever hears of the cooldown's end finds the pack for sale.
            if (description.CooldownAfterSoldAll)
                pack.ResetSold();
            pack.SetCooldown(false);
        }
    }

    private void OnPackSold(ShopV2PackModel pack)
    {
        var slot = pack.Description.Slot;
        _data.Slots.GetOrCreate(slot.Id).SoldAmount++;
        if (!string.IsNullOrEmpty(pack.Payment.TransactionId))
        {
            Tabs.GetTab(slot.Tab.Id)?.TransactionsCount += 1;
            foreach (var waiting in GetActualPacks().Where(other => other.Description.UseExpirationStartTs && other.ExpirationStartTs <= 0))
                waiting.ExpirationStartTs = _world.TsNow.Now;
        }
        if (pack.Description.Type == ShopV2PackType.FirstBuy)
            _data.FboSold = true;
        Offers.OnPackSold(pack);
        OnSold?.Invoke(pack);
        if (slot.UpdateAfterSold)
            PopulatePacks();
    }

    private void Log(ShopV2PackModel pack, string what)
    {
        if (_world.Providers.Debug.LogShopV2)
            GameLog.Info($"{LogTag}Pack {pack.Description.Id} is {what}");
    }
}
