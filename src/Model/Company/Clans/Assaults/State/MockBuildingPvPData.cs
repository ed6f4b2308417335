/*
 * Describes one building in the copied base: where it stands, how it is turned, what is fitted in
 * its slots and whether its safe is gone. The JSON constructor and ToJson must agree on the keys,
 * or a saved building loses values when it is read again. ToData builds the network form, in which
 * the two dictionaries become collections of pairs.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A building of <see cref="MockLocationData"/>.</summary>
public sealed class MockBuildingPvPData
{
    public MockBuildingPvPData()
    {
    }

    public MockBuildingPvPData(RawNode json)
    {
        Index = json.GetString("index");
        Id = json.GetString("id");
        X = json.GetInt("x");
        Y = json.GetInt("y");
        IsDragboxStolen = json.GetBool("is_dragbox_stolen");
        // Only the low 8 bits are kept and nothing is thrown: 257 becomes 1 and -1 becomes 255.
        RotationIndex = unchecked((byte)json.GetInt("rotation_index"));
        var modules = json.GetNode("modules");
        // The slot names are the node's own keys, so a new slot needs no change here.
        Modules = modules.ToDictionary(module => module.Key, module => modules.GetString(module.Key));
        DefenceSlots = json.GetNode("defence_slots").ReadMap(slot => new MockDefenceSlotData(slot));
    }

    public string? Index { get; set; }

    /// <summary>Of its description.</summary>
    public string? Id { get; set; }

    /// <summary>The lowest cell that it covers.</summary>
    public int X { get; set; }

    /// <inheritdoc cref="X"/>
    public int Y { get; set; }

    /// <summary>An attacker has carried its safe off.</summary>
    public bool IsDragboxStolen { get; set; }

    public byte RotationIndex { get; set; }

    /// <summary>Ids by slot.</summary>
    public Dictionary<string, string> Modules { get; } = [];

    public Dictionary<string, MockDefenceSlotData> DefenceSlots { get; } = [];

    public RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["index"] = Index,
        ["x"] = X,
        ["y"] = Y,
        ["is_dragbox_stolen"] = IsDragboxStolen,
        ["rotation_index"] = RotationIndex,
        ["modules"] = Modules.ToDictionary(),
        ["defence_slots"] = DefenceSlots.WriteMap(slot => slot.ToJson()),
    };

    public BuildingPvPData ToData() => new()
    {
        Index = Index,
        Id = Id,
        X = X,
        Y = Y,
        IsDragboxStolen = IsDragboxStolen,
        RotationIndex = RotationIndex,
        Modules = Modules.ToList(),
        DefenceSlots = DefenceSlots.ToPairs(slot => slot.ToData()),
    };
}
