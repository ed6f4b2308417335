using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>An offer of several pets. A click on one brings its details to the front.</summary>
public sealed class ShopV2MurvelsOfferPackController : ShopV2PricedPackController
{
    private const float CardSwapDelay = 0.55f;
    private const float CardSwapAnimationDuration = 1.2f;

    [Authored] private ShopV2OfferPackItemsController _extendedItems;
    [Authored] private PetDetailsPanelController _petPanel;
    [Authored] private UiAnimator _cardsAnimator;

    /// <summary>Fills the ground behind the pets.</summary>
    [Authored] private Image _artWide;

    /// <summary>Stands on its lower edge.</summary>
    [Authored] private Image _artNormal;

    private List<ShopV2PackItemController> _petItems = [];
    private ShopV2PackItemController? _front;
    private Routine? _cardSwap;

    public override ShopV2PackType Type => ShopV2PackType.MurvelsOffer;

    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petPanel.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        _petItems.ForEach(static cell => cell.ExternalSelectionControl = false);
        _petItems = [.. _extendedItems.Items.Where(static cell => cell.Item is ShopV2PetItemModel { Preset: not null })];
        foreach (var cell in _petItems)
        {
            cell.ExternalSelectionControl = true;
            ListenWhileShown(cell, nameof(cell.OnClick), OnPetItemClick);
        }

        var art = pack.Description;
        _artWide.ShowSprite(art.UseBottomAnchoredArt ? null : art.PopupFrontArtOutsideOfFrame);
        _artNormal.ShowSprite(art.UseBottomAnchoredArt ? art.PopupFrontArtOutsideOfFrame : null);
        _petPanel.Owner.SetActive(_petItems.Count > 0);
        _cardsAnimator.Sample("CardSwap", 0);
        SetFront(_petItems.FirstOrDefault());
        ShowFront();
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

    private void OnPetItemClick(ShopV2PackItemController cell)
    {
        if (cell == _front || _cardSwap is { IsDone: false })
            return;
        SetFront(cell);
        _cardSwap = Run(SwapCards());
    }

    private IEnumerator SwapCards()
    {
        _cardsAnimator.Play("CardSwap");
        yield return Wait.Seconds(CardSwapDelay);
        ShowFront();
        yield return Wait.Seconds(CardSwapAnimationDuration - CardSwapDelay);
    }

    private void SetFront(ShopV2PackItemController? front)
    {
        _front = front;
        _petItems.ForEach(cell => cell.SetSelected(cell == front));
    }

    private void ShowFront()
    {
        if (_front?.Item?.GetTooltip() is not PetPresetTooltipModel pet)
            return;
        _petPanel.SetPet(pet);
        _petPanel.Show();
    }
}
