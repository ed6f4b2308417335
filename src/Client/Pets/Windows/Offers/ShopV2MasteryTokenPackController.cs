using Murvel.Client.Characters;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The offer of the tokens, and perhaps the gold, for an ability's next level.</summary>
public sealed class ShopV2MasteryTokenPackController : ShopV2PricedPackController
{
    [Authored] private MasteryTokenList _masteryTokenItems;
    [Authored] private Text _descriptionLabel;

    public override ShopV2PackType Type => ShopV2PackType.OfferMasteryTokenPack;

    public override bool CanShowOfferAdsController => false;

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var gold = pack.GetResultItems().OfType<ShopV2WalletItemModel>().FirstOrDefault()?.GetAmount() ?? 0;
        _masteryTokenItems.Show(_manager, RequireItem<ShopV2MasteryTokenPackItemModel>(pack)?.GetMasteryTokens() ?? [], gold);
        _descriptionLabel.Term =
            gold > 0 ? "ui_elemental_mastery_coins_pop_up_buy_description" : "ui_elemental_mastery_pop_up_buy_description";
    }
}
