/*
 * Plays the server for building on the clan's grounds: it changes the state in Data, writes it to
 * a JSON file and raises events after a short delay. A change usually passes Fails, alters Data
 * and ends in TellBuilding, TellFuel or Save. When the clan manager raises OnClanBaseInfoReceived,
 * Announce founds new grounds if there are none and tells the revisions, after which RequestState
 * gives the buildings asked for. Dispose ends the subscriptions made by the constructor.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Data;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;
using ClanBaseInfoData = Murvel.Shared.Network.Clans.ClanBaseInfoData;

namespace Murvel.Client.Company;

/// <summary>
/// The grounds of a clan without a server, for tests and tools. They lie in a file, and take whatever they are told. Answers come a
/// moment later, as over a connection.
/// </summary>
public sealed partial class MockClanBuilderClient : IClanBuilderClient
{
    public const string FileName = "MockBuilderData.json";

    // Seconds until an answer comes.
    private const float Soon = 0.01f;
    /// <summary>
    /// Seconds for the answers of RequestState and Announce, which wait longer than those about a
    /// single change.
    /// </summary>
    private const float StateDelay = 1;

    /// <summary>A new base's seed is below it.</summary>
    private const int LocationSeeds = 100;

    /// <summary>The maps of the offline clans' files that hold texts or objects.</summary>
    private static readonly HashSet<string> Maps = ["buildings", "modules", "defence_slots", "defenders", "attackers", "equip"];

    /// <summary>All other keys of texts and objects there. A post may be empty, and a module without a bonus.</summary>
    private static readonly HashSet<string> TextsAndObjects =
    [
        "id", "index", "name", "member_uid", "stack_id", "clan_uid", "clan_name", "leader_name", "welcome_message", "language",
        "clan_info", "icon_data", "location", "stolen_resources", "assaults_limit_info", "fuel", "customization", "stats",
    ];

    private readonly GameManager _manager;
    private readonly IClanManager _clanManager;
    private readonly Player _player;
    private readonly string _path;

    /// <param name="folder">Where the file lies.</param>
    public MockClanBuilderClient(GameManager manager, IClanManager clanManager, string folder)
    {
        (_manager, _clanManager, _player, _path) = (manager, clanManager, manager.RunningPlayer, Path.Combine(folder, FileName));
        // Load needs the fields set above, and the two handlers below need Data, so this order
        // must stay.
        Data = Load();
        _clanManager.OnClanBaseInfoReceived += Announce;
        _player.DemandingSave.SaveStored += ConfirmSoon;
    }

    public event BuildingUpdateHandler? OnBuildingUpdated;

    public event FuelUpdateHandler? OnFuelUpdated;

    public event StateUpdateHandler? OnStateUpdated;

    public event ClanUpdateHandler? OnClanUpdated;

    public event ResourceRequestFailHandler? OnRequestFailed;

#pragma warning disable CS0067 // The change of the safe tells enough.
    public event GoldUpdateHandler? OnGoldUpdated;
#pragma warning restore CS0067

    public event DefenderUpdateHandler? OnDefenderUpdated;

    public event ResourceConfirmationHandler? OnResourceConfirmation;

    /// <summary>
    /// Found puts a new object here, so a reference kept from before doesn't see later changes.
    /// </summary>
    public MockBuilderData Data { get; private set; }

    private References References => _manager.RunningWorld.References;

    private double Now => _manager.TsNow.Now;

    /// <summary>Takes the place of a building that has the same index.</summary>
    public void Build(string buildingIndex, string buildingId, BuilderGridPosition position, byte rotationIndex)
    {
        if (Fails(buildingIndex))
            return;

        // The grid's Z is stored as Y; Move does the same.
        var building = new BuildingState { Index = buildingIndex, Id = buildingId, X = position.X, Y = position.Z, RotationIndex = rotationIndex };
        Data.Buildings[buildingIndex] = building;
        // Comes before TellBuilding, which writes the file at once and would otherwise leave the
        // modules out of it.
        InitModules(building);
        TellBuilding(building);
    }

    public void Move(string buildingIndex, BuilderGridPosition position, byte rotationIndex)
    {
        if (Fails(buildingIndex))
            return;

        var building = Data.Buildings[buildingIndex];
        (building.X, building.Y, building.RotationIndex) = (position.X, position.Z, rotationIndex);
        // Only saved: a successful move raises no event.
        Save();
    }

    public void UpgradeBuilding(string buildingIndex, string nextTierId)
    {
        if (Fails(buildingIndex))
            return;

        var building = Data.Buildings[buildingIndex];
        // Asking again for the tier that is reached already must not clear the ingredients
        // gathered for the next one.
        if (building.Id == nextTierId)
            return;

        building.Id = nextTierId;
        building.Ingredients.Clear();
        // The new tier may have slots that the old one lacked. Modules that are in place stay, but
        // for those that grow with the building.
        InitModules(building);
        TellBuilding(building);
    }

    public void UpgradeModule(string buildingIndex, string? slotId)
    {
        if (Fails(buildingIndex))
            return;

        var building = Data.Buildings[buildingIndex];
        var module = GetModule(building, slotId!);
        var subType = ((ClanBuildingDescription)References.Buildings[building.Id!]).ModuleSlots[slotId!];
        var tier = References.BuildingModules[module.Id!].Tier;
        // Looks for the same line as the slot and exactly one tier more, so tier 2 needs a tier 3.
        // Without it nothing changes, and the ingredients stay.
        if (References.BuildingModules.Values.FirstOrDefault(next => next.SubType == subType && next.Tier == tier + 1) is not { } next)
            return;

        module.Id = next.Id;
        module.Ingredients.Clear();
        TellBuilding(building);
    }

    public void RequestState(StateRequest request)
    {
        var state = Data.ToMessage();
        // No list of indexes gives no buildings, not all of them.
        state.Buildings = state.Buildings!.Where(building => request.BuildingIndexes?.Contains(building.Key) == true).ToList();
        if (!request.RequestSiteData)
            state.CellsWithoutDecors = null;
        // The state is put together when it is asked for, so changes made during the delay don't
        // join the message through Data. ApplyState puts it together only when the delay is over.
        state = MessageCopy.Of(state);
        Later(StateDelay, () => OnStateUpdated?.Invoke(state));
    }

    /// <summary>
    /// Both publishers hold on to this object through its handlers and would go on calling it
    /// without this.
    /// </summary>
    public void Dispose()
    {
        _clanManager.OnClanBaseInfoReceived -= Announce;
        _player.DemandingSave.SaveStored -= ConfirmSoon;
    }

    /// <summary>Tells the whole state anew.</summary>
    public void ApplyState()
    {
        Later(Soon, () => OnStateUpdated?.Invoke(Data.ToMessage()));
        Save();
    }

    /// <summary>
    /// Gives the stored module, or adds a new one without setting its Id. UpgradeModule and AddFuel
    /// look up rules by that Id, so they need a module that InitModules has placed.
    /// </summary>
    private static ModuleData GetModule(BuildingState building, string slotId)
    {
        if (!building.Modules.TryGetValue(slotId, out var module))
            building.Modules[slotId] = module = new ModuleData();
        return module;
    }

    /// <summary>Puts the first module of its line into each empty slot, and raises those that grow with the building.</summary>
    private void InitModules(BuildingState building)
    {
        if (References.Buildings[building.Id!] is not ClanBuildingDescription description)
            return;

        foreach (var (slotId, subType) in description.ModuleSlots)
        {
            // Nothing fits the slot at this tier, so it stays empty until a later upgrade comes
            // through here again.
            if (ClanBuildingModel.GetLowestTierModuleForBuilding(References, subType, description.Tier) is not { } least)
                continue;

            // A module already there keeps its Id and its bonus, so what UpgradeModule has reached
            // outlasts an upgrade of the building.
            if (!building.Modules.TryGetValue(slotId, out var module))
            {
                building.Modules[slotId] = module = new ModuleData
                {
                    Id = least.Id, ActiveBonus = least.ActiveBonus is null ? null : new ActiveBonusData { LastFuelTs = Now },
                };
            }

            if (least.UpgradeWithBuilding)
                module.Id = least.Id;
        }
    }

    /// <summary>
    /// Raises the failure at once and not through Later. Callers must ask before they change Data,
    /// and return on true, so that a refused request leaves no trace.
    /// </summary>
    private bool Fails(string buildingIndex, string? slotId = null, string stackId = "", int amount = 0, bool isFuel = false)
    {
        if (Data.TestFailRequests)
            OnRequestFailed?.Invoke(buildingIndex, slotId, stackId, amount, isFuel);
        return Data.TestFailRequests;
    }

    /// <summary>
    /// The listener gets the stored building itself, as it is when the answer comes. Two changes in
    /// quick succession raise two events that can both show the second state.
    /// </summary>
    private void TellBuilding(BuildingState building)
    {
        Later(Soon, () => OnBuildingUpdated?.Invoke(building));
        Save();
    }

    /// <summary>
    /// The building and the slot must exist. Unlike in TellBuilding, the message is made before the
    /// delay.
    /// </summary>
    private void TellFuel(string index, string slotId)
    {
        var change = MessageCopy.Of(new FuelChangedData
        {
            BuildingIndex = index, SlotId = slotId, ActiveBonus = Data.Buildings[index].Modules[slotId].ActiveBonus,
        });
        Later(Soon, () => OnFuelUpdated?.Invoke(change));
        Save();
    }

    /// <summary>
    /// Takes the event only as a signal: neither argument is used, and the revisions come from
    /// Data.
    /// </summary>
    private void Announce(ClanBaseInfoData? info, bool isClanChanged)
    {
        // True at the first start, and also after Load has given up a file.
        if (Data.Buildings.Count == 0)
            Found();

        var told = new ClanBaseInfoData
        {
            BuildingsRevision = Data.Buildings.Select(static building => KeyValuePair.Create(building.Key, building.Value.BuildingRevision)),
            SiteRevision = Data.SiteRevision,
        };
        Later(StateDelay, () => OnClanUpdated?.Invoke(told, Data.IsInClan, isClanChanged: false));
        Save();
    }

    /// <summary>
    /// Replaces Data whole, test switches included. The player's id becomes the clan's, and Load
    /// compares it to tell whose file it is.
    /// </summary>
    private void Found()
    {
        Data = new MockBuilderData { LocationSeed = _manager.RunningWorld.Random.Next(1, LocationSeeds), ClanUid = _player.IdUser, IsInClan = true };
        foreach (var initial in References.ClanBuilderDescription.InitialBuildings.Values)
        {
            Data.Buildings[initial.Id] = new BuildingState
            {
                Index = initial.Id, Id = initial.BuildingId, X = initial.X, Y = initial.Y, RotationIndex = (byte)initial.RotationIndex,
            };
        }

        foreach (var building in Data.Buildings.Values)
            InitModules(building);
    }

    private void Later(float seconds, Action answer) => _manager.DeferredCall(seconds, answer);

    private void Save()
    {
        var grounds = JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializeMockBuilderData, Data));
        // The serializer leaves out empty parts, but Load demands them. Each is added before the
        // next is asked for: "equip" has to be there when the iterator goes on to the stacks
        // within it, so the pairs must not be gathered in a list first.
        foreach (var (owner, key) in PartsOfCharacters(grounds, "defenders"))
            owner.TryAdd(key, new RawNode());
        AtomicFile.Write(_path, JSONUtil.ToJsonText(grounds, minify: false));
    }

    /// <summary>What every character and stack has in the file, though records leave out what is empty. Each is asked for before the next.</summary>
    /// <param name="others">The key of those who hold no post.</param>
    internal static IEnumerable<(RawNode Owner, string Key)> PartsOfCharacters(RawNode grounds, string others)
    {
        // An empty post may have no character; it gives null here, and OfType drops it.
        var defenders = grounds.TryGetNode("buildings").GetNodes()
            .SelectMany(static building => building.TryGetNode("defence_slots").GetNodes())
            .Select(static slot => slot.GetNode("character", noFail: true)).OfType<RawNode>();
        foreach (var character in defenders.Concat(grounds.TryGetNode(others).GetNodes()))
        {
            foreach (var key in (string[])["fuel", "customization", "equip", "stats"])
                yield return (character, key);
            // A stack comes before its augmentations, so one with two of them gives three pairs.
            foreach (var stack in character.GetNode("equip").GetNodes().SelectMany(static stack => stack.GetNodeList("augmentations").Prepend(stack)))
                yield return (stack, "stats");
        }
    }

    /// <summary>Records would take a null for an empty value. In place of a text or an object it means that the file is damaged.</summary>
    internal static void RefuseNulls(RawNode file) => RawNodeExtension.ForEachJsonConditional(file, null, static (name, node) =>
    {
        foreach (var (key, value) in node)
        {
            // The name catches null entries of a map, as in "buildings": {"a": null}, and the key
            // catches "buildings": null itself. A null "active_bonus" passes, since it is in
            // neither set.
            if (value is null && (Maps.Contains(name ?? "") || Maps.Contains(key) || TextsAndObjects.Contains(key)))
                throw new InvalidDataException($"\"{key}\" is null");
        }

        return false;
    });

    /// <summary>Another player's grounds, and those that can't be read, are given up with the next change.</summary>
    private MockBuilderData Load()
    {
        try
        {
            if (File.Exists(_path))
            {
                var grounds = JSONUtil.ReadJsonFileUnwrap(_path);
                // Must come before the conversion to records, after which a null could no longer
                // be told from an empty value.
                RefuseNulls(grounds);
                foreach (var (owner, key) in PartsOfCharacters(grounds, "defenders"))
                    _ = owner.GetNode(key); // Without it the file is damaged.
                // With another player's id the method goes on to the empty state below. The file
                // itself stays until the next Save.
                if (JsonToData.Deserealize<MockBuilderData>(grounds) is var saved && saved.ClanUid == _player.IdUser)
                    return saved;
            }
        }
        catch (Exception error)
        {
            // A file that can't be read is logged and doesn't stop the constructor. The empty
            // state that follows makes Announce found new grounds.
            _manager.Stage.Log.Exception(error);
        }

        return new MockBuilderData();
    }
}
