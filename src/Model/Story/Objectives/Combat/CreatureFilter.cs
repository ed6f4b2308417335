/*
 * Tests a creature against the kind, level, element and shine read from an objective's node; all
 * that are set must match. The static checks don't depend on the node and tell whether a creature
 * is wild or can be caught. Counters combine the two, as KillMobsObjective does.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Story;

/// <summary>The keys with which an objective narrows the creatures that count: kind, level, element and shine.</summary>
public sealed class CreatureFilter(RawNode node, References references)
{
    public AvatarFilterMultiDescription Avatars { get; } = new(node, references);

    public IReadOnlyList<string> ElementIds { get; } = node.GetIds<ElementDescription>("element_ids");

    /// <summary>Null for either.</summary>
    public bool? IsShiny { get; } = node.ContainsKey("is_shiny") ? node.GetBool("is_shiny") : null;

    /// <summary>Whether the character is alive and none of the player's own or friends.</summary>
    public static bool IsWild(CharacterModel character, World world) =>
        !character.IsDead && !character.IsPet && !character.IsPlayer
        && world.Player.Character.GetRelationTo(character).Attitude != Attitude.Friendly
        && !world.Player.Character.Taming.IsCharacterDefender(character);

    /// <summary>
    /// Says nothing of whether the creature is alive, wild or mortal; IsCatchTarget adds those
    /// conditions.
    /// </summary>
    public static bool IsCatchable(CharacterModel character) => character.AvatarDescription.PetSkin is not null && !character.IsCatchImmune;

    public static bool IsCatchTarget(CharacterModel character, World world) =>
        IsCatchable(character) && !character.Immortal.IsImmortal && IsWild(character, world);

    public bool Check(CharacterModel character) => Check(character, character.Level);

    /// <summary>
    /// The level is passed separately for callers that have one other than the character's own,
    /// such as KillMobsObjective with the level of a pet.
    /// </summary>
    public bool Check(CharacterModel character, int level) => CheckKind(character, level) && CheckShiny(character);

    /// <summary>
    /// Leaves out shine, so it can be true where Check is false.
    /// </summary>
    public bool CheckKind(CharacterModel character, int level) =>
        Avatars.Check(character.AvatarDescription, level) && ElementIds.Allows(character.AvatarDescription.Element?.Id);

    /// <summary>
    /// Null lets both through, but false is a demand of its own: it turns shiny creatures away.
    /// </summary>
    private bool CheckShiny(CharacterModel character) => IsShiny is not { } isShiny || character.Customization.IsShiny == isShiny;
}
