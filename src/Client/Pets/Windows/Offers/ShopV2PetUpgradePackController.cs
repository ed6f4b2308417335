using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The offer to give one of the player's pets the health and strength of a better birth.</summary>
public sealed class ShopV2PetUpgradePackController : ShopV2PricedPackController
{
    [Authored] private PetDetailsPanelController _petPanel;
    [Authored] private ShopV2PackItemController _petItem;
    [Authored] private ShopV2PackItemController _petUpgradeItem;
    [Authored] private PetRatingController _cardPetRating;
    [Authored] private Text _healthStatText;
    [Authored] private Text _strengthStatText;
    [Authored] private SceneObject _healthStatArrowUp;
    [Authored] private SceneObject _strengthStatArrowUp;
    [Authored] private Color _statUpgradeColor;
    [Authored] private Color _statDefaultColor;

    public override ShopV2PackType Type => ShopV2PackType.PetUpgrade;

    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _petPanel.Init(manager);
        _petItem.Init(manager);
        _petUpgradeItem.Init(manager);
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        if (pack.GetPotentialItems().Find(static item => item.IsVisible) is not ShopV2PetUpgradeItemModel { Pet: { } pet } item)
        {
            HidePrices(pack);
            return;
        }

        var (now, upgraded) =
            (pet.CharacterModel.Stats, PetCreationArgsBuilder.CreateCurrentStats(pet, item.HealthFluct, item.StrengthFluct));
        _petPanel.SetPet(pet);
        _petPanel.Show();
        var rating = _manager.RunningWorld.References.PetRatings.GetRating(upgraded);
        var card = new ShopV2PetItemViewParams(
            pet.GetRating(), pet.AvatarDescription.Element, pet.Rank, pet.CharacterModel.Customization.IsShiny);
        _petItem.Setup(item, allowSelection: true, pack, card);
        _petUpgradeItem.Setup(item, allowSelection: false, pack, card with { Rating = rating });
        _cardPetRating.SetIcon(rating.Icon);
        _cardPetRating.SetWidth(rating.Width);
        ShowStat(_healthStatText, _healthStatArrowUp, upgraded.Health.Maximum, now.Health.HpFluct < item.HealthFluct);
        ShowStat(_strengthStatText, _strengthStatArrowUp, (int)upgraded.Strength.Amount, now.Strength.Fluct < item.StrengthFluct);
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

    private void ShowStat(Text label, SceneObject arrow, int value, bool isRaised)
    {
        label.SetNumber(value);
        label.Color = isRaised ? _statUpgradeColor : _statDefaultColor;
        arrow.SetActive(isRaised);
    }
}
