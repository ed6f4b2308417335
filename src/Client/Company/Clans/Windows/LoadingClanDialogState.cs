using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>Until the clan server knows the player.</summary>
public sealed class LoadingClanDialogState : ClanDialogState
{
    public override ClanDialogStateType StateType => ClanDialogStateType.Loading;

    protected override void OnShow()
    {
        var net = Clans.NetController;
        if (Clans.IsAuthenticated)
        {
            AuthSuccess();
            return;
        }

        if (net.IsConnected)
        {
            Clans.Auth(AuthSuccess, AuthFailed);
            return;
        }

        ListenWhileShown(Clans, nameof(Clans.OnAuth), AuthSuccess);
        ListenWhileShown(Clans, nameof(Clans.OnAuthFailed), AuthFailed);
        net.Connect();

        // Out in the valleys no connection is made, so there is nothing to wait for. A server close by may have taken it already.
        if (!net.IsConnecting && !net.IsConnected)
            AuthFailed();
    }

    protected override void OnHide() => EndListeningWhileShown();

    private void AuthSuccess()
    {
        if (IsStateActive)
            StateController?.ChangeState(Clans.SystemState == ClanSystemState.Ok ? ClanDialogStateType.Tabs : ClanDialogStateType.Error);
    }

    private void AuthFailed()
    {
        if (IsStateActive)
            StateController?.ChangeState(ClanDialogStateType.Error);
    }
}
