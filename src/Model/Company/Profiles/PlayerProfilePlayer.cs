/*
 * Copies the character's values out of the profile's "player" node, all in the constructor. The
 * look becomes a CustomizationModel built on the design data's customization, and the equipment
 * goes through PlayerProfileCommon, which drops what the design data doesn't know.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Another player's character.</summary>
public sealed class PlayerProfilePlayer
{
    /// <param name="node">Without it, the part has no data.</param>
    public PlayerProfilePlayer(RawNode? node, World world)
    {
        // Returning here leaves the initial values: an empty nickname, zeros and empty Stats, but
        // null for Customization and EquipInventories, which callers must check.
        if (node is null)
            return;

        (Nickname, Level, Health) = (node.GetString("nickname"), node.GetInt("level"), node.GetInt("health"));
        Stats = node.GetFloatDictionary("stats");
        var look = node.GetNode("customization");
        Customization = new CustomizationModel(
            new CustomizationData
            {
                Gender = look.GetInt("gender"),
                SkinColor = look.GetInt("skin_color"),
                HairColor = look.GetInt("hair_color"),
            },
            world.References.Customization);
        EquipInventories = PlayerProfileCommon.DeserializeEquip(node.GetNodeList("equip"), world);
    }

    public string Nickname { get; } = string.Empty;

    public int Level { get; }

    public int Health { get; }

    public IReadOnlyDictionary<string, float> Stats { get; } = new Dictionary<string, float>();

    public CustomizationModel? Customization { get; }

    public IInventories? EquipInventories { get; }
}
