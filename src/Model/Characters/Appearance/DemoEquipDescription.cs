/*
 * Reads the ids of a pet preset, a weapon, armour and a drone, and turns them into descriptions in
 * a second step. Until CacheDependencies runs, which CustomizationDescription does along with its
 * own lookup, the single items are null and Armor is empty.
 */
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>What the character wears, and which pet stands by, while its look is edited.</summary>
public sealed class DemoEquipDescription(RawNode node)
{
    private readonly string _petPresetId = node.GetString("pet_preset_id");
    private readonly string _weaponStackId = node.GetString("weapon_stack_id");
    private readonly List<string> _armorStackIds = node.GetStringList("armor_stack_ids");
    private readonly string _droneStackId = node.GetString("drone_stack_id");

    public PetPresetDescription? PetPreset { get; private set; }

    public InventoryStackDescription? Weapon { get; private set; }

    public IReadOnlyList<InventoryStackDescription> Armor { get; private set; } = [];

    public InventoryStackDescription? Drone { get; private set; }

    public void CacheDependencies(References references)
    {
        // An empty id means that there is no such item: the property becomes null without a
        // lookup.
        PetPreset = _petPresetId.Length > 0 ? references.PetsPresets[_petPresetId] : null;
        Weapon = _weaponStackId.Length > 0 ? references.InventoryStacks[_weaponStackId] : null;
        Drone = _droneStackId.Length > 0 ? references.InventoryStacks[_droneStackId] : null;
        Armor = _armorStackIds.ConvertAll(id => references.InventoryStacks[id]);
    }
}
