/*
 * Adds one condition to the base rules for visibility: a pet must be spawned. It is tested anew
 * each time Setup looks at the open window.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>There while a murvel accompanies the player.</summary>
[TypeKey<RightPanelButtonModel>("combat_pet_info")]
public sealed class CombatPetInfoRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    protected override bool CheckIsVisible() => Player.Pets.Pets.SpawnedPet is not null && base.CheckIsVisible();
}
