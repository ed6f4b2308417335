/*
 * Narrows the building enumeration to those that pass each switched-on check; a check that is off
 * lets everything through. The base calls Matches when a building's turn comes, so the variables
 * count as they stand then.
 */
using Murvel.Model.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through the buildings that pass the checks that are switched on.</summary>
public sealed class BrkEnumerateLocationBuildingsFilter : BrkEnumerateLocationBuildings
{
    public bool filterByRange;
    public bool checkRangeToInterractionPoint;
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();
    public bool filterByIsBroken;
    /// <summary>
    /// The state to match: false picks the buildings that are not broken.
    /// </summary>
    public SharedBool isBroken = new();
    public bool filterByType;
    public SharedStringList buildingType = new();

    /// <summary>
    /// The range is checked last, only for buildings that passed type and state.
    /// </summary>
    protected override bool Matches(BuildingModel item) =>
        (!filterByType || buildingType.Contains(item.Description.Id))
        && (!filterByIsBroken || item.IsBroken == isBroken.Value)
        && (!filterByRange
            || Context.IsInRange(item, rangeSubject.PositionOr(rangeSubjectPosition), range.Value, checkRangeToInterractionPoint));
}
