using Murvel.Client.Interface;
using Murvel.Client.Support;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Company;

/// <summary>Where the player finds, founds, runs and leaves a clan. Its pages are shown once the clan server has answered.</summary>
[TypeKey<DialogController>(ClanDialogController.Id)]
public sealed class ClanDialogController : DialogPanelController
{
    public const string Id = "clans_social";

    private readonly UiFsm<ClanDialogStateType> _fsm = new();

    [Authored] private List<ClanDialogState> _states = [];

    private IClanManager Clans => _manager.ClanManager;

    protected override void OnInit()
    {
        _fsm.Init(_manager);
        foreach (var state in _states)
            _fsm.AddState(state);
    }

    protected override void OnShow()
    {
        _fsm.ChangeState(ClanDialogStateType.Loading);
        var (net, notices) = (Clans.NetController, Clans.NotificationController);
        ListenWhileShown(net, nameof(net.OnDisconnected), OnNetControllerDisconnected);
        ListenWhileShown(net, nameof(net.OnConnectionChanged), OnConnectionChanged);
        ListenWhileShown(notices, nameof(notices.OnNotificationAdded), (IGameNotification _) => notices.ShowNotifications());
        notices.ShowNotifications();
    }

    protected override void OnHide()
    {
        _fsm.Hide();
        AddUnwatchedCandidatesNotifications();
    }

    protected override void OnDispose() => _fsm.Dispose();

    /// <summary>A short gap in the connection needn't be seen.</summary>
    private void OnNetControllerDisconnected()
    {
        if (_fsm.IsStateActive(ClanDialogStateType.Tabs))
            Clans.NetController.Connect();
        else
            _fsm.ChangeState(ClanDialogStateType.Loading);
    }

    /// <summary>The connection tries again by itself, after a while: to ask for it at once would ask without end.</summary>
    private void OnConnectionChanged(bool isConnected)
    {
        if (!isConnected && !_fsm.IsStateActive(ClanDialogStateType.Loading))
            _fsm.ChangeState(ClanDialogStateType.Loading);
    }

    /// <summary>Opening the window has taken these off the badges; who wasn't looked at is new still.</summary>
    private void AddUnwatchedCandidatesNotifications()
    {
        if (Clans.MyClan is null)
            return;

        foreach (var candidate in Clans.Candidates.Where(candidate => !_manager.RunningPlayer.Clan.HasCandidateRequest(candidate.RequestId)))
            Clans.NotificationController.AddNotification(new NotificationBypass(candidate.RequestId));
    }
}
