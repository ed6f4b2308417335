/*
 * Defines how the game talks to the clan server about buildings, modules, defenders and gold. The
 * requests return nothing, so a caller learns the outcome only from the events and has to
 * subscribe before it sends. Each event has its own delegate type, which fixes what the answer
 * carries.
 */
using Murvel.Model.Home;
using Murvel.Shared.Network.Clans.Building;
using ClanBaseInfoData = Murvel.Shared.Network.Clans.ClanBaseInfoData;

namespace Murvel.Model.Company;

public delegate void BuildingUpdateHandler(BuildingState state);

public delegate void FuelUpdateHandler(FuelChangedData change);

public delegate void StateUpdateHandler(StateResponse state);

/// <summary>
/// The info may be null, so handlers have to check it before use.
/// </summary>
public delegate void ClanUpdateHandler(ClanBaseInfoData? info, bool isInClan, bool isClanChanged);

/// <summary>
/// Names the stack and its amount again, so that a handler can tell what the failed request was
/// about without remembering it.
/// </summary>
public delegate void ResourceRequestFailHandler(string buildingServerInstanceId, string? slotId, string stackId, int stackAmount, bool isFuel);

public delegate void GoldUpdateHandler(int receivedGold);

public delegate void DefenderUpdateHandler(DefenderChanged change);

public delegate void ResourceConfirmationHandler(ResourceConfirmationChanged change);

/// <summary>The way to the clan server in matters of the clan base. A request is sent once; answers come as events.</summary>
public interface IClanBuilderClient : IDisposable
{
    event BuildingUpdateHandler? OnBuildingUpdated;

    event FuelUpdateHandler? OnFuelUpdated;

    event StateUpdateHandler? OnStateUpdated;

    event ClanUpdateHandler? OnClanUpdated;

    event ResourceRequestFailHandler? OnRequestFailed;

    event GoldUpdateHandler? OnGoldUpdated;

    event DefenderUpdateHandler? OnDefenderUpdated;

    event ResourceConfirmationHandler? OnResourceConfirmation;

    void RequestState(StateRequest request);

    /// <summary>
    /// The caller chooses buildingIndex, the key by which later requests name this building;
    /// buildingId names its description instead.
    /// </summary>
    void Build(string buildingIndex, string buildingId, BuilderGridPosition position, byte rotationIndex);

    void UpgradeBuilding(string buildingIndex, string nextTierId);

    void UpgradeModule(string buildingIndex, string? slotId);

    void Move(string buildingIndex, BuilderGridPosition position, byte rotationIndex);

    void GetGold(string buildingIndex, string? slotId);

    void BoostGoldIncome(string buildingIndex, string? slotId);

    void AssignDefender(string buildingIndex, string? defenceSlotId);
}
