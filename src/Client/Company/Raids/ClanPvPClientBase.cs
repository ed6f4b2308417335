/*
 * Holds the raid events and listens to the clan manager from construction until Dispose. Creating
 * or joining a clan, leaving it and being kicked all become OnClanUpdated, while received raid
 * info goes to the derived class through HandleInfo. Derived classes raise the events through the
 * protected methods, since an event can be invoked only by the class that declares it.
 */
using Murvel.Model.Company;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>The part of an <see cref="IClanPvPClient"/> that is the same whoever answers it: its events, and what joining and leaving a clan mean.</summary>
public abstract class ClanPvPClientBase : IDisposable
{
    protected ClanPvPClientBase(IClanManager clans)
    {
        Clans = clans;
        // Subscribed before the derived constructor's body has run, so HandleInfo must not be
        // triggered while the clan manager is being read there.
        clans.OnClanPvPInfoReceived += HandleInfo;
        clans.OnClanCreated += HandleEntry;
        clans.OnJoinRequestAccepted += HandleEntry;
        clans.OnPlayerLeaveClan += HandleExit;
        clans.OnPlayerKicked += HandleExit;
    }

    public event AssaultEnterHandler? OnAssaultEntered;

    public event AssaultEnterResponseHandler? OnAssaultEnterResponse;

    public event AssaultStartHandler? OnAssaultStarted;

    public event AssaultStartResponseHandler? OnAssaultStartResponse;

    public event AssaultChangesResponseHandler? OnAssaultChangesResponse;

    public event AssaultFinishHandler? OnAssaultFinished;

    public event AssaultChangedHandler? OnAssaultChanged;

    public event ClanPvPInfoHandler? OnClanUpdated;

    public event FinishAssaultByMemberResponseHandler? OnFinishAssaultByMemberResponse;

    protected IClanManager Clans { get; }

    /// <summary>
    /// Undoes each subscription of the constructor; otherwise the clan manager would keep this
    /// client alive and go on calling it. An override has to call this one.
    /// </summary>
    public virtual void Dispose()
    {
        Clans.OnClanPvPInfoReceived -= HandleInfo;
        Clans.OnClanCreated -= HandleEntry;
        Clans.OnJoinRequestAccepted -= HandleEntry;
        Clans.OnPlayerLeaveClan -= HandleExit;
        Clans.OnPlayerKicked -= HandleExit;
        GC.SuppressFinalize(this);
    }

    /// <summary>The player has signed in at the clan server.</summary>
    protected abstract void HandleInfo(ClanPvPInfoData? info);

    protected void RaiseAssaultEntered(string assaultId) => OnAssaultEntered?.Invoke(assaultId);

    /// <summary>
    /// The id may be null when the entry failed, so listeners should look at the success flag
    /// first.
    /// </summary>
    protected void RaiseAssaultEnterResponse(string? assaultId, bool success) => OnAssaultEnterResponse?.Invoke(assaultId, success);

    protected void RaiseAssaultStarted(AssaultStarted message) => OnAssaultStarted?.Invoke(message);

    /// <summary>
    /// Null stands for a request that brought no reply, unlike a reply that refuses the start.
    /// </summary>
    protected void RaiseAssaultStartResponse(StartAssaultResponse? response) => OnAssaultStartResponse?.Invoke(response);

    protected void RaiseAssaultChangesResponse(bool success, string assaultId) => OnAssaultChangesResponse?.Invoke(success, assaultId);

    protected void RaiseAssaultFinished(AssaultRecordPvPData record) => OnAssaultFinished?.Invoke(record);

    protected void RaiseAssaultChanged(AssaultPvPData assault) => OnAssaultChanged?.Invoke(assault);

    /// <summary>
    /// The flag is passed apart from the info because null info has two meanings: with true the
    /// player is in a clan whose raid data isn't here yet, with false there is no clan.
    /// </summary>
    protected void RaiseClanUpdated(ClanPvPInfoData? info, bool isInClan) => OnClanUpdated?.Invoke(info, isInClan);

    protected void RaiseFinishAssaultByMemberResponse(string assaultId) => OnFinishAssaultByMemberResponse?.Invoke(assaultId);

    /// <summary>
    /// A new membership brings no raid data with it, so listeners get null and have to wait for, or
    /// request, the state.
    /// </summary>
    private void HandleEntry() => RaiseClanUpdated(null, true);

    private void HandleExit() => RaiseClanUpdated(null, false);
}
