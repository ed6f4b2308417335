/*
 * Goes through the location's buildings in list order and stores the first match, or null if there
 * is none. With no check switched on, the first building wins.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the first building that passes the checks that are switched on.</summary>
public sealed class BrkFindBuilding : InstantAction
{
    public bool checkRange;
    /// <summary>
    /// Measures to the interaction point instead of the middle; a building without entry points is
    /// still measured from its middle.
    /// </summary>
    public bool checkRangeToInterractionPoint;
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();
    /// <summary>
    /// Switched on with an empty list, this lets no building match.
    /// </summary>
    public bool checkBuildingId;
    public SharedStringList buildingIds = new();
    public bool checkBuildingRootId;
    public SharedStringList buildingRootIds = new();
    public SharedBrkBuildingVariable storeResult = new();

    protected override bool Try()
    {
        var buildings = Context.Location.Buildings.Values;
        for (var i = 0; i < buildings.Count; i++)
        {
            if (Matches(buildings[i]))
                return storeResult.Store(buildings[i]);
        }

        return storeResult.Store(null);
    }

    /// <summary>
    /// The id checks come first, so entry points and distances are worked out only for buildings
    /// that pass them.
    /// </summary>
    private bool Matches(BuildingModel building) =>
        (!checkBuildingId || buildingIds.Contains(building.Description.Id))
        && (!checkBuildingRootId || buildingRootIds.Contains(building.Description.RootId))
        && (!checkRange
            || Context.IsInRange(building, rangeSubject.PositionOr(rangeSubjectPosition), range.Value, checkRangeToInterractionPoint));
}
