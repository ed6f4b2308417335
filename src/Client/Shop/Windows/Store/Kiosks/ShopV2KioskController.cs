/*
 * Feeds a list with the packs of one kiosk's slots while it is wanted and allowed. SetVisible is
 * the centre: it stores the wish, drops the old subscriptions and either hides the list or
 * subscribes again and refreshes. A new kiosk, a change of the challenge and the host panel all
 * lead back to it. Init has to come first, because it supplies the world and the list.
 */
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>Shows the packs of some slots outside the shop. It keeps out of the way of the canyon challenge.</summary>
public sealed class ShopV2KioskController : ControllerBase
{
    /// <summary>
    /// Filled only while the packs are shown, so its count also tells whether they are.
    /// </summary>
    private readonly Subscriptions _following = new();

    [Authored] private ShopV2PacksListController _packsList;
    [Authored] private bool _filterOffersByLocation;

    /// <summary>It comes and goes with the panel that it lies in, without being asked.</summary>
    [Authored] private bool _followsHost;

    private World _world = null!;
    private ShopV2KioskDescription? _description;
    private LadderCanyonChallengeModel? _challenge;
    /// <summary>
    /// What was last asked for, kept even while the challenge hides the packs, so that they can
    /// return by themselves.
    /// </summary>
    private bool _requestedIsVisible;
    private bool _isStale;

    /// <param name="kioskId">Without one it shows nothing.</param>
    public void Init(GameManager manager, string? kioskId)
    {
        _world = manager.RunningWorld;
        _packsList.Init(manager);
        _challenge = manager.LadderManager.CanyonLadderManager.Model;
        SetKiosk(kioskId);
        Listen(_challenge, nameof(LadderCanyonChallengeModel.OnStateChanged), () => SetVisible(_requestedIsVisible));
    }

    public void Dispose()
    {
        // Hiding uses the list, so it comes before the list is disposed of.
        SetVisible(false);
        EndListening();
        _packsList.Dispose();
    }

    public void SetKiosk(string? kioskId)
    {
        // An empty id changes nothing: a kiosk set earlier stays.
        if (string.IsNullOrEmpty(kioskId))
            return;
        _description = _world.References.ShopV2Kiosks[kioskId];
        SetVisible(_requestedIsVisible);
    }

    public void SetVisible(bool isVisible)
    {
        _requestedIsVisible = isVisible;
        // Ended first, so that repeated calls don't leave an event with two handlers.
        _following.End();
        if (!isVisible || _description is null
            || (_challenge is { IsChallengeStarted: true } && _world.Player.CanyonChallengeModel.IsPlayerAtLocation))
        {
            _packsList.OnHide();
            return;
        }

        var shop = _world.Player.ShopV2Model;
        _following.Add(shop, nameof(shop.OnPopulated), Refresh);
        _following.Add(shop, nameof(shop.OnOfferAdded), (ShopV2PackModel _) => Refresh());
        _following.Add(shop, nameof(shop.OnKioskPopulated), (string _) => Refresh());
        // A sale only marks the list as stale, and OnLateUpdate refreshes it later; the other
        // events refresh at once.
        _following.Add(shop, nameof(shop.OnSold), (ShopV2PackModel _) => { _isStale = true; });
        _following.Add(_world.Player.ChainOffersModel, nameof(ShopV2ChainOffersModel.OnOfferChanged), Refresh);
        Refresh();
    }

    protected override void OnEnable() => FollowHost(isShown: true);

    protected override void OnDisable() => FollowHost(isShown: false);

    // A card that is put away during its own sale would show no result.
    protected override void OnLateUpdate()
    {
        // A hidden kiosk waits, as SetVisible refreshes it anyway when it is shown.
        if (_isStale && _following.Count > 0)
            Refresh();
    }

    protected override void OnDestroy() => _following.End();

    private void FollowHost(bool isShown)
    {
        // Without a description there is nothing to show. That is also so before Init, when the
        // world isn't set yet.
        if (_followsHost && _description is not null)
            SetVisible(isShown);
    }

    private void Refresh()
    {
        _isStale = false;
        // Packs come in the order of the slots. Both the list and, if it is switched on, the
        // location filter have to accept a pack.
        var packs = _description!.SlotIds.SelectMany(_world.Player.ShopV2Model.GetActualPacksForSlot)
            .Where(pack => _packsList.CanShow(pack) && (!_filterOffersByLocation || IsOfferedHere(pack)));
        _packsList.UpdateContent(packs, new(_description.AnalyticsVia, _description.AnalyticsSubVia));
    }

    private bool IsOfferedHere(ShopV2PackModel pack)
    {
        var here = _world.GlobalMapMovement.GlobalMapLocationDescription;
        var places = _world.References.OfferViews.GetValueOrDefault(pack.GetOfferViewId())?.ShowOnlyOnLocations;
        // A location can hide all offers. Otherwise a pack without listed places is offered
        // anywhere, and one with places only where the current id is among them.
        return here is not { HideOffers: true } && (places is null or [] || places.Contains(here?.Id));
    }
}
