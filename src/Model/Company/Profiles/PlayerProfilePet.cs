using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Another player's pet. It has no data when there is none, or when we don't know its skin or kind.</summary>
public sealed class PlayerProfilePet
{
    public PlayerProfilePet(RawNode node, World world)
    {
        var (skinId, protoPetId) = (node.GetString("skin_id"), node.GetString("proto_pet_id"));
        if (!world.References.PetsSkins.ContainsKey(skinId) || !world.References.ProtoPets.ContainsKey(protoPetId))
            return;

        (Name, SkinId, ProtoPetId) = (node.GetString("name"), skinId, protoPetId);
        (Gender, Level) = ((Gender)node.GetInt("gender"), node.GetInt("level"));
        EquipInventories = PlayerProfileCommon.DeserializeEquip(node.GetNodeList("equip"), world);
    }

    public string? Name { get; }

    public string? SkinId { get; }

    public string? ProtoPetId { get; }

    public Gender Gender { get; }

    public int Level { get; }

    public IInventories? EquipInventories { get; }
}
