using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The offer of all the essence that a pet needs for its rank.</summary>
public sealed class ShopV2PetLevelingPackController : ShopV2PricedPackController
{
    [Authored] private Image _icon;
    [Authored] private Image _gender;
    [Authored] private Text _name;
    [Authored] private Text _level;
    [Authored] private Text _maxLevel;
    [Authored] private SceneObject _rankStarsRoot;
    [Authored] private MurvelRankStarView _rankStarPrefab;

    private StatusWidget _statusWidget = null!;

    public override ShopV2PackType Type => ShopV2PackType.OfferPetExperienceBooster;

    public override bool CanShowOfferAdsController => false;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _statusWidget = new StatusWidget(manager, "pet_leveling_pack", 5)
            .AddPetIconFromTooltip(_icon).AddPetRank(_rankStarsRoot, _rankStarPrefab).AddPetGender(_gender).AddPetName(_name)
            .AddPetLevel(_level, "ui_technology_furniture_tier".ToLocalized());
    }

    public override void Setup(ShopV2PackModel pack, ShopV2AnalyticsContext analyticsContext)
    {
        base.Setup(pack, analyticsContext);
        var pets = _manager.RunningPlayer.Pets;
        pets.Pets.TryGetPetByPetInstanceId(RequireItem<ShopV2PetLevelingItemModel>(pack)?.PetInstanceId, out var pet);
        _statusWidget.SetPetModel(pet);
        _maxLevel.SetLocalizedText(pet is null ? "" : "ui_technology_furniture_tier".ToLocalized(pets.PetLeveling.GetMaxLevelForCurrentRank(pet)));
    }

    public override void Hide()
    {
        _statusWidget.SetPetModel(null);
        base.Hide();
    }

    protected override string? GetResultIcon(ShopV2PackModel pack) =>
        pack.GetResultItems().FirstOrDefault()?.GetIcon() is [_, ..] icon ? icon : pack.Description.PurchaseReceivedIcon;
}
