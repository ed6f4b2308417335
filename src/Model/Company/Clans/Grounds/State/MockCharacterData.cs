/*
 * Holds a fighter's identity, place, health, look, food, equipment and stats, and converts them
 * between stored JSON and the clan message. Nested records do their own conversion, and the
 * equipment goes through the map helpers. Only the way in from a message filters anything: JSON
 * and outgoing messages carry the equipment as it is held.
 */
using System.Numerics;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The copy of a member's character that defends a clan's grounds, or attacks them.</summary>
public sealed class MockCharacterData
{
    public MockCharacterData()
    {
    }

    public MockCharacterData(RawNode json)
    {
        MemberUid = json.GetString("member_uid");
        Name = json.GetString("name");
        // The coordinates lie beside the other fields as x, y and z, not in a node of their own,
        // so the whole node is read.
        Position = json.GetXyz();
        Damage = json.GetInt("damage");
        IsDead = json.GetBool("is_dead");
        Customization = new MockCustomizationData(json.GetNode("customization"));
        Fuel = new MockCharacterFuelData(json.GetNode("fuel"));
        Equip = json.GetNode("equip").ReadMap(stack => new MockInventoryStackData(stack));
        Stats = json.GetStats();
    }

    /// <summary>Equipment that is worn out stays behind.</summary>
    public MockCharacterData(CharacterData data)
    {
        (MemberUid, Name, Position) = (data.MemberUid, data.Name, new Vector3(data.X, data.Y, data.Z));
        (Damage, IsDead) = (data.Damage, data.IsKilled);
        // Customization, Fuel, Equip and Stats must be present in the message; a null in one of
        // them throws here.
        Customization = new MockCustomizationData(data.Customization!);
        Fuel = new MockCharacterFuelData(data.Fuel!);
        // An item with durability 0 is dropped and one with 0.5 is kept. A cell that occurs twice
        // among the kept items makes ToDictionary throw.
        Equip = data.Equip!.Where(entry => entry.Value.Durability > 0)
            .ToDictionary(entry => entry.Key, entry => new MockInventoryStackData(entry.Value));
        // Builds a dictionary from the message's pairs, so a repeated stat id throws as well.
        Stats = new Dictionary<string, float>(data.Stats!);
    }

    public string? MemberUid { get; set; }

    public string? Name { get; set; }

    public Vector3 Position { get; set; }

    public int Damage { get; set; }

    public bool IsDead { get; set; }

    public MockCharacterFuelData Fuel { get; } = new();

    public MockCustomizationData Customization { get; } = new();

    /// <summary>By inventory cell.</summary>
    public Dictionary<string, MockInventoryStackData> Equip { get; } = [];

    public Dictionary<string, float> Stats { get; } = [];

    public RawNode ToJson() => new()
    {
        ["member_uid"] = MemberUid,
        ["name"] = Name,
        ["x"] = Position.X,
        ["y"] = Position.Y,
        ["z"] = Position.Z,
        ["damage"] = Damage,
        ["is_dead"] = IsDead,
        ["fuel"] = Fuel.ToJson(),
        ["customization"] = Customization.ToJson(),
        ["equip"] = Equip.WriteMap(stack => stack.ToJson()),
        ["stats"] = Stats,
    };

    /// <summary>
    /// IsDead travels as IsKilled, and the maps become lists of pairs.
    /// </summary>
    public CharacterData ToData() => new()
    {
        MemberUid = MemberUid,
        Name = Name,
        X = Position.X,
        Y = Position.Y,
        Z = Position.Z,
        Damage = Damage,
        IsKilled = IsDead,
        Fuel = Fuel.ToData(),
        Customization = Customization.ToData(),
        Equip = Equip.ToPairs(stack => stack.ToData()),
        Stats = Stats.ToList(),
    };
}
