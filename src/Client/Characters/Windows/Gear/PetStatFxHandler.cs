/*
 * Remembers a measured value and compares it with a new measurement whenever the player's
 * equipment changes. The two factory methods pair an effect with what it measures, and a rise
 * plays that effect at the pet's container. The handler listens from its construction on, so its
 * owner has to dispose it before letting the container go.
 */
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>Plays an effect on a pet's preview whenever a change of the player's gear raises a value.</summary>
public sealed class PetStatFxHandler
{
    private readonly CharacterContainer _container;
    private readonly World _world;
    private readonly string _fxId;
    private readonly Func<int> _measure;
    private int _value;

    /// <summary>
    /// The first measurement is the baseline, so creating a handler plays nothing.
    /// </summary>
    private PetStatFxHandler(CharacterContainer container, World world, string fxId, Func<int> measure)
    {
        (_container, _world, _fxId, _measure, _value) = (container, world, fxId, measure, measure());
        world.Player.Character.Equip.InventoryChanged += HandleEquipChanged;
    }

    public static PetStatFxHandler ForPower(PetModel pet, CharacterContainer container, World world) => new(
        container, world, "fx_character_stats_power",
        () => BattleSystemFormulas.CalculateMurPowerForStatsDialog(pet.CharacterModel, world));

    /// <summary>
    /// Measures the player's satellite, not the pet; the pet's container is just where the effect
    /// appears.
    /// </summary>
    public static PetStatFxHandler ForResistance(CharacterContainer container, World world) => new(
        container, world, "fx_character_stats_resistance",
        () => (int)world.Player.Character.EquipCells.GetSatelliteAbsorbAndZeroIfBroken());

    public void Dispose() => _world.Player.Character.Equip.InventoryChanged -= HandleEquipChanged;

    private void HandleEquipChanged(IInventories equip)
    {
        var before = _value;
        // The new value is kept after a fall too. From 50 to 40 nothing plays, but from 40 to 45
        // the effect does, although 45 is below the first value.
        _value = _measure();
        if (_value > before)
            _container.Owner.Up<UI3DSceneController>()?.PlayEffect(_fxId, _container.Transform);
    }
}
