namespace Murvel.Client.Ui.Loot;

/// <summary>The picture and name of what holds the items, with the button that upgrades a building.</summary>
public sealed class LootTitleController : ControllerBase
{
    [Authored] private Image _lootTitleIcon;
    [Authored] private Text _lootTitleLabel;
    [Authored] private Text _description;

    // Awaits CollectionUpgradeDialog: the kit/UpgradeButton that leads there; Init, and give it the location and the building.
    // Awaits EmbeddedPanelTitleController: it takes this one's place for buildings that are upgraded by a collection.
    // Awaits BuildingInfoButtonController: an authored field, shown for buildings.

    public void Show(string title, string? icon, string descriptionTerm = "")
    {
        _lootTitleLabel.SetLocalizedText(title);
        _lootTitleIcon.SetSprite(string.IsNullOrEmpty(icon) ? "icon/sack" : icon);
        _description.SetTerm(descriptionTerm);
        _description.Owner.SetActive(descriptionTerm.Length > 0);
    }

    public void Show(BuildingModel building)
    {
        var view = building.Description.View;
        Show(UseChestBehavior.GetBuildingTitle(building), view.LootTitleSprite.Length > 0
            ? view.LootTitleSprite
            : view.Sprite, view.Description);
    }
}
