/*
 * Shows a marker while any pack in the slots of one kiosk is unwatched. Init comes first, as Setup
 * and Show read the world it stores; Setup chooses the slots without refreshing the marker, and
 * Show counts and then listens until Hide.
 */
namespace Murvel.Client.Ui.Shop.Kiosks;

/// <summary>Marks a tab of the builder whose kiosk has a pack that the player hasn't seen.</summary>
public sealed class ShopV2BuilderNotifyController : ControllerBase
{
    [Authored] private SceneObject _root;

    private World _world = null!;
    private IReadOnlyList<string> _slotIds = [];
    /// <summary>
    /// Set by the shop's events and cleared by Count, so several events before a late update cost
    /// one count.
    /// </summary>
    private bool _isStale;

    public void Init(GameManager manager)
    {
        _world = manager.RunningWorld;
        _root.SetActive(false);
    }

    public void Setup(string? kioskId) => _slotIds = string.IsNullOrEmpty(kioskId) ? [] : _world.References.ShopV2Kiosks[kioskId].SlotIds;

    public void Show()
    {
        // Ends earlier listening, so that a repeated Show doesn't subscribe twice.
        Hide();
        var shop = _world.Player.ShopV2Model;
        ListenWhileShown(shop, nameof(shop.OnWatched), () => { _isStale = true; });
        ListenWhileShown(shop, nameof(shop.OnPopulated), () => { _isStale = true; });
        Count();
    }

    public void Hide() => EndListeningWhileShown();

    protected override void OnLateUpdate()
    {
        if (_isStale)
            Count();
    }

    private void Count()
    {
        _isStale = false;
        _root.SetActive(_slotIds.SelectMany(_world.Player.ShopV2Model.GetActualPacksForSlot).Any(static pack => !pack.IsWatched));
    }
}
