/*
 * Lays pet details over a cell, or hides itself when there are none. The pack's view, if there is
 * one, can drop the element icon and raise the stars. Init creates the star view that Setup needs.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The stars, element and rating of a pet on offer, over its picture.</summary>
public sealed class ShopV2PetItemController : ControllerBase
{
    [Authored] private SceneObject _starsRoot;
    [Authored] private MurvelRankStarView _starTemplate;
    [Authored] private Image _elementIcon;
    [Authored] private Image _ratingIcon;
    [Authored] private SceneObject _shinyPanel;

    private MurvelRankStarsViewController _starsView = null!;

    public void Init(GameManager manager) => _starsView = new(manager, _starsRoot, _starTemplate);

    /// <param name="pet">Null hides it.</param>
    public void Setup(ShopV2PetItemViewParams? pet, ShopV2PackModel? pack)
    {
        Owner.SetActive(pet is not null);
        if (pet is null)
            return;
        var view = pack?.Description.View;
        _shinyPanel.SetActive(pet.IsShiny);
        // The icon is dropped when a view exists and turns it off; without a pack or view it
        // stays.
        _elementIcon.SetSprite(view is { ShowElementIcon: false } ? null : pet.Element?.Icon);
        _ratingIcon.SetSprite(pet.UseBigRatingIcon ? pet.Rating?.Icon : pet.Rating?.CardIcon);
        // ShowFullStar lifts a rank below one whole star to SegmentsPerStar, and higher ranks stay
        // as they are.
        _starsView.SetRank(view is { ShowFullStar: true } ? Math.Max(pet.Rank, MurvelRankStarsViewController.SegmentsPerStar) : pet.Rank);
    }
}
