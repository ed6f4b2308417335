using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A badge for each top-up offer that the player may see when the list is made.</summary>
public sealed class TopUpBadgesListController : HudPart
{
    [Authored] private TopUpBadgeController _badgeTemplate;

    private InstantiableUiList<TopUpBadgeController> _badges = null!;

    /// <summary>For a window, which outlives the day on which an offer begins.</summary>
    public void Refresh() => _badges.Fill(Player.TopUpOffers.GetActiveViewOffers(), static (badge, offer) => badge.Show(offer));

    protected override void OnInit()
    {
        _badges = new(_badgeTemplate, Owner, Manager);
        Refresh();
    }
}
