using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;

namespace Murvel.Client.Pets;

/// <summary>The offer of a species' shiny form.</summary>
public sealed class ShopV2CodexPetPackController : ShopV2PricedPackController
{
    [Authored] private PetDetailsPanelController _petPanel;

    public override ShopV2PackType Type => ShopV2PackType.OfferCodexPet;

    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petPanel.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        if (pack.GetPotentialItems().Find(static item => item.IsVisible) is not ShopV2PetItemModel { Preset: { } preset } item)
        {
            HidePrices(pack);
            return;
        }

        var stats = _manager.RunningPlayer.Pets.Pets.CreatePetPresetStats(preset, isWorkerPurchase: false, isCodexPurchase: true);
        _petPanel.SetPet(
            new PetPresetTooltipModel(preset, stats, item.GetGender(), FromShop: true, IsWorkerPurchase: false, IsCodexPurchase: true));
        _petPanel.Show();
    }

    public override void Hide()
    {
        _petPanel.Hide();
        base.Hide();
    }

    public override void Dispose()
    {
        _petPanel.Dispose();
        base.Dispose();
    }
}
