/*
 * Turns an attack description into a WeaponAttackAction through the registry in
 * ModelFactoryManager, with the description's Type as the key. Both public methods pack their
 * arguments into an AttackOrder and hand it to the private Create, which checks the key and then
 * builds.
 */
using System.Numerics;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Places;

namespace Murvel.Model.Characters;

/// <summary>Makes the kind of attack that a weapon's description names.</summary>
public static class WeaponAttackActionFactory
{
    public static WeaponAttackAction Create(
        CharacterModel character, LocationModel? location, CharacterModel? target, WeaponAttackActionDescription description,
        World world) =>
        Create(new AttackOrder(character, location, target, Vector3.Zero), description, world);

    /// <summary>
    /// An order aimed at a point carries a null target. A description without IsAoe is refused
    /// here, before its type is looked up.
    /// </summary>
    public static WeaponAttackAction CreateCoordAoeAttack(
        CharacterModel character, LocationModel? location, Vector3 coordTarget, WeaponAttackActionDescription description, World world) =>
        description.IsAoe
            ? Create(new AttackOrder(character, location, null, coordTarget), description, world)
            : throw new NotSupportedException($"An attack of type '{description.Type}' can't be aimed at a point.");

    /// <summary>
    /// Checking the key first makes an unregistered type fail with a message that names it.
    /// </summary>
    private static WeaponAttackAction Create(AttackOrder order, WeaponAttackActionDescription description, World world) =>
        ModelFactoryManager.Factory.ContainsKey<WeaponAttackAction>(description.Type)
            ? ModelFactoryManager.Build<WeaponAttackAction>(description.Type, order, description, world)
            : throw new NotSupportedException($"There is no attack of type '{description.Type}'.");
}

/// <summary>Who attacks whom, or which point; the zero vector stands for no point.</summary>
public readonly record struct AttackOrder(CharacterModel Character, LocationModel? Location, CharacterModel? Target, Vector3 CoordTarget);
