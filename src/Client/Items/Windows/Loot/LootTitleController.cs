/*
 * Fills the icon, name and optional description of a title. The overload for a building gathers
 * these from its view and hands them to the other overload, which sets the controls.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The picture and name of what holds the items.</summary>
public sealed class LootTitleController : ControllerBase
{
    [Authored] private Image _lootTitleIcon;
    [Authored] private Text _lootTitleLabel;
    [Authored] private Text _description;

    public void Show(string title, string? icon, string descriptionTerm = "")
    {
        // The title comes already translated, whereas the description is a term that SetTerm
        // translates.
        _lootTitleLabel.SetLocalizedText(title);
        _lootTitleIcon.SetSprite(string.IsNullOrEmpty(icon) ? "icon/sack" : icon);
        _description.SetTerm(descriptionTerm);
        _description.Owner.SetActive(descriptionTerm.Length > 0);
    }

    public void Show(BuildingModel building)
    {
        var view = building.Description.View;
        // The loot sprite wins over the general one; if both are empty, the sack icon stands in.
        Show(UseChestBehavior.GetBuildingTitle(building), view.LootTitleSprite.Length > 0
            ? view.LootTitleSprite
            : view.Sprite, view.Description);
    }
}
