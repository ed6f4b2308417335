namespace Murvel.Model.Buildings.Kinds;

/// <summary>A building that harms attackers.</summary>
[TypeKey<BuildingModel>("trap")]
public sealed class TrapBuildingModel(TrapBuildingDescription description, string instanceId, BuildingData data, World world)
    : BuildingModel(description, instanceId, data, world)
{
    /// <summary>Names the attacker who damaged the trap.</summary>
    public event Action<CharacterModel>? OnDamageToTrap;

    public new TrapBuildingDescription Description { get; } = description;

    // Awaits TrapDescription: the property TrapDescription, looked up in the traps by Description.TrapId.
    public void CallOnDamageToTrap(CharacterModel character) => OnDamageToTrap?.Invoke(character);
}
