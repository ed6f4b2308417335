/*
 * Lays out a row of cards for a list of packs and keeps the cards for later use. UpdateContent
 * sorts and cuts the list, then ShowPacks hides cards that no longer fit and finds a card for each
 * pack: the one that shows it already, else a free one, else a copy of a template. A card is free
 * when its Pack is null. Init has to come before any content, since new cards are given the
 * Manager.
 */
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Pools;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A row of cards, each of the kind that suits its pack. Cards are made as they are needed, and used again.</summary>
public class ShopV2PacksListController : ControllerBase
{
    private readonly List<ShopV2PackController> _packs = [];

    [Authored] private SceneObject _packsRoot;
    [Authored] private ShopV2PackController[] _packTemplates = [];

    /// <summary>0 for no limit.</summary>
    [Authored] private int _packsLimitCount;
    [Authored] private bool _orderByExpiration;
    [Authored] private bool _orderByPriority;

    protected GameManager Manager { get; private set; } = null!;

    public virtual void Init(GameManager manager) => Manager = manager;

    public void Dispose() => _packs.ForEach(static card => card.Dispose());

    public bool CanShow(ShopV2PackModel pack) => _packTemplates.Any(card => card.IsSuitable(pack));

    /// <param name="isAdOffer">The packs stand in for an advert.</param>
    public void UpdateContent(IEnumerable<ShopV2PackModel> packs, ShopV2PacksListAnalyticsContext source, bool isAdOffer = false) =>
        ShowPacks(FilterActualPacks(packs), pack => new ShopV2AnalyticsContext(source.Via, source.SubVia, pack, isAdOffer));

    /// <summary>
    /// Goes by the place on screen, as _packs keeps the order in which cards were made. Null if no
    /// card holds a pack.
    /// </summary>
    public ShopV2PackController? GetFirstActivePack() =>
        _packs.Where(static card => card.Pack is not null).MinBy(static card => card.Owner.Index);

    public virtual void OnHide() => _packs.ForEach(static card => card.Hide());

    protected virtual void ShowPacks(List<ShopV2PackModel> packs, Func<ShopV2PackModel, ShopV2AnalyticsContext> createContext)
    {
        // A card goes even if its pack is still listed but no longer suits it, because the lookup
        // by pack below doesn't test that again.
        foreach (var card in _packs.Where(card => card.Pack is { } shown && !(packs.Contains(shown) && card.IsSuitable(shown))))
            card.Hide();
        foreach (var pack in packs)
        {
            if (GetOrCreatePackController(pack) is not { } card)
                continue;
            // Each card in turn is put at the end, so the row follows the order of the packs,
            // whichever cards are reused.
            card.Owner.Index = _packsRoot.Children.Count;
            card.Setup(pack, createContext(pack));
        }
    }

    private List<ShopV2PackModel> FilterActualPacks(IEnumerable<ShopV2PackModel> packs)
    {
        if (_orderByExpiration)
            packs = packs.OrderBy(static pack => pack.GetExpiringTime());
        // The sort is stable, so with both flags set, expiry decides between equal priorities:
        // priorities 1, 2, 2 that expire at 10, 30, 20 come out as 20, 30, 10.
        if (_orderByPriority)
            packs = packs.OrderByDescending(static pack => pack.Description.PriorityOrder);
        // Cut only after sorting, so that the limit drops the last in order.
        return [.. _packsLimitCount > 0 ? packs.Take(_packsLimitCount) : packs];
    }

    private ShopV2PackController? GetOrCreatePackController(ShopV2PackModel pack)
    {
        if ((_packs.Find(card => card.Pack == pack) ?? _packs.Find(card => card.Pack is null && card.IsSuitable(pack))) is { } known)
            return known;
        // The first suitable template in the array wins. Without one the error is logged and
        // ShowPacks skips the pack.
        if (_packTemplates.FirstOrDefault(card => card.IsSuitable(pack))?.Copy(_packsRoot) is not { } created)
        {
            Stage.Log.Error($"Pack controller not found {pack.Description.Type}", this);
            return null;
        }

        created.Init(Manager);
        _packs.Add(created);
        return created;
    }
}
