/*
 * Looks for the nearest character around a point and stores what it finds. Try picks the centre
 * and hands it with maxRange to FindClosest in the base class. That method calls Matches for a
 * candidate only if it is nearer than the best one so far, and Matches applies the self check
 * before the filter.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the nearest character that passes the checks that are switched on.</summary>
public sealed class BrkGetClosestCharacterFilter : ClosestCharacterTask
{
    public bool checkAttitude;
    public SharedBrkCharacterModelVariable attitudeSubject = new();
    public Attitude[] attitude = [];
    public bool checkAvatars;
    public SharedStringList avatars = new();
    public bool checkBehaviours;
    public SharedStringList behaviours = new();
    public bool checkBehaviorTrees;
    public SharedStringList behaviorTrees = new();
    public bool checkAvatarRoles;
    public SharedStringList avatarRoles = new();
    public bool useRangeSubjectPosition;
    public SharedVector3 rangeSubjectPosition = new();
    public SharedBrkCharacterModelVariable rangeSubject = new();
    public SharedFloat maxRange = new();
    public bool checkLive = true;
    public bool checkOnLocation = true;
    public bool ignoreSelf;
    public SharedBrkCharacterModelVariable StoreResult = new();

    /// <summary>
    /// A list whose flag is off goes in as null, but the attitude array is passed either way. A new
    /// filter is built at each read.
    /// </summary>
    private CharacterFilter Filter => new(
        checkLive, checkOnLocation, checkAttitude ? attitudeSubject : null, attitude, checkAvatars ? avatars : null,
        checkBehaviours ? behaviours : null, checkBehaviorTrees ? behaviorTrees : null, checkAvatarRoles ? avatarRoles : null);

    protected override bool Try()
    {
        // The fixed position wins if it is switched on; otherwise the range subject is the centre,
        // and without one the player's character.
        var center = useRangeSubjectPosition ? rangeSubjectPosition.Value : (rangeSubject.Unwrap ?? Context.Player.Character).Position;
        return StoreResult.Store(FindClosest(center, maxRange.Value));
    }

    /// <summary>
    /// Self means the range subject here, not the character that the tree runs on; with no range
    /// subject, nobody is left out.
    /// </summary>
    protected override bool Matches(CharacterModel other) =>
        (!ignoreSelf || other != rangeSubject.Unwrap) && Filter.Passes(other, Context);
}
