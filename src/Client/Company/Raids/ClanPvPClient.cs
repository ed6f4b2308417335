using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>Takes what the player does in raids to the clan server, and brings back its answers and news.</summary>
public sealed class ClanPvPClient : IClanPvPClient
{
    private readonly IClanManager _clans;
    private readonly Log _log;
    private bool _isDisposed;

    public ClanPvPClient(GameManager manager)
    {
        (_clans, _log) = (manager.ClanManager, manager.Stage.Log);
        Net.AddHandler<AssaultStarted>(HandleStarted);
        Net.AddHandler<AssaultEntered>(HandleEntered);
        Net.AddHandler<AssaultChanged>(HandleChanged);
        Net.AddHandler<AssaultFinished>(HandleFinished);
        _clans.OnClanPvPInfoReceived += HandleInfo;
        _clans.OnClanCreated += HandleEntry;
        _clans.OnJoinRequestAccepted += HandleEntry;
        _clans.OnPlayerLeaveClan += HandleExit;
        _clans.OnPlayerKicked += HandleExit;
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

    private IClanNetController Net => _clans.NetController;

    public void StartAssault() => Send<StartAssaultRequest, StartAssaultResponse>(
        new(),
        reply =>
        {
            if (!reply.Success)
                _log.Warning($"Failed to start assault MatchmakingState={reply.PvPMatchmakingState}");
            OnAssaultStartResponse?.Invoke(reply);
        },
        _ => OnAssaultStartResponse?.Invoke(null));

    public void EnterAssault(string assaultId) => Send<EnterAssaultRequest, EnterAssaultResponse>(
        new() { AssaultId = assaultId },
        reply =>
        {
            var isEntered = reply is { Success: true, PvPMatchmakingState: ClanPvPMatchmakingState.Ok };
            if (!isEntered)
                _log.Warning($"Failed to enter assault {reply.AssaultId}, matchmaking state:{reply.PvPMatchmakingState}");
            OnAssaultEnterResponse?.Invoke(assaultId, isEntered);
        },
        _ => OnAssaultEnterResponse?.Invoke(assaultId, false));

    /// <summary>What the server refuses it would refuse again, so that counts as received too.</summary>
    public void ApplyChange(ApplyAssaultChangesRequest request)
    {
        var id = request.AssaultId ?? "";
        Send<ApplyAssaultChangesRequest, SuccessResponse>(
            request,
            _ => OnAssaultChangesResponse?.Invoke(true, id),
            failure => OnAssaultChangesResponse?.Invoke(failure.ErrorCode == ResponseCode.AccessDenied, id));
    }

    public void FinishMyAssault(FinishAssaultByMemberRequest request) => Send<FinishAssaultByMemberRequest, SuccessResponse>(
        request, _ => OnFinishAssaultByMemberResponse?.Invoke(request.AssaultId ?? ""));

    public void RequestState() => Send<ClanPvPStateRequest, ClanPvPStateResponse>(
        new(), reply => OnClanUpdated?.Invoke(reply.State, reply.State is not null));

    public void Dispose()
    {
        _isDisposed = true;
        Net.RemoveHandler<AssaultStarted>(HandleStarted);
        Net.RemoveHandler<AssaultEntered>(HandleEntered);
        Net.RemoveHandler<AssaultChanged>(HandleChanged);
        Net.RemoveHandler<AssaultFinished>(HandleFinished);
        _clans.OnClanPvPInfoReceived -= HandleInfo;
        _clans.OnClanCreated -= HandleEntry;
        _clans.OnJoinRequestAccepted -= HandleEntry;
        _clans.OnPlayerLeaveClan -= HandleExit;
        _clans.OnPlayerKicked -= HandleExit;
    }

    private void HandleStarted(AssaultStarted message) => OnAssaultStarted?.Invoke(message);

    private void HandleEntered(AssaultEntered message) => OnAssaultEntered?.Invoke(message.AssaultId ?? "");

    private void HandleChanged(AssaultChanged message)
    {
        if (message.Assault is { } assault)
            OnAssaultChanged?.Invoke(assault);
    }

    private void HandleFinished(AssaultFinished message)
    {
        if (message.AssaultRecord is { } record)
            OnAssaultFinished?.Invoke(record);
    }

    private void HandleInfo(ClanPvPInfoData? info) => OnClanUpdated?.Invoke(info, info is not null);

    private void HandleEntry() => OnClanUpdated?.Invoke(null, true);

    private void HandleExit() => OnClanUpdated?.Invoke(null, false);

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
                if (_isDisposed)
                    return;
                _log.Warning($"{typeof(TRequest).Name}: {failure.Message}");
                onFail?.Invoke(failure);
            });
    }
}
