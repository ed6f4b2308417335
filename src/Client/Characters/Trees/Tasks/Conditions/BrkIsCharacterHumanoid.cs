/*
 * Judges by the rig name of the equipment holder; without a controller or holder, neither name
 * matches.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>The character has a person's body.</summary>
public sealed class BrkIsCharacterHumanoid : OwnerCondition
{
    protected override bool Holds(CharacterModel character) =>
        Context.ControllerOf(character)?.ActiveSkeleton.AnimatorController.EquipmentHolder?.RigName is "generic_male" or "generic_female";
}
