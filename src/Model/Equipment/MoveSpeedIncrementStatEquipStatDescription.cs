namespace Murvel.Model.Equipment;

/// <summary>Speeds the wearer up by a share.</summary>
[TypeKey<EquipStatDescription>("move_speed_modifier")]
public sealed class MoveSpeedIncrementStatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
{
    public override void Weared(CharacterModel character, IInventoryStack stack)
    {
        // Awaits CharacterModel: the wearer's stat (items has it parked).
    }

    public override void Removed(CharacterModel character, IInventoryStack stack)
    {
        // Awaits CharacterModel: the wearer's stat (items has it parked).
    }
}
