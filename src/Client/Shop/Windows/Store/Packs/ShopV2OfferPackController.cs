/*
 * Fills an offer's texts and pictures from its offer view, and falls back to the pack's
 * description where there is no view. The base class handles the payment, and Setup runs again
 * whenever the pack reports an offer update, so each run sets every field anew.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>An offer, as its window shows it.</summary>
public sealed class ShopV2OfferPackController : ShopV2PricedPackController
{
    [Authored] private Text _centerHeaderLabel;
    [Authored] private Text _titleLabel;
    [Authored] private Text _descriptionLocalize;
    [Authored] private Text _itemDescrLocalize;
    [Authored] private Image _offerImage;
    [Authored] private Image _background;
    [Authored] private SceneObject _fixTeleportWidget;
    [Authored] private ShopV2PetItemController _petItemController;

    public override ShopV2PackType Type => ShopV2PackType.Offer;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petItemController.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var (design, view) = (pack.Description, pack.GetOfferView(_manager));
        _titleLabel.ShowTerm(view?.TitleLocalisationId);
        // The header and both descriptions fall back singly, even when a view exists but lacks
        // that term; the title has no fallback.
        _centerHeaderLabel.SetTerm(view?.HeaderLocalisationId ?? design.Name);
        _descriptionLocalize.ShowTerm(view?.DescLocalisationId ?? design.DialogDescription);
        _itemDescrLocalize.ShowTerm(view?.ItemDescLocalisationId ?? design.ContainsDescription);
        var (ground, art) = view is null ? (design.Background, design.AnyIcon) : (view.DialogBackgroundId, view.DialogArtId);
        // With an empty background id the art serves as the background, and the next line gives
        // the offer image null so that the same art isn't drawn twice. With both ids present each
        // goes to its own image.
        _background.ShowSprite(ground.Or(art));
        _offerImage.ShowSprite(ground.Length > 0 ? art : null);
        _fixTeleportWidget.SetActive(design.View is { ShowFixTeleport: true });
        _petItemController.Setup(ShopV2PetItemViewParams.From(pack.GetPotentialItems().Find(static item => item is ShopV2PetItemModel)), pack);
    }

    protected override string? GetResultIcon(ShopV2PackModel pack) => pack.Description.PurchaseReceivedIcon;
}
