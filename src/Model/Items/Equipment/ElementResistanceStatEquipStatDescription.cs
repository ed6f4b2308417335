/*
 * Registers the worn stack's value as a resistance modifier for one element, and takes it back
 * when the stack comes off.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>Protects the wearer from a share of one element's damage.</summary>
[TypeKey<EquipStatDescription>("element_resistance")]
public sealed class ElementResistanceStatEquipStatDescription(string id, RawNode node, References references)
    : EquipStatDescription(id, node)
{
    public ElementDescription Element { get; } = references.Elements[node.GetString("element_id")];

    /// <summary>
    /// The stack is passed along with the element as the source of the modifier, so Removed must be
    /// given the same stack to find it again.
    /// </summary>
    public override void Weared(CharacterModel character, IInventoryStack stack) =>
        character.Stats.ElementResistance.SetModifier(Element, stack, stack.GetStat(Id));

    public override void Removed(CharacterModel character, IInventoryStack stack) =>
        character.Stats.ElementResistance.ResetModifier(Element, stack);
}
