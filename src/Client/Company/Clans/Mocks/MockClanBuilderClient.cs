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
using CharacterData = Murvel.Shared.Network.Clans.Building.CharacterData;
using ClanBaseInfoData = Murvel.Shared.Network.Clans.ClanBaseInfoData;

namespace Murvel.Client.Company;

/// <summary>
/// The grounds of a clan without a server, for tests and tools. They lie in a file, and the rules are the server's. Answers come a
/// moment later, as over a connection.
/// </summary>
public sealed class MockClanBuilderClient : IClanBuilderClient
{
    public const string FileName = "MockBuilderData.json";

    // Seconds until an answer comes.
    private const float Soon = 0.01f;
    private const float StateDelay = 1;

    /// <summary>Gold that each tick brings to every safe and store.</summary>
    private const int GoldPerTick = 5;

    private readonly GameManager _manager;
    private readonly IClanManager _clanManager;
    private readonly Player _player;
    private readonly string _path;

    /// <param name="folder">Where the file lies.</param>
    public MockClanBuilderClient(GameManager manager, IClanManager clanManager, string folder)
    {
        (_manager, _clanManager, _player, _path) = (manager, clanManager, manager.RunningPlayer, Path.Combine(folder, FileName));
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

    public MockBuilderData Data { get; private set; }

    private References References => _manager.RunningWorld.References;

    private ClanGroundsRules Rules => new(References, Data, _manager.TsNow.Now);

    private string MemberUid => _clanManager.MyClan?.PlayerUid ?? string.Empty;

    public void Build(string buildingIndex, string buildingId, BuilderGridPosition position, byte rotationIndex) =>
        Change(buildingIndex, rules => rules.Build(buildingIndex, buildingId, position, rotationIndex, _player.BattlepassLevel));

    public void Move(string buildingIndex, BuilderGridPosition position, byte rotationIndex) =>
        Change(buildingIndex, rules => rules.Move(buildingIndex, position, rotationIndex), isTold: false);

    public void UpgradeBuilding(string buildingIndex, string nextTierId)
    {
        if (Data.TestFailRequests || Data.Buildings.GetValueOrDefault(buildingIndex)?.Id != nextTierId)
            Change(buildingIndex, rules => rules.UpgradeBuilding(buildingIndex));
    }

    public void UpgradeModule(string buildingIndex, string? slotId) =>
        Change(buildingIndex, rules => rules.UpgradeModule(buildingIndex, slotId ?? string.Empty));

    public void RequestState(StateRequest request)
    {
        var state = Data.ToMessage();
        state.Buildings = state.Buildings!.Where(building => request.BuildingIndexes?.Contains(building.Key) == true).ToList();
        if (!request.RequestSiteData)
            state.CellsWithoutDecors = null;
        Later(StateDelay, () => OnStateUpdated?.Invoke(state));
    }

    public void GetGold(string buildingIndex, string? slotId)
    {
        if (Rules.TakeGold(buildingIndex, slotId ?? string.Empty, MemberUid) is not { } gold)
            return;

        var wallets = _manager.GoldShopManager.ServerWallets;
        wallets.UpdateGold(wallets.GoldAmount + gold);
        TellFuel(buildingIndex, slotId!);
    }

    public void BoostGoldIncome(string buildingIndex, string? slotId)
    {
        if (Rules.BoostGoldIncome(buildingIndex, slotId ?? string.Empty) == ResponseCode.Ok)
            TellFuel(buildingIndex, slotId!);
    }

    public void AssignDefender(string buildingIndex, string? defenceSlotId)
    {
        var (stats, look) = (_player.Character.Stats, _player.Character.Customization);
        var defender = new CharacterData
        {
            MemberUid = MemberUid,
            Name = _player.Name,
            Stats =
            {
                ["stamina"] = stats.Stamina.HardPoints, ["strength"] = stats.Strength.HardPoints,
                ["dexterity"] = stats.Dexterity.HardPoints, ["wisdom"] = stats.Wisdom.HardPoints,
            },
            Customization =
            {
                Gender = (int)look.Gender, SkinColor = look.SkinColor, HairColor = look.HairColor, Hair = -1, Face = -1, Beard = -1,
            },
        };
        var former = Data.Buildings.FirstOrDefault(building =>
            building.Value.DefenceSlots.Values.Any(slot => slot.Character?.MemberUid == defender.MemberUid)).Key;
        if (defender.MemberUid.Length == 0 || Rules.AssignDefender(buildingIndex, defenceSlotId ?? string.Empty, defender) != ResponseCode.Ok)
            return;

        if (former is not null && former != buildingIndex)
            TellBuilding(former);
        var change = new DefenderChanged { BuildingIndex = buildingIndex, DefenceSlotId = defenceSlotId, Character = defender };
        Later(Soon, () => OnDefenderUpdated?.Invoke(change));
        Save();
    }

    public void Dispose()
    {
        _clanManager.OnClanBaseInfoReceived -= Announce;
        _player.DemandingSave.SaveStored -= ConfirmSoon;
    }

    /// <summary>Clears a post without telling anybody.</summary>
    public void CheatResetDefender(string buildingIndex, string slotId)
    {
        Data.Buildings[buildingIndex].DefenceSlots[slotId].Character = null;
        Save();
    }

    public void SimulateGoldServerTick()
    {
        foreach (var (index, building) in Data.Buildings)
        {
            var goldModules = building.Modules.Values.Where(module =>
                References.BuildingModules.GetValueOrDefault(module.Id ?? string.Empty)?.ActiveBonus?.Type is "take_gold" or "mine_storage");
            foreach (var module in goldModules)
            {
                (module.ActiveBonus ??= new ActiveBonusData()).Amount += GoldPerTick;
                TellBuilding(index);
            }
        }

        Save();
    }

    /// <summary>Tells the whole state anew.</summary>
    public void ApplyState()
    {
        Later(Soon, () => OnStateUpdated?.Invoke(Data.ToMessage()));
        Save();
    }

    private void Change(string buildingIndex, Func<ClanGroundsRules, ResponseCode> change, bool isTold = true)
    {
        if (Data.TestFailRequests || change(Rules) != ResponseCode.Ok)
        {
            OnRequestFailed?.Invoke(buildingIndex, null, string.Empty, 0, false);
            return;
        }

        if (isTold)
            TellBuilding(buildingIndex);
        Save();
    }

    private void TellBuilding(string index) => Later(Soon, () => OnBuildingUpdated?.Invoke(Data.Buildings[index]));

    private void TellFuel(string index, string slotId)
    {
        var change = new FuelChangedData
        {
            BuildingIndex = index, SlotId = slotId, ActiveBonus = Data.Buildings[index].Modules[slotId].ActiveBonus,
        };
        Later(Soon, () => OnFuelUpdated?.Invoke(change));
        Save();
    }

    private void Announce(ClanBaseInfoData? info, bool isClanChanged)
    {
        if (Data.Buildings.Count == 0)
        {
            Data = new MockBuilderData { ClanUid = _player.IdUser, IsInClan = true };
            Rules.Found(_manager.RunningWorld.Random);
        }

        Later(StateDelay, () => OnClanUpdated?.Invoke(
            new ClanBaseInfoData
            {
                BuildingsRevision = Data.Buildings.Select(building => KeyValuePair.Create(building.Key, building.Value.BuildingRevision)).ToList(),
                SiteRevision = Data.SiteRevision,
            },
            Data.IsInClan, isClanChanged: false));
        Save();
    }

    private void ConfirmSoon() => Later(0, Confirm);

    /// <summary>Takes what the save brings, as the server does.</summary>
    private void Confirm()
    {
        var requests = _manager.CryptoManager.InternalData!.Player.RequestStashSystem.RequestStashes.Where(request => !request.Refund).ToList();
        if (requests.Count == 0)
            return;

        var taken = requests.ToLookup(request => !Data.TestRefund && !Data.TestFailRequests && Rules.Deposit(request, MemberUid), request => request.Index);
        var states = requests.GroupBy(request => request.ClanId ?? string.Empty).Select(clan =>
            KeyValuePair.Create(clan.Key, Data.Buildings.Values.ToList()));
        var change = new ResourceConfirmationChanged
        {
            BuildingStates = states.ToList(),
            ConfirmationData = new ResourceConfirmationData { Confirmed = taken[true].ToList(), Refunds = taken[false].ToList() },
        };
        Later(Soon, () => OnResourceConfirmation?.Invoke(change));
        Save();
    }

    private void Later(float seconds, Action answer) => _manager.DeferredCall(seconds, answer);

    private void Save() => AtomicFile.Write(_path, DataUtil.DataToJsonStr(DataToJsonGen.SerializeMockBuilderData, Data));

    /// <summary>Another player's grounds, and those that can't be read, are given up with the next change.</summary>
    private MockBuilderData Load()
    {
        try
        {
            if (File.Exists(_path) && JsonToData.DeserealizeText<MockBuilderData>(File.ReadAllText(_path)) is var saved && saved.ClanUid == _player.IdUser)
                return saved;
        }
        catch (Exception error)
        {
            _manager.Stage.Log.Exception(error);
        }

        return new MockBuilderData();
    }
}
