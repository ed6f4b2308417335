using Murvel.Client.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A badge for each top-up offer that the player may see when the list is made.</summary>
public sealed class TopUpBadgesListController : HudPart
{
    [Authored] private TopUpBadgeController _badgeTemplate;

    protected override void OnInit() => new InstantiableUiList<TopUpBadgeController>(_badgeTemplate, Owner, Manager)
        .Fill(Player.TopUpOffers.GetActiveViewOffers(), static (badge, offer) => badge.Show(offer));
}
