/*
 * Shows or hides a mark according to the packs in the slots of one kiosk. Shop events only set a
 * flag, and OnLateUpdate counts again, so several events in one frame cost one count. Init counts
 * at once, so the mark is right from the start.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>Marks a tab of the builder whose kiosk has a pack that the player hasn't seen.</summary>
public sealed class ShopV2BuilderNotifyController : ControllerBase
{
    [Authored] private SceneObject _root;

    private World _world = null!;
    private IReadOnlyList<string> _slotIds = [];
    private bool _isStale;

    /// <param name="kioskId">Without one it never shows.</param>
    public void Init(GameManager manager, string? kioskId)
    {
        _world = manager.RunningWorld;
        // An empty id leaves no slots, so Count finds no pack and hides the mark.
        _slotIds = string.IsNullOrEmpty(kioskId) ? [] : _world.References.ShopV2Kiosks[kioskId].SlotIds;
        var shop = _world.Player.ShopV2Model;
        Listen(shop, nameof(shop.OnWatched), () => { _isStale = true; });
        Listen(shop, nameof(shop.OnPopulated), () => { _isStale = true; });
        Count();
    }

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
