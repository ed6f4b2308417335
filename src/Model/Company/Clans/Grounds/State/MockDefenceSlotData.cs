/*
 * Ties a post's id to the character that holds it, and converts both between JSON and the clan
 * message.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A post at a clan building, and who holds it.</summary>
public sealed class MockDefenceSlotData
{
    public MockDefenceSlotData()
    {
    }

    public MockDefenceSlotData(RawNode json)
    {
        Id = json.GetString("id");
        // Without a stored character the empty one from the initializer stays, so Character needs
        // no null check after loading.
        if (json.GetNode("character", noFail: true) is { } character)
            Character = new MockCharacterData(character);
    }

    /// <summary>
    /// Unlike the JSON way, this one needs a character and throws on null.
    /// </summary>
    public MockDefenceSlotData(DefenceSlotData data) => (Id, Character) = (data.Id, new MockCharacterData(data.Character!));

    public string? Id { get; set; }

    /// <summary>Without a member's uid, nobody.</summary>
    public MockCharacterData Character { get; set; } = new();

    public RawNode ToJson() => new() { ["id"] = Id, ["character"] = Character.ToJson() };

    public DefenceSlotData ToData() => new() { Id = Id, Character = Character.ToData() };
}
