/*
 * Bundles the conditions of a character search into one value; Passes joins them with a logical
 * and, so the first that fails ends the test. A null list or subject, or a false flag, switches
 * its condition off.
 */
using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>What a task asks of the characters that it looks for; null asks nothing.</summary>
public readonly record struct CharacterFilter(
    bool IsLive, bool IsOnLocation, SharedBrkCharacterModelVariable? AttitudeSubject, Attitude[] Attitudes, SharedStringList? Avatars,
    SharedStringList? Behaviours, SharedStringList? Trees, SharedStringList? Roles)
{
    /// <summary>
    /// An AttitudeSubject that is given but holds no character lets nobody pass, since null is not
    /// equal to true.
    /// </summary>
    public bool Passes(CharacterModel character, BrkTaskContext context) =>
        (!IsLive || character.CheckBehaviourLive())
        && (AttitudeSubject is null || AttitudeSubject.Unwrap?.HasAttitude(character, Attitudes) == true)
        && (Avatars is null || Avatars.Contains(character.AvatarId))
        && (Behaviours is null || Behaviours.Contains(character.GetBehaviourImmutable()?.Id))
        && (Trees is null || RunsAny(character, Trees.Value))
        && (Roles is null || HasAny(character, Roles.Value))
        && (!IsOnLocation || context.IsInBattle(character));

    /// <summary>
    /// One shared tree id is enough. A behaviour of another kind, or none, fails even against an
    /// empty list, unlike a missing role in HasAny.
    /// </summary>
    private static bool RunsAny(CharacterModel character, List<string> treeIds)
    {
        if (character.GetBehaviourImmutable() is not BehaviorDesignerBehaviourDescription behaviour)
            return false;
        foreach (var treeId in behaviour.TreeIds)
        {
            if (treeIds.Contains(treeId))
                return true;
        }

        return false;
    }

    /// <summary>Who has no role matches only an empty list.</summary>
    private static bool HasAny(CharacterModel character, List<string> roleIds) =>
        character.AvatarRole is { } role ? roleIds.Contains(role.Id) : roleIds.Count == 0;
}
