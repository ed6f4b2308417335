/*
 * Holds the shop, offer and gift models. Update advances ChainOffersModel before ShopV2Model, both
 * built over data.ShopV2Data, and RegularReward claims outdated offers from TopUpOffers.
 */
using Murvel.Model.Shop;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public ShopV2Model ShopV2Model { get; }
    public ShopV2ChainOffersModel ChainOffersModel { get; }
    public ContextOffersSystem ContextOffersSystem { get; }
    public TopUpOffersModel TopUpOffers { get; }
    public FortuneWheelsModel FortuneWheels { get; }
    public PlayerGiftsModel PlayerGifts { get; }
    public VersionGiftsModel VersionGifts { get; }
    public DailyRewardSystemModel DailyRewards { get; }
}
