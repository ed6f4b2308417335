/*
 * Keeps the building and battle given to Setup and builds the tooltip afresh from them at each
 * request, so its numbers are those of that moment.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Home;

/// <summary>What a building is for, how long it takes and how many there are.</summary>
public sealed class BuildPanelTooltipInfo : Component, ITooltipInfoProvider
{
    private (BuildingDescription Building, BattleController Battle)? _subject;

    public void Setup(BuildingDescription building, BattleController battle) => _subject = (building, battle);

    public ITooltipModel? GetTooltipModel()
    {
        // Until Setup has run there is no subject, and no tooltip is offered.
        if (_subject is not var (building, battle))
            return null;
        var tooltip = TooltipModel.BuildFromText(building.View.Name.ToLocalized(""), building.View.Description.ToLocalized(), battle.World);
        tooltip.Items.Add("construction_time", building.GetConstructionTime(0));
        // Counted by the same calls as on the card, so the two agree.
        var count = BuildingAvailability.GetDisplayBuiltCount(building, battle.Location);
        var limit = battle.Location.Builder.GetMaxBuildingsCount(building);
        tooltip.Items.Add("building_count", "ui_tooltip_builder_building_count_value".ToLocalized(count, limit));
        return tooltip;
    }
}
