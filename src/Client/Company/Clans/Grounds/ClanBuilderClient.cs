/*
 * Sends changes of the clan base as requests and raises events for what comes back. An answer to a
 * request and news that the server sends by itself go through the same handler when they are of
 * the same type, so subscribers such as ClanBuilderManager treat them alike. Requests about one
 * building go through Ask, which reports a failure under that building's index. The constructor
 * subscribes to the net controller and the clan manager, and Dispose has to undo all of it.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Analytics;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Company;

/// <summary>Takes the changes of the clan base to the clan server, and brings back its answers and news.</summary>
public sealed class ClanBuilderClient : IClanBuilderClient
{
    private readonly GameManager _manager;
    private readonly IClanManager _clans;
    private readonly IClanNetController _net;

    public ClanBuilderClient(GameManager manager)
    {
        (_manager, _clans, _net) = (manager, manager.ClanManager, manager.ClanManager.NetController);
        // These four bring news that no request here has asked for, such as changes made by other
        // members.
        _net.AddHandler<BuildingState>(HandleBuilding);
        _net.AddHandler<FuelChangedData>(HandleFuel);
        _net.AddHandler<DefenderChanged>(HandleDefender);
        _net.AddHandler<ResourceConfirmationChanged>(HandleConfirmation);
        _clans.OnClanBaseInfoReceived += HandleBaseInfo;
        _clans.OnClanCreated += HandleEntry;
        _clans.OnJoinRequestAccepted += HandleEntry;
        _clans.OnPlayerLeaveClan += HandleExit;
        _clans.OnPlayerKicked += HandleExit;
    }

    public event BuildingUpdateHandler? OnBuildingUpdated;

    public event FuelUpdateHandler? OnFuelUpdated;

    public event StateUpdateHandler? OnStateUpdated;

    /// <summary>
    /// Its arguments are the base's info, whether the player is in a clan, and whether the clan is
    /// another one. Joining and leaving raise it without info.
    /// </summary>
    public event ClanUpdateHandler? OnClanUpdated;

    /// <summary>
    /// Raised for requests about a single building, but not when RequestState fails.
    /// </summary>
    public event ResourceRequestFailHandler? OnRequestFailed;

    public event GoldUpdateHandler? OnGoldUpdated;

    public event DefenderUpdateHandler? OnDefenderUpdated;

    public event ResourceConfirmationHandler? OnResourceConfirmation;

    /// <summary>What is paid for the building is saved before the server hears of it: a game that ends now would have it for nothing.</summary>
    public void Build(string buildingIndex, string buildingId, BuilderGridPosition position, byte rotationIndex)
    {
        // The grid's Z travels as Y: a position with X 3 and Z 7 is sent as X 3 and Y 7.
        var request = new BuildRequest
        {
            BuildingIndex = buildingIndex,
            BuildingId = buildingId,
            X = position.X,
            Y = position.Z,
            RotationIndex = rotationIndex,
        };
        _manager.CryptoManager.SaveNow();
        Ask<BuildRequest, BuildingState>(buildingIndex, request, HandleBuilding);
    }

    public void Move(string buildingIndex, BuilderGridPosition position, byte rotationIndex)
    {
        var request = new MoveRequest { BuildingIndex = buildingIndex, X = position.X, Y = position.Z, RotationIndex = rotationIndex };
        // Success brings nothing to merge, so the answer is dropped; a failure is still reported
        // by Ask under the building's index.
        Ask<MoveRequest, SuccessResponse>(buildingIndex, request, static _ => { });
    }

    /// <summary>The server knows the next tier.</summary>
    public void UpgradeBuilding(string buildingIndex, string nextTierId) =>
        Ask<UpgradeBuildingRequest, BuildingState>(buildingIndex, new() { BuildingIndex = buildingIndex }, HandleBuilding);

    /// <summary>
    /// The answer is the state of the building, not just of the slot, and is handled like any other
    /// building update.
    /// </summary>
    public void UpgradeModule(string buildingIndex, string? slotId) =>
        Ask<UpgradeModuleRequest, BuildingState>(buildingIndex, new() { BuildingIndex = buildingIndex, SlotId = slotId }, HandleBuilding);

    /// <summary>
    /// Doesn't go through Ask, so a failure is only logged. ClanBuilderManager answers
    /// OnRequestFailed with another state request; raising it here would make each failed request
    /// start the next one.
    /// </summary>
    public void RequestState(StateRequest request) =>
        _net.SendRequest<StateRequest, StateResponse>(request, state => OnStateUpdated?.Invoke(state), LogFailure);

    public void GetGold(string buildingIndex, string? slotId) =>
        Ask<GetGoldRequest, GetGoldResponse>(buildingIndex, new() { BuildingIndex = buildingIndex, SlotId = slotId }, reply =>
        {
            // The fuel change is optional and is passed on before the gold, so that the building
            // is up to date when subscribers hear of the gold.
            if (reply.FuelChangedData is { } fuel)
                HandleFuel(fuel);
            OnGoldUpdated?.Invoke(reply.ReceivedGold);
        });

    /// <summary>
    /// The answer has the same type as the server's fuel news and takes the same way, so no event
    /// of its own is needed.
    /// </summary>
    public void BoostGoldIncome(string buildingIndex, string? slotId) =>
        Ask<BoostGoldIncomeRequest, FuelChangedData>(buildingIndex, new() { BuildingIndex = buildingIndex, SlotId = slotId }, HandleFuel);

    public void AssignDefender(string buildingIndex, string? defenceSlotId) =>
        Ask<AssignDefenderRequest, DefenderChanged>(
            buildingIndex, new() { BuildingIndex = buildingIndex, DefenceSlotId = defenceSlotId }, HandleDefender);

    /// <summary>
    /// Mirrors the constructor line by line. A handler added there must be removed here too, or
    /// this object would be kept alive and go on raising events after its owner has let go of it.
    /// </summary>
    public void Dispose()
    {
        _net.RemoveHandler<BuildingState>(HandleBuilding);
        _net.RemoveHandler<FuelChangedData>(HandleFuel);
        _net.RemoveHandler<DefenderChanged>(HandleDefender);
        _net.RemoveHandler<ResourceConfirmationChanged>(HandleConfirmation);
        _clans.OnClanBaseInfoReceived -= HandleBaseInfo;
        _clans.OnClanCreated -= HandleEntry;
        _clans.OnJoinRequestAccepted -= HandleEntry;
        _clans.OnPlayerLeaveClan -= HandleExit;
        _clans.OnPlayerKicked -= HandleExit;
    }

    /// <summary>
    /// The one place where a failure is tied to a building. Only the index is known here, so the
    /// slot, stack and fuel arguments of the event are filled with null, an empty text, 0 and
    /// false.
    /// </summary>
    private void Ask<TRequest, TReply>(string buildingIndex, TRequest request, Action<TReply> onReply)
        where TRequest : class
        where TReply : class =>
        _net.SendRequest(request, onReply, failure =>
        {
            LogFailure(failure);
            OnRequestFailed?.Invoke(buildingIndex, null, "", 0, false);
        });

    private void LogFailure(WsClient.ResponseFailed failure) => _manager.Stage.Log.Error($"clan base request failed with error: {failure.Message}");

    private void HandleBuilding(BuildingState state) => OnBuildingUpdated?.Invoke(state);

    private void HandleFuel(FuelChangedData change) => OnFuelUpdated?.Invoke(change);

    private void HandleDefender(DefenderChanged change) => OnDefenderUpdated?.Invoke(change);

    private void HandleConfirmation(ResourceConfirmationChanged change) => OnResourceConfirmation?.Invoke(change);

    /// <summary>
    /// Missing info is taken to mean that the player is in no clan, and ClanBuilderManager then
    /// drops its copy of the base.
    /// </summary>
    private void HandleBaseInfo(ClanBaseInfoData? info, bool isClanChanged) => OnClanUpdated?.Invoke(info, info is not null, isClanChanged);

    /// <summary>
    /// There is no info yet right after joining. Null together with true makes ClanBuilderManager
    /// ask for the full state.
    /// </summary>
    private void HandleEntry() => OnClanUpdated?.Invoke(null, true, false);

    /// <summary>
    /// False alone is enough for ClanBuilderManager to forget the base; the other two arguments
    /// don't matter then.
    /// </summary>
    private void HandleExit() => OnClanUpdated?.Invoke(null, false, false);
}
