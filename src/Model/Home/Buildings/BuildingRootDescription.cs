using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Home;

/// <summary>What all tiers of a building share.</summary>
public sealed class BuildingRootDescription(RawNode node) : Description(node.GetString("id"))
{
    private readonly string _locationId = node.GetString("location_id");

    /// <summary>How many may stand in a location, unless the story pass or the nexus sets a limit.</summary>
    public int MaxAmount { get; } = node.GetInt("max_amount");

    public bool ShowAmount { get; } = node.GetBool("show_amount");

    /// <summary>Groups the lines of one purpose.</summary>
    public string SubType { get; } = node.GetString("sub_type");

    public int GridSizeX { get; } = node.GetInt("size_x");

    public int GridSizeZ { get; } = node.GetInt("size_z");

    public string WorkbenchTypeIcon { get; } = node.GetAddress("workbench_type_icon");

    public string WorkbenchTypeRightButtonIcon { get; } = node.GetAddress("workbench_type_right_button_icon");

    public string WorkbenchTypeLeftButtonIcon { get; } = node.GetAddress("workbench_type_left_button_icon");

    /// <summary>Every tier is placed from the build menu, over the one before, and is counted by itself.</summary>
    public bool ManageUpgradeFromBuildMenu { get; } = node.GetBool("manage_upgrade_from_build_menu");

    public bool DisallowRotation { get; } = node.GetBool("disallow_rotation");

    public bool HideInWorkshop { get; } = node.GetBool("hide_in_workshop");

    public bool HideWorkerAssignmentPanel { get; } = node.GetBool("hide_worker_assignment_panel");

    public bool HideCraftQueue { get; } = node.GetBool("hide_craft_queue");

    public int WorkshopSortingOrder { get; } = node.GetInt("workshop_sorting_order");

    /// <summary>Where the building stands, when that is not the home.</summary>
    public LocationHistoryDescription? Location { get; private set; }

    internal List<BuildingDescription> UpgradeList { get; } = [];

    internal List<BuildingDescription> VariantUpgradeList { get; } = [];

    internal void CacheLocation(References references)
    {
        if (_locationId.Length == 0)
            return;

        if (references.LocationsHistories.TryGetValue(_locationId, out var location))
            Location = location;
        else
            GameLog.Error($"BuildingRootDescription '{Id}': location_id '{_locationId}' not found in LocationsHistories.");
    }
}
