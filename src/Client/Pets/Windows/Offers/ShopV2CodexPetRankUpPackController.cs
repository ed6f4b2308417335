using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The offer of the DNA that a species lacks for its next rank.</summary>
public sealed class ShopV2CodexPetRankUpPackController : ShopV2PricedPackController
{
    [Authored] private Image _buyPetCell;
    [Authored] private Image _petDnaIcon;
    [Authored] private Text _buyPetCellCount;
    [Authored] private Image _resultPetCell;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;

    private MurvelRankStarsViewController _starsView = null!;

    public override ShopV2PackType Type => ShopV2PackType.OfferCodexPetRankUp;

    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _starsView = new(manager, _rankStarsRoot, _rankStarPrefab);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        if (RequireItem<ShopV2CodexPetRankUpItemModel>(pack) is not { CodexPet.PetSkin: var skin } item)
            return;

        _petDnaIcon.SetSprite(skin.Ranks.TooltipDnaIcon);
        _buyPetCell.SetSprite(skin.GetTooltipIcon(isShiny: false));
        _resultPetCell.SetSprite(skin.GetTooltipIcon(isShiny: false));
        _buyPetCellCount.ShowNumber(item.GetAmount());
        _starsView.SetFromRankUp(item.CodexPet);
    }
}
