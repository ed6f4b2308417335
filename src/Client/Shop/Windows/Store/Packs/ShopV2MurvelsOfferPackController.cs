/*
 * Shows an offer's pets as a stack of detail cards, with a row of cells to choose the front one.
 * Setup collects the pet cells, takes over their selection and shows the first pet in front. A
 * click marks the new cell at once, then SwapCards plays the animation and changes the contents
 * partway through. The field _front is what ties the marked cell to the order of the cards.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>An offer of several pets. Their cards lie on each other, and a click on a pet brings its own to the front.</summary>
public sealed class ShopV2MurvelsOfferPackController : ShopV2PricedPackController
{
    /// <summary>
    /// Seconds into the animation at which the cards get their new contents.
    /// </summary>
    private const float CardSwapDelay = 0.55f;
    private const float CardSwapAnimationDuration = 1.2f;

    [Authored] private ShopV2OfferPackItemsController _extendedItems;

    /// <summary>The last one lies in front.</summary>
    [Authored] private SceneObject[] _cards = [];
    [Authored] private PetDetailsPanelController[] _petPanels = [];
    [Authored] private UiAnimator _cardsAnimator;

    /// <summary>Fills the ground behind the pets.</summary>
    [Authored] private Image _artWide;

    /// <summary>Stands on its lower edge.</summary>
    [Authored] private Image _artNormal;
    [Authored] private Image _overlayPet;
    [Authored] private ShopV2PetItemController _overlayPetItem;
    [Authored] private SceneObject _fixTeleportWidget;

    private List<ShopV2PackItemController> _petItems = [];
    private ShopV2PackItemController? _front;
    private Routine? _cardSwap;

    public override ShopV2PackType Type => ShopV2PackType.MurvelsOffer;

    /// <summary>
    /// Keeps the offer window from showing its advert controls over this card, though its timer
    /// still runs.
    /// </summary>
    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        Array.ForEach(_petPanels, panel => panel.Init(manager));
        _overlayPetItem.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        // Gives the cells of the last pack back their own selection before the list is replaced;
        // after that they couldn't be reached from here.
        foreach (var cell in _petItems)
        {
            cell.ExternalSelectionControl = false;
            cell.SetSelected(false);
        }

        // Cells without a pet preset stay out, as they have no details to put on a card.
        _petItems = [.. _extendedItems.Items.Where(static cell => cell.Item is ShopV2PetItemModel { Preset: not null })];
        foreach (var cell in _petItems)
        {
            // From here on only SetFront marks a cell, so a click that is ignored during a swap
            // doesn't move the mark.
            cell.ExternalSelectionControl = true;
            ListenWhileShown(cell, nameof(cell.OnClick), OnPetItemClick);
        }

        var art = pack.Description;
        // At most one of the two images gets the art; the other gets null.
        _artWide.ShowSprite(art.UseBottomAnchoredArt ? null : art.PopupFrontArtOutsideOfFrame);
        _artNormal.ShowSprite(art.UseBottomAnchoredArt ? art.PopupFrontArtOutsideOfFrame : null);
        // Takes the first pet item of the pack, even one without a preset, which the cells above
        // would leave out.
        var pet = pack.GetPotentialItems().Find(static item => item is ShopV2PetItemModel);
        _overlayPet.ShowSprite(pet?.GetIcon());
        _overlayPetItem.Setup(ShopV2PetItemViewParams.From(pet), pack);
        _fixTeleportWidget.SetActive(art.View is { ShowFixTeleport: true });
        // Puts the stack back in its starting pose, wherever an earlier swap left it.
        _cardsAnimator.Sample("CardSwap", 0);
        // Comes before ShowFront, which sorts by the front cell. With no pet cells the front is
        // null and all cards are hidden.
        SetFront(_petItems.FirstOrDefault());
        ShowFront();
    }

    public override void Hide()
    {
        Array.ForEach(_petPanels, static panel => panel.Hide());
        base.Hide();
    }

    public override void Dispose()
    {
        Array.ForEach(_petPanels, static panel => panel.Dispose());
        base.Dispose();
    }

    private void OnPetItemClick(ShopV2PackItemController cell)
    {
        // A click on the front pet has nothing to change, and one during a swap would start a
        // second swap over the first.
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
        // Waits out the remaining 0.65 seconds. Until then the routine isn't done, and clicks are
        // ignored.
        yield return Wait.Seconds(CardSwapAnimationDuration - CardSwapDelay);
    }

    private void SetFront(ShopV2PackItemController? front)
    {
        _front = front;
        _petItems.ForEach(cell => cell.SetSelected(cell == front));
    }

    private void ShowFront()
    {
        // True sorts before false, so the front pet comes first, and the others keep their order
        // as the sort is stable. Cells whose tooltip isn't a pet preset drop out.
        var pets = _petItems.OrderByDescending(cell => cell == _front)
            .Select(static cell => cell.Item?.GetTooltip()).OfType<PetPresetTooltipModel>().ToList();
        for (var i = 0; i < _cards.Length; i++)
        {
            // Filled from the end, as the last card lies in front. With 3 cards and 2 pets, card 2
            // gets the front pet, card 1 the other, and card 0 is hidden. Pets beyond the number
            // of cards aren't shown.
            _cards[^(i + 1)].SetActive(i < pets.Count);
            if (i >= pets.Count)
                continue;
            // Panels are matched to cards from the end too, so the two arrays must be in the same
            // order, with a panel for each card in use.
            _petPanels[^(i + 1)].SetPet(pets[i]);
            _petPanels[^(i + 1)].Show();
        }
    }
}
