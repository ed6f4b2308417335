using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>A building's picture and name, and under that its level or why it has none.</summary>
public sealed class BuildingHeading : ControllerBase
{
    [Authored] private Image _icon;
    [Authored] private Image? _typeIcon;
    [Authored] private Text _name;
    [Authored] private Text _tier;

    /// <param name="name">A ready text in place of the building's own name.</param>
    /// <param name="place">A ready text that says where it stands, if that is far away.</param>
    /// <param name="showLevel">Whether its level stands under the name.</param>
    public void Show(BuildingModel building, string? name = null, string? place = null, bool showLevel = true)
    {
        var description = building.Description.ResolveFinalBuilding();
        var level = building is ConstructionBuildingModel ? description.DisplayTier : building.DisplayTier;
        string?[] facts = [showLevel ? "ui_workbench_level".ToLocalized(level) : null, place];
        Show(description, name, string.Join(", ", facts.OfType<string>()), alpha: 1);
    }

    /// <param name="stateTerm">Says why it isn't there, or its level.</param>
    public void ShowUnbuilt(BuildingDescription description, string stateTerm = "ui_workbench_not_built", string? name = null) =>
        Show(description, name, stateTerm.ToLocalized(description.DisplayTier), alpha: 0.5f);

    private void Show(BuildingDescription description, string? name, string? state, float alpha)
    {
        _icon.SetSprite(description.View.Sprite);
        _icon.SetAlpha(alpha);
        _typeIcon?.SetSprite(description.WorkbenchTypeIcon);
        _name.SetLocalizedText(name ?? description.GetName());
        _tier.ShowText(state);
    }
}
