/*
 * Sells every configured line of a battlepass at every configured tier, plus levels if any.
 * GenerateOfferContent first looks for the running season, which gives the items their season id
 * and limits the expiry, then picks a transaction by price.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Shop;

/// <summary>Reward lines and levels of a pass.</summary>
[TypeKey<OfferGeneratorDescription>("battlepass_offer")]
public sealed class BattlepassContextOfferGeneratorDescription(string id, RawNode node) : OfferGeneratorDescription(id)
{
    private readonly string _battlepassId = node.GetId<BattlepassDescription>("battlepass_id");
    private readonly List<string> _lineIds = node.GetIds<BattlepassLineDescription>("prem_line_ids");
    private readonly List<int> _tiers = node.GetIntList("prem_tiers");
    private readonly int _levels = node.GetInt("level");
    private readonly int _duration = node.GetInt("duration_seconds");
    private readonly int _gracePeriod = node.GetInt("grace_period_before_bp_end_seconds");
    private readonly double _price = node.GetDouble("price");

    public override OfferGeneratorResult GenerateOfferContent(ContextOfferModel contextOffer, World world)
    {
        var season = world.BattlepassSystem.TryGetCyclicBattlepass(_battlepassId, out var cyclic) && cyclic.IsActivePeriod(out var running)
            ? running
            : null;
        // Near the end of a season the offer lasts until that end. With an end at 10000, a grace
        // period of 600 and a duration of 3600, a start at 5000 expires at 8600, but one at 6000
        // would reach 9600, past 9400, and gets 10000.
        double expireTs = world.TsNow.Now + _duration;
        // Two lines and two tiers make four items. Without tiers, DefaultIfEmpty supplies one
        // null, so each line still gives one item.
        var items = _lineIds
            .SelectMany(line => _tiers.Cast<int?>().DefaultIfEmpty()
                .Select(tier => ShopV2BattlepassPremiumItemModel.GenerateItem(_battlepassId, line, season?.Id, tier, world)))
            .ToList();
        if (_levels > 0)
            items.Add(ShopV2BattlepassBuyLevelsModel.GenerateItem(_battlepassId, _levels, season?.Id));
        return new()
        {
            Items = items,
            ExpireTs = season is not null && expireTs > season.EndTs - _gracePeriod ? season.EndTs : expireTs,
            TransactionId = world.Player.ShopV2Model.GetClosestHigherPriceTransactionId(_price, priceRegionalValue: false),
        };
    }
}
