/*
 * Sets up a small clan base from an inline design and lets a test play the server by hand. The
 * constructor opens the location and builds a merger, which takes in server states, and a console,
 * which sends requests through a fake client. That client writes a short text into Sent for each
 * request and answers none of them, so a test passes the answer to Merge itself. Plan and the
 * indexer then show which buildings stand in the location. Reload repeats the opening on a
 * reloaded world, while Sent goes on growing.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Network.Clans.Building;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Tests.Company;

/// <summary>A clan base with a hall of three tiers and a hut, and the server's side of its console.</summary>
public sealed class ClanGrounds
{
    /// <summary>
    /// The design below writes the wood and axe ids out again as plain text, so a change to either
    /// constant has to be repeated there.
    /// </summary>
    public const string Wood = "mur_resourse_primary_wood_1";
    public const string Axe = "mur_tools_axe_1";
    public const string Meal = "mur_consumable_secondary_stew_2";

    /// <summary>
    /// The entries with $for become one record for each t: hall_1 leads to hall_2, hall_2 to
    /// hall_3, and hall_3 has null as its next tier. The root stands in tier 1 alone because of its
    /// $if. The libraries upgrade with the building and cost 80 wood and an axe, while the hut has
    /// its own recipe of 7 wood.
    /// </summary>
    private const string Design = """
        {
          "building_passive_bonuses": {
            "seats": { "type": "clan_size", "amount": 5 },
            "lore_${t}": { "$for": { "t": "1..3" }, "type": "exp", "amount": "${t / 10}" },
          },
          "building_active_bonuses": {
            "tea": {
              "type": "restore_energy", "fuel_stack_id": "mur_resourse_primary_wood_1", "fuel_amount_min": 5, "fuel_amount_max": 10,
              "seconds_per_fuel": 60, "uses_per_day": 1, "amount": 20,
            },
            "safe": { "type": "take_gold" },
          },
          "building_defence_slots": { "gate": { "type": "melee", "stats": {}, "behaviour_id": "null" } },
          "recipes": {
            "test_planks": {
              "version": "1.0.0", "type": "simple", "show_in_technology": false,
              "ingredients": { "mur_resourse_primary_wood_1": 80, "mur_tools_axe_1": 1 },
            },
            "hut": { "version": "1.0.0", "type": "Building", "show_in_technology": false, "ingredients": { "mur_resourse_primary_wood_1": 7 } },
          },
          "building_modules": {
            "library_${t}": {
              "$for": { "t": "1..3" },
              "type": "default", "sub_type": "library", "tier": "${t}", "upgrade_with_building": true, "passive_bonus_id": "lore_${t}",
              "collection": { "recipe_id": "test_planks" },
            },
            "kettle_1": { "type": "default", "sub_type": "kettle", "tier": 1, "active_bonus_id": "tea" },
            "safe_1": { "type": "default", "sub_type": "safe", "tier": 1, "active_bonus_id": "safe" },
          },
          "building_sounds_view": { "silent": {} },
          "buildings": {
            "hall_${t}": {
              "$for": { "t": "1..3" },
              "version": "1.0.0", "type": "clan", "tier": "${t}", "next_tier_id": "${t < 3 ? 'hall_' + (t + 1) : null}",
              "root": { "$if": "t == 1", "id": "hall", "sub_type": "hq", "size_x": 3, "size_z": 3 },
              "view": { "furniture_sounds": "silent" },
              "passive_bonus_ids": ["seats"],
              "dragbox_id": "survey_safe",
              "module_slots": { "left": "library", "right": "kettle", "back": "safe" },
              "defence_slots": { "a": "gate", "b": "gate" },
            },
            "hut": {
              "version": "1.0.0", "type": "clan", "tier": 1, "root": { "id": "huts", "sub_type": "hut", "size_x": 2, "size_z": 2 },
              "view": { "furniture_sounds": "silent" }, "defence_slots": { "a": "gate" },
            },
          },
          "clan_pvp": {
            "assault": { "global_map_locations": ["mur_loc_special_clan_base"], "revenge_global_map_locations": ["mur_loc_special_arena"] },
            "defence_slot": { "fuel_free_time": 0 },
          },
        }
        """;

    /// <summary>
    /// Open does not reset this count, so names stay distinct across a Reload: after new-1 comes
    /// new-2, even in the new console.
    /// </summary>
    private int _built;

    /// <summary>
    /// Property initialisers run before this body, so Test and Sent already exist when Open uses
    /// them.
    /// </summary>
    public ClanGrounds() => Open();

    public TestWorld Test { get; } = new(Design);

    /// <summary>
    /// Open assigns this, and the constructor calls Open, hence the null!. Read it afresh after
    /// Reload, which assigns it again along with Merger and Console.
    /// </summary>
    public LocationModel Location { get; private set; } = null!;

    public ClanBuilderMerger Merger { get; private set; } = null!;

    public ClanBuilderConsole Console { get; private set; } = null!;

    /// <summary>The direct requests that reached the server.</summary>
    public List<string> Sent { get; } = [];

    /// <summary>All buildings as "index:id@x,y".</summary>
    public string Plan => string.Join(' ', Location.Buildings.Get<ClanBuildingModel>()
        .Select(building => (Building: building, Cell: building.GetGridPosition(Location.Description)))
        .Select(each => $"{each.Building.GetServerInstanceId()}:{each.Building.Description.Id}@{each.Cell.X},{each.Cell.Z}")
        .Order());

    /// <summary>
    /// Single throws when no building or more than one has the index, so a lookup also proves that
    /// the index is unique.
    /// </summary>
    public ClanBuildingModel this[string index] => Location.Buildings.Get<ClanBuildingModel>().Single(building => building.GetServerInstanceId() == index);

    public static BuildingState State(string index, string id, int x, int y, int revision = 1) =>
        new() { Index = index, Id = id, X = x, Y = y, BuildingRevision = revision };

    /// <summary>
    /// The axe is half worn and has an instance id of its own, so a durability or id that gets lost
    /// or reset on the way shows in a comparison.
    /// </summary>
    public static Wire.CharacterData Member(string uid) => new()
    {
        MemberUid = uid,
        Name = "Mr " + uid,
        Equip = { ["13"] = new Wire.InventoryStackData { Id = Axe, Durability = 0.5, InstanceId = 77 } },
    };

    /// <summary>
    /// The states become a dictionary by index, which throws on a null or repeated index, so give
    /// each state its own. With isFull false the response presents itself as a partial one.
    /// </summary>
    public void Merge(bool isFull, params BuildingState[] buildings) =>
        Merger.MergeServerState(new StateResponse { IsFullState = isFull, Buildings = buildings.ToDictionary(building => building.Index!) });

    /// <summary>
    /// The world is reloaded first because Open reads Test.World for the location, the merger and
    /// the console.
    /// </summary>
    public void Reload()
    {
        Test.Reload();
        Open();
    }

    private void Open()
    {
        // The same location id stands in the assault list of the design; the two have to agree.
        Location = Test.World.GlobalMap.ReloadOrGenerateLocation("mur_loc_special_clan_base", level: 0);
        Merger = new ClanBuilderMerger(Location, Test.World);
        // The console and the merger share one location and one world, so what a test merges is
        // what the console works on.
        Console = new ClanBuilderConsole(new Client(Sent), Location, Test.World, () => $"new-{++_built}");
    }

    /// <summary>
    /// Holds the very list that Sent exposes, so an entry is visible to the test as soon as the
    /// request is made.
    /// </summary>
    private sealed class Client(List<string> sent) : IClanBuilderClient
    {
#pragma warning disable CS0067 // The tests hand the server's answers to the merger themselves.
        public event BuildingUpdateHandler? OnBuildingUpdated;
        public event FuelUpdateHandler? OnFuelUpdated;
        public event StateUpdateHandler? OnStateUpdated;
        public event ClanUpdateHandler? OnClanUpdated;
        public event ResourceRequestFailHandler? OnRequestFailed;
        public event GoldUpdateHandler? OnGoldUpdated;
        public event DefenderUpdateHandler? OnDefenderUpdated;
        public event ResourceConfirmationHandler? OnResourceConfirmation;
#pragma warning restore CS0067

        public void RequestState(StateRequest request) => sent.Add("state");

        /// <summary>
        /// Index, position and rotation are left out of the text, so a test of those has to look
        /// elsewhere than in Sent.
        /// </summary>
        public void Build(string buildingIndex, string buildingId, BuilderGridPosition position, byte rotationIndex) => sent.Add($"build {buildingId}");

        public void UpgradeBuilding(string buildingIndex, string nextTierId) => sent.Add($"upgrade {buildingIndex} {nextTierId}");

        /// <summary>
        /// A null slot is written as nothing but leaves its space: for building new-1 the text is
        /// "module new-1 " with a blank at the end. The other requests with a slot do the same.
        /// </summary>
        public void UpgradeModule(string buildingIndex, string? slotId) => sent.Add($"module {buildingIndex} {slotId}");

        public void Move(string buildingIndex, BuilderGridPosition position, byte rotationIndex) => sent.Add($"move {buildingIndex}");

        public void GetGold(string buildingIndex, string? slotId) => sent.Add($"gold {buildingIndex} {slotId}");

        public void BoostGoldIncome(string buildingIndex, string? slotId) => sent.Add($"boost {buildingIndex} {slotId}");

        public void AssignDefender(string buildingIndex, string? defenceSlotId) => sent.Add($"defend {buildingIndex} {defenceSlotId}");

        public void Dispose()
        {
        }
    }
}
