/*
 * Sends raid requests through the clan connection and turns replies and pushed messages into the
 * events of the base class. The constructor registers a handler for each pushed message and
 * Dispose removes them again. Requests go through the private Send, which drops whatever arrives
 * after Dispose. Callers learn results from the events only, as no request method returns one.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>Takes what the player does in raids to the clan server, and brings back its answers and news.</summary>
public sealed class ClanPvPClient : ClanPvPClientBase, IClanPvPClient
{
    private readonly Log _log;
    /// <summary>
    /// Requests can't be called back, so their late replies are told apart by this flag.
    /// </summary>
    private bool _isDisposed;

    public ClanPvPClient(GameManager manager)
        : base(manager.ClanManager)
    {
        _log = manager.Stage.Log;
        Net.AddHandler<AssaultStarted>(HandleStarted);
        Net.AddHandler<AssaultEntered>(HandleEntered);
        Net.AddHandler<AssaultChanged>(HandleChanged);
        Net.AddHandler<AssaultFinished>(HandleFinished);
    }

    private IClanNetController Net => Clans.NetController;

    /// <summary>
    /// The response event is raised in each outcome: with the reply, even if it says no, or with
    /// null if the request failed. A listener has to check both.
    /// </summary>
    public void StartAssault() => Send<StartAssaultRequest, StartAssaultResponse>(
        new(),
        reply =>
        {
            if (!reply.Success)
                _log.Error($"Failed to start assault MatchmakingState={reply.PvPMatchmakingState}");
            RaiseAssaultStartResponse(reply);
        },
        failure =>
        {
            LogFailure(failure);
            RaiseAssaultStartResponse(null);
        });

    public void EnterAssault(string assaultId) => Send<EnterAssaultRequest, EnterAssaultResponse>(
        new() { AssaultId = assaultId },
        reply =>
        {
            // A reply that arrived is not yet an entry: only the state Ok counts as one.
            var isEntered = reply.PvPMatchmakingState == ClanPvPMatchmakingState.Ok;
            if (!isEntered)
                LogRefusedEntry(reply.AssaultId, reply.PvPMatchmakingState);
            RaiseAssaultEnterResponse(reply.AssaultId, isEntered);
        },
        _ =>
        {
            LogRefusedEntry(null, null);
            // Without a reply there is no id to name, so listeners get null here and can't match
            // it to the id they asked for.
            RaiseAssaultEnterResponse(null, false);
        });

    /// <summary>What the server refuses it would refuse again, so that counts as received too.</summary>
    public void ApplyChange(ApplyAssaultChangesRequest request)
    {
        // Kept from the request, because the handlers take no id from the reply. Listeners get an
        // empty string if there was none.
        var id = request.AssaultId ?? "";
        Send<ApplyAssaultChangesRequest, SuccessResponse>(
            request,
            _ => RaiseAssaultChangesResponse(true, id),
            failure => RaiseAssaultChangesResponse(failure.ErrorCode == ResponseCode.AccessDenied, id));
    }

    /// <summary>
    /// Raises its event on success only; a failure goes to the log through Send's default.
    /// </summary>
    public void FinishMyAssault(FinishAssaultByMemberRequest request) => Send<FinishAssaultByMemberRequest, SuccessResponse>(
        request, _ => RaiseFinishAssaultByMemberResponse(request.AssaultId ?? ""));

    /// <summary>
    /// A reply without a state is passed on as not being in a clan; a failed request raises
    /// nothing, so the last known state stands.
    /// </summary>
    public void RequestState() => Send<ClanPvPStateRequest, ClanPvPStateResponse>(
        new(), reply => RaiseClanUpdated(reply.State, reply.State is not null));

    public override void Dispose()
    {
        base.Dispose();
        // Replies that arrive from here on are ignored, while the handlers below cover the pushed
        // messages.
        _isDisposed = true;
        Net.RemoveHandler<AssaultStarted>(HandleStarted);
        Net.RemoveHandler<AssaultEntered>(HandleEntered);
        Net.RemoveHandler<AssaultChanged>(HandleChanged);
        Net.RemoveHandler<AssaultFinished>(HandleFinished);
    }

    private void LogFailure(WsClient.ResponseFailed failure) => _log.Error($"clan raid request failed with error: {failure.Message}");

    private void LogRefusedEntry(string? assaultId, ClanPvPMatchmakingState? state) =>
        _log.Error($"Failed to enter assault {assaultId}, matchmaking state:{state}");

    private void HandleStarted(AssaultStarted message) => RaiseAssaultStarted(message);

    private void HandleEntered(AssaultEntered message) => RaiseAssaultEntered(message.AssaultId ?? "");

    private void HandleChanged(AssaultChanged message)
    {
        // A message without its assault tells nothing that could be passed on, so it is dropped.
        if (message.Assault is { } assault)
            RaiseAssaultChanged(assault);
    }

    private void HandleFinished(AssaultFinished message)
    {
        if (message.AssaultRecord is { } record)
            RaiseAssaultFinished(record);
    }

    /// <summary>
    /// Signing in without raid data means the same as in RequestState: no clan.
    /// </summary>
    protected override void HandleInfo(ClanPvPInfoData? info) => RaiseClanUpdated(info, info is not null);

    /// <summary>
    /// Each request goes through here, so that no event is raised after Dispose. The flag is
    /// checked when the reply comes, not when the request is sent. Without a failure handler the
    /// failure is only logged.
    /// </summary>
    private void Send<TRequest, TReply>(TRequest request, Action<TReply> onSuccess, Action<WsClient.ResponseFailed>? onFail = null)
        where TRequest : class
        where TReply : class
    {
        Net.SendRequest<TRequest, TReply>(
            request,
            reply =>
            {
                if (!_isDisposed)
                    onSuccess(reply);
            },
            failure =>
            {
                if (!_isDisposed)
                    (onFail ?? LogFailure).Invoke(failure);
            });
    }
}
