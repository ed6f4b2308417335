/*
 * Lets through the chests that pass each switched-on check when their turn comes. The range
 * subject's position is read anew for each chest, so the circle can move along with it during the
 * enumeration.
 */
using Murvel.Model.Places;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Goes through the chests that pass the checks that are switched on.</summary>
public sealed class BrkEnumerateLocationLootFilter : BrkEnumerateLocationLoot
{
    public bool checkLootId;
    public SharedStringList lootIds = new();
    public bool checkBehaviours;
    /// <summary>
    /// A chest without a behaviour is looked up here with a null id.
    /// </summary>
    public SharedStringList behaviours = new();
    public bool checkRange;
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();

    protected override bool Matches(LootObjectModel item) =>
        (!checkRange || item.Position.IsInRangeXZ(rangeSubject.PositionOr(rangeSubjectPosition), range.Value))
        && (!checkLootId || lootIds.Contains(item.Description.Id))
        && (!checkBehaviours || behaviours.Contains(item.Behaviour?.Id));
}
