using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>The button of the pet window.</summary>
// Unused: the murvels' button stands with the backpack, where it is always at hand.
[TypeKey<RightPanelButtonDescription>("pet")]
public sealed class PetRightPanelButtonDescription(string id, RawNode node) : RightPanelButtonDescription(id, node)
{
    public string CombatPetIcon { get; } = node.GetAddress("combat_pet_icon");

    public string CombatPetName { get; } = node.GetTerm("combat_pet_name");
}
