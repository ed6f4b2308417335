/*
 * Narrows the use targets by type, range and id; a check that is off passes everything. Matches
 * joins the three, and IsOfType maps the controller class of a target to the kinds listed in type.
 * The lists for parkours and behaviour objects are read inside IsOfType, so they count only while
 * checkType is on.
 */
using Murvel.Client.Places;
using Murvel.Platform.Behaviors;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Goes through the use targets that pass the checks that are switched on.</summary>
public sealed class BrkEnumerateLocationUseTargetsFilter : BrkEnumerateLocationUseTargets
{
    public bool checkType;
    /// <summary>
    /// If checkType is on and this is empty, no target passes.
    /// </summary>
    public UseTargetType[] type = [];
    public bool checkBehaviourObjects;
    public SharedStringList behaviourObjects = new();
    public bool checkRange;
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedVector3 rangeSubjectPosition = new();
    public SharedFloat range = new();
    public bool checkTargetIds;
    public SharedStringList targetIds = new();
    /// <summary>
    /// Compares the profile of the route, and only for parkour targets.
    /// </summary>
    public bool checkParkours;
    public SharedStringList parkours = new();

    public enum UseTargetType
    {
        ResourceObject,
        LootObject,
        LocationEntrance,
        Parkour,
        RigRope,
        BehaviourObject,
        DragBox,
    }

    /// <summary>
    /// A target without an entry point container gives null instead of true, so it fails a
    /// switched-on range check.
    /// </summary>
    protected override bool Matches(IUseTargetController item) =>
        (!checkType || IsOfType(item))
        && (!checkRange
            || item.EntryPointContainer?.Origin.Position.IsInRangeXZ(rangeSubject.PositionOr(rangeSubjectPosition), range.Value) == true)
        && (!checkTargetIds || targetIds.Contains(item.UseTargetId));

    /// <summary>
    /// A RigRopeController is a behaviour object too and passes if either BehaviourObject or
    /// RigRope is listed; other behaviour objects need BehaviourObject. Both must also pass the id
    /// list if that is switched on. A controller class not named here fails.
    /// </summary>
    private bool IsOfType(IUseTargetController item) => item switch
    {
        LocationResourceController => IsListed(UseTargetType.ResourceObject),
        LocationChestController => IsListed(UseTargetType.LootObject),
        LocationRouteDecorController => IsListed(UseTargetType.LocationEntrance),
        ParkourController parkour => IsListed(UseTargetType.Parkour) && (!checkParkours || parkours.Contains(parkour.Route.Profile)),
        BehaviourObjectController decor =>
            (IsListed(UseTargetType.BehaviourObject) || (decor is RigRopeController && IsListed(UseTargetType.RigRope)))
            && (!checkBehaviourObjects || behaviourObjects.Contains(decor.View.Id)),
        LocationDragboxController => IsListed(UseTargetType.DragBox),
        _ => false,
    };

    private bool IsListed(UseTargetType kind) => Array.IndexOf(type, kind) >= 0;
}
