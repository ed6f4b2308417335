/*
 * Adds checks of attitude, avatar, behaviour, tree and role to the range search of the base. They
 * are bundled into a CharacterFilter, in which a list whose check is off is passed as null.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through the characters around that pass the checks that are switched on.</summary>
public sealed class BrkEnumerateLocationCharactersFilter : BrkEnumerateLocationCharacters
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
    /// <summary>
    /// This switch and the next are on unless changed, unlike the others.
    /// </summary>
    public bool checkLive = true;
    public bool checkOnLocation = true;

    /// <summary>
    /// Made anew at each access, so the switches count as they stand at that character's turn.
    /// </summary>
    private CharacterFilter Filter => new(
        checkLive, checkOnLocation, checkAttitude ? attitudeSubject : null, attitude, checkAvatars ? avatars : null,
        checkBehaviours ? behaviours : null, checkBehaviorTrees ? behaviorTrees : null, checkAvatarRoles ? avatarRoles : null);

    /// <summary>
    /// The base goes first, so no filter is made for a character that has left the circle or has no
    /// controller.
    /// </summary>
    protected override bool Matches(CharacterModel item) => base.Matches(item) && Filter.Passes(item, Context);
}
