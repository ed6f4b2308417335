using Murvel.Client.Places;
using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Reminds whoever comes home of the running chain of offers, once a day.</summary>
public sealed class ChainOfferPresenter(BattleController battle) : IDialogPresenter
{
    private ShopV2ChainOffersModel Offers => battle.Player.ChainOffersModel;

    public bool CheckActive() => battle.HasDialogs();

    public bool CanShow() => battle.IsHome && Offers.CurrentOffer?.NeedToShowOffer() == true;

    public void Show() => Offers.TryShowOffer();
}
