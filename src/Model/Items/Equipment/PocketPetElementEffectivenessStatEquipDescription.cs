/*
 * Sets the stack's value as the armband modifier for pets of one element, and resets it when the
 * stack comes off.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Raises the damage of the wearer's pets of one element by a share.</summary>
[TypeKey<EquipStatDescription>("murvel_element_damage")]
public sealed class PocketPetElementEffectivenessStatEquipDescription(string id, RawNode node, References references)
    : EquipStatDescription(id, node)
{
    public ElementDescription Element { get; } = references.Elements[node.GetString("element_id")];

    /// <summary>
    /// Only the element identifies the modifier, not the stack, so Removed clears it whichever
    /// stack it is given.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.ElementEffectiveness.SetModifierFromArmbandForPet(Element, stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.ElementEffectiveness.ResetModifierFromArmbandForPet(Element);
}
