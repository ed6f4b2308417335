using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>A badge for each top-up offer that the player may see and hasn't finished.</summary>
public sealed class TopUpBadgesListController : HudPart
{
    /// <summary>Seconds.</summary>
    private const double RefreshPeriod = 10;

    [Authored] private TopUpBadgeController _badgeTemplate;

    private InstantiableUiList<TopUpBadgeController> _badges = null!;
    private double _nextRefreshTs;
    private bool _isStale;

    protected override void OnInit()
    {
        _badges = new(_badgeTemplate, Owner, Manager);
        Listen(Player.Donut, nameof(Player.Donut.AmountChanged), (Resource _, double _, double _) => { _isStale = true; });
        foreach (var offer in Player.TopUpOffers.AllOffers.Values)
            Listen(offer, nameof(offer.OnChanged), () => { _isStale = true; });
    }

    protected override void OnLateUpdate()
    {
        if (!IsInited || (!_isStale && Now < _nextRefreshTs))
            return;
        var offers = Player.TopUpOffers.GetActiveViewOffers()
            .FindAll(static offer => offer.Items.Any(static item => item.State != TopUpItemState.Claimed));
        _badges.Fill(offers, static (badge, offer) => badge.Show(offer));
        (_isStale, _nextRefreshTs) = (false, Now + RefreshPeriod);
    }
}
