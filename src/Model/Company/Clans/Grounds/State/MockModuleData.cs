/*
 * Keeps the state of one building module and converts it to and from JSON and to the clan message.
 * It has no constructor for messages, since it is only sent in that form.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A module of a building of <see cref="MockBuilderData"/>.</summary>
public sealed class MockModuleData
{
    public MockModuleData()
    {
    }

    public MockModuleData(RawNode json)
    {
        Id = json.GetString("id");
        Ingredients = json.GetIntDictionary("ingredients");
        // Null means that the module has no active bonus, which differs from a bonus whose values
        // are all 0. ToJson and ToData pass the null on.
        ActiveBonus = json.GetNode("active_bonus", noFail: true) is { } bonus ? new MockActiveBonusData(bonus) : null;
        WasDowngraded = json.GetBool("was_downgraded");
    }

    /// <summary>Of its description.</summary>
    public string? Id { get; set; }

    /// <summary>Brought for the next tier.</summary>
    public Dictionary<string, int> Ingredients { get; } = [];

    public MockActiveBonusData? ActiveBonus { get; set; }

    public bool WasDowngraded { get; set; }

    public RawNode ToJson() => new()
    {
        ["id"] = Id,
        ["ingredients"] = Ingredients.ToDictionary(),
        ["active_bonus"] = ActiveBonus?.ToJson(),
        ["was_downgraded"] = WasDowngraded,
    };

    public ModuleData ToData() => new()
    {
        Id = Id,
        Ingredients = Ingredients.ToDictionary(),
        ActiveBonus = ActiveBonus?.ToData(),
        WasDowngraded = WasDowngraded,
    };
}
