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
        if (_subject is not var (building, battle))
            return null;
        var tooltip = TooltipModel.BuildFromText(building.View.Name.ToLocalized(""), building.View.Description.ToLocalized(), battle.World);
        if (building.GetConstructionTime(0) is > 0 and var time)
            tooltip.Items.Add("construction_time", time);
        else
            tooltip.Items.Add("construction_time", GetTimeTerm(building).ToLocalized());
        var count = BuildingAvailability.GetDisplayBuiltCount(building, battle.Location);
        var limit = battle.Location.Builder.GetMaxBuildingsCount(building);
        tooltip.Items.Add("building_count", "ui_tooltip_builder_building_count_value".ToLocalized(count, limit));
        return tooltip;
    }

    /// <summary>A site takes no time by itself, but the player's and the murvels' hands.</summary>
    private static string GetTimeTerm(BuildingDescription building) =>
        building is CollectionBuildingDescription ? "builder_tooltip_by_hand" : "builder_tooltip_at_once";
}
