/*
 * Joins a trap building to the TrapDescription it works by, and tells listeners who damaged it.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Model.Home;

/// <summary>A building that harms attackers.</summary>
[TypeKey<BuildingModel>("trap")]
public sealed class TrapBuildingModel(TrapBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    /// <summary>Names the attacker who damaged the trap.</summary>
    public event Action<CharacterModel>? OnDamageToTrap;

    public new TrapBuildingDescription Description { get; } = description;

    /// <summary>
    /// Resolved once, at construction, from the id in the building description.
    /// </summary>
    public TrapDescription TrapDescription { get; } = world.References.Traps[description.TrapId];

    /// <summary>
    /// C# lets only the declaring type raise an event, so other code goes through here.
    /// </summary>
    public void CallOnDamageToTrap(CharacterModel character) => OnDamageToTrap?.Invoke(character);
}
