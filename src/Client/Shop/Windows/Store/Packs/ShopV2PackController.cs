/*
 * Keeps the pack that a card shows and the listeners that belong to it. Init has to come before
 * Setup, because the manager it stores is used by the dialog lookup and by derived cards. Setup
 * may run again for another pack or the same one: it lets go of the old pack, stores the new one,
 * subscribes to it and hands it to the parts. Hide lets go of the pack and leaves the card without
 * one until the next Setup.
 */
using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>The card of one pack in a list. A list takes the first of its cards that suits a pack.</summary>
public abstract class ShopV2PackController : ControllerBase
{
    protected GameManager _manager = null!;
    protected ShopV2PackModel? _pack;
    protected ShopV2AnalyticsContext? _analyticsContext;

    [Authored] private ShopV2PackPart[] _parts = [];

    public virtual ShopV2PackType Type => ShopV2PackType.Unknown;

    /// <summary>A window that stands in for an advert may show its countdown on this card.</summary>
    public virtual bool CanShowOfferAdsController => true;

    /// <summary>Null while it is hidden.</summary>
    public ShopV2PackModel? Pack => _pack;

    /// <summary>Null for a type that has no window.</summary>
    public static ShopV2PackDialog? GetDialog(ShopV2DialogType dialogType, GameManager manager) => dialogType switch
    {
        ShopV2DialogType.Single => manager.DialogsManager.Get<ShopV2SinglePackDialog>(),
        ShopV2DialogType.Bundle => manager.DialogsManager.Get<ShopV2BundlePackDialog>(),
        ShopV2DialogType.Exp => manager.DialogsManager.Get<ShopV2ExpPackDialog>(),
        ShopV2DialogType.Vip => manager.DialogsManager.Get<ShopV2VipPackDialog>(),
        ShopV2DialogType.Offer => manager.DialogsManager.Get<ShopV2OfferPackDialog>(),
        ShopV2DialogType.FirstBuy => manager.DialogsManager.Get<ShopV2FirstBuyPackDialog>(),
        ShopV2DialogType.BuildingCollection => manager.DialogsManager.Get<ShopV2BuildingCollectionDialog>(),
        ShopV2DialogType.MysteryBox => manager.DialogsManager.Get<ShopV2MysteryBoxPackDialog>(),
        ShopV2DialogType.ChainOffer => manager.DialogsManager.Get<ShopV2ChainOfferDialog>(),
        ShopV2DialogType.Points => manager.DialogsManager.Get<ShopV2PointsPackDialog>(),
        ShopV2DialogType.Gacha => manager.DialogsManager.Get<ShopV2GachaPackDialog>(),
        ShopV2DialogType.BackpackItem => manager.DialogsManager.Get<ShopV2BackpackItemPackDialog>(),
        ShopV2DialogType.PetCells => manager.DialogsManager.Get<ShopV2PetCellsPackDialog>(),
        ShopV2DialogType.OfferFullscreen => manager.DialogsManager.Get<ShopV2OfferPackFullscreenDialog>(),
        _ => null,
    };

    public virtual bool IsSuitable(ShopV2PackModel pack) => pack.Description.Type == Type;

    public virtual void Init(GameManager manager)
    {
        _manager = manager;
        foreach (var part in _parts)
            part.Init(manager);
    }

    /// <summary>The pack that it showed before counts as seen.</summary>
    public virtual void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        // Has to run while _pack still holds the old pack, which it marks as watched. When the
        // same pack is set up again, its listeners are replaced rather than doubled.
        UnsubscribePack();
        (_pack, _analyticsContext) = (pack, analyticsContext);
        // Overrides listen to _pack, so it has to be assigned by now.
        SubscribePack();
        Owner.SetActive(true);
        foreach (var part in _parts)
            part.Setup(pack);
    }

    public virtual void Hide()
    {
        // The parts are told while _pack is still set, and UnsubscribePack needs it too, so the
        // field is cleared only after both. A second Hide finds null and marks nothing.
        foreach (var part in _parts)
            part.OnHide();
        UnsubscribePack();
        _pack = null;
        Owner.SetActive(false);
    }

    public virtual void Dispose() => EndListening();

    protected virtual void SubscribePack()
    {
    }

    protected virtual void UnsubscribePack()
    {
        // An override has to call this, or the pack isn't marked as watched and the listeners for
        // the shown pack stay.
        _pack?.SetWatched(true);
        EndListeningWhileShown();
    }

    protected ShopV2PackDialog? GetDialog() => _pack is null ? null : GetDialog(_pack.Description.Dialog, _manager);

    protected void TryShowPackDialog()
    {
        // A hidden card, a hanged offer and a dialog type that maps to null all end here, so the
        // call has no effect for them.
        if (_pack is null || _analyticsContext is null || _pack.IsHangedOffer() || GetDialog() is not { } dialog)
            return;
        dialog.Setup(_pack, _analyticsContext);
        dialog.Show();
    }
}
