namespace Murvel.Model.Equipment;

/// <summary>Adds to the wearer's stat of the same id.</summary>
[TypeKey<EquipStatDescription>("stat")]
public sealed class StatEquipStatDescription(string id, RawNode node) : EquipStatDescription(id, node)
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
