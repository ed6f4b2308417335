/*
 * Defines how the game exchanges assault messages with the clan server. The methods return
 * nothing, so a caller has to subscribe to the matching event before it sends a request, or it can
 * miss the answer. Other events, such as OnAssaultChanged, carry data that ClanPvPModel can merge.
 */
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Model.Company;

/// <summary>
/// Has the signature of ClanPvPModel.SetAssaultEntered.
/// </summary>
public delegate void AssaultEnterHandler(string assaultId);

/// <param name="assaultId">Null if the request failed.</param>
public delegate void AssaultEnterResponseHandler(string? assaultId, bool success);

public delegate void AssaultStartHandler(AssaultStarted message);

/// <param name="response">Null if the request failed.</param>
public delegate void AssaultStartResponseHandler(StartAssaultResponse? response);

/// <summary>
/// Unlike in AssaultEnterResponseHandler, the id isn't nullable, so success alone tells of a
/// failure.
/// </summary>
public delegate void AssaultChangesResponseHandler(bool success, string assaultId);

/// <summary>
/// The record is of the type that ClanPvPModel.SetAssaultFinished stores.
/// </summary>
public delegate void AssaultFinishHandler(AssaultRecordPvPData record);

public delegate void AssaultChangedHandler(AssaultPvPData assault);

/// <summary>
/// The info can be null, so a handler has to check it before reading.
/// </summary>
public delegate void ClanPvPInfoHandler(ClanPvPInfoData? info, bool isInClan);

public delegate void FinishAssaultByMemberResponseHandler(string assaultId);

/// <summary>The way to the clan server in matters of assaults. Answers come as events.</summary>
public interface IClanPvPClient : IDisposable
{
    event AssaultEnterHandler? OnAssaultEntered;

    event AssaultEnterResponseHandler? OnAssaultEnterResponse;

    event AssaultStartHandler? OnAssaultStarted;

    event AssaultStartResponseHandler? OnAssaultStartResponse;

    event AssaultChangesResponseHandler? OnAssaultChangesResponse;

    event AssaultFinishHandler? OnAssaultFinished;

    event AssaultChangedHandler? OnAssaultChanged;

    event ClanPvPInfoHandler? OnClanUpdated;

    event FinishAssaultByMemberResponseHandler? OnFinishAssaultByMemberResponse;

    void StartAssault();

    void EnterAssault(string assaultId);

    void ApplyChange(ApplyAssaultChangesRequest request);

    void FinishMyAssault(FinishAssaultByMemberRequest request);

    void RequestState();
}
