/*
 * Keeps the state of one clan building and converts it between three forms: the initial
 * description, stored JSON and the clan message. Modules and defence slots convert themselves; the
 * building only passes their constructors and methods to the map helpers. A new field has to be
 * added to the JSON constructor, ToJson and ToData alike, or it is lost on one of these ways.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>A building of <see cref="MockBuilderData"/>.</summary>
public sealed class MockBuildingData
{
    public MockBuildingData()
    {
    }

    /// <summary>
    /// The description's Id becomes the Index here, and its BuildingId becomes the Id. Revision
    /// starts at 0, and the maps stay empty.
    /// </summary>
    public MockBuildingData(ClanBuildingInitialDescription initial) =>
        (Index, Id, X, Y, RotationIndex) = (initial.Id, initial.BuildingId, initial.X, initial.Y, (byte)initial.RotationIndex);

    public MockBuildingData(RawNode json)
    {
        Index = json.GetString("index");
        Id = json.GetString("id");
        X = json.GetInt("x");
        Y = json.GetInt("y");
        Revision = json.GetInt("revision");
        // Keeps the low eight bits instead of throwing on a number outside the byte range: 3 stays
        // 3, 256 becomes 0 and -1 becomes 255.
        RotationIndex = unchecked((byte)json.GetInt("rotation_index"));
        WasDowngraded = json.GetBool("was_downgraded");
        Ingredients = json.GetIntDictionary("ingredients");
        // Replaces the empty map of the initializer, which a get-only property allows only during
        // construction; afterwards entries change but the map stays the same.
        Modules = json.TryGetNode("modules").ReadMap(module => new MockModuleData(module));
        DefenceSlots = json.TryGetNode("defence_slots").ReadMap(slot => new MockDefenceSlotData(slot));
    }

    /// <summary>Its key among the buildings.</summary>
    public string? Index { get; set; }

    /// <summary>Of its description.</summary>
    public string? Id { get; set; }

    /// <summary>The lowest cell that it covers.</summary>
    public int X { get; set; }

    /// <inheritdoc cref="X"/>
    public int Y { get; set; }

    /// <summary>Grows with each change.</summary>
    public int Revision { get; set; }

    public byte RotationIndex { get; set; }

    public bool WasDowngraded { get; set; }

    public Dictionary<string, MockModuleData> Modules { get; } = [];

    public Dictionary<string, MockDefenceSlotData> DefenceSlots { get; } = [];

    /// <summary>Brought for the next tier.</summary>
    public Dictionary<string, int> Ingredients { get; } = [];

    public RawNode ToJson() => new()
    {
        ["index"] = Index,
        ["id"] = Id,
        ["x"] = X,
        ["y"] = Y,
        ["rotation_index"] = RotationIndex,
        ["was_downgraded"] = WasDowngraded,
        ["revision"] = Revision,
        ["ingredients"] = Ingredients.ToDictionary(),
        ["modules"] = Modules.WriteMap(module => module.ToJson()),
        ["defence_slots"] = DefenceSlots.WriteMap(slot => slot.ToJson()),
    };

    /// <summary>
    /// Collections are copied, so a later change to this record doesn't alter a message that was
    /// already made.
    /// </summary>
    public BuildingState ToData() => new()
    {
        Index = Index,
        Id = Id,
        X = X,
        Y = Y,
        RotationIndex = RotationIndex,
        BuildingRevision = Revision,
        WasDowngraded = WasDowngraded,
        Ingredients = Ingredients.ToDictionary(),
        Modules = Modules.ToPairs(module => module.ToData()),
        DefenceSlots = DefenceSlots.ToPairs(slot => slot.ToData()),
    };
}
