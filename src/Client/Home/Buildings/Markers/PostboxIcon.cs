/*
 * Keeps the number over a postbox in step with the player's inbox. Both the inbox's Changed event
 * and SetAllowed run UpdateIcon, which counts afresh, so there is no stored count to go stale.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>Counts the parcels that the player hasn't seen yet, over a postbox.</summary>
public sealed class PostboxIcon : BattleBehaviour
{
    private const int ItemsCap = 9;

    private readonly BuildingIconController? _icon;
    private bool _isAllowed = true;

    /// <param name="offset">Metres above the target.</param>
    public PostboxIcon(BattleController battle, Transform target, float offset)
        : base(battle)
    {
        _icon = BuildingIconController.Take(battle, "@PostboxIcon", target, offset);
        Listen(Player.ShopInbox, nameof(ShopV2Inbox.Changed), UpdateIcon);
        // The event tells only of later changes, so parcels that are already there need this first
        // count.
        UpdateIcon();
    }

    public void SetAllowed(bool isAllowed)
    {
        _isAllowed = isAllowed;
        UpdateIcon();
    }

    public override void Dispose()
    {
        base.Dispose();
        _icon?.Dispose();
    }

    private void UpdateIcon()
    {
        var count = Player.ShopInbox.GetFilteredItems(showInShop: false).Count(static item => !item.IsWatched);
        _icon?.SetVisible(_isAllowed && count > 0);
        // Nine unseen parcels show as "9", ten as "9+".
        _icon?.SetText(count > ItemsCap ? $"{ItemsCap}+" : count.ToStringLookup());
    }
}
