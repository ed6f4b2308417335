/*
 * Passes the life of this dialog state on to the tabs controller and, while shown, routes clan
 * events to it. An accepted join request or a kicked player shows the tabs anew, OnAuth only has
 * the tab checked, and edits, members coming or going and changed building bonuses update just the
 * toggle of the player's clan.
 */
using Murvel.Model.Company;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>The pages themselves.</summary>
public sealed class TabClanDialogState : ClanDialogState
{
    [Authored] private ClanTabsController _controller;

    public override ClanDialogStateType StateType => ClanDialogStateType.Tabs;

    protected override void OnInit() => _controller.Init(Manager);

    protected override void OnShow()
    {
        _controller.Show();
        ListenWhileShown(Clans, nameof(Clans.OnJoinRequestAccepted), _controller.Show);
        ListenWhileShown(Clans, nameof(Clans.OnPlayerKicked), _controller.Show);
        ListenWhileShown(Clans, nameof(Clans.OnAuth), _controller.KeepValidTab);
        ListenWhileShown(Clans, nameof(Clans.OnClanEdited), _controller.UpdateMyClanToggle);
        ListenWhileShown(Clans, nameof(Clans.OnMemberJoined), (ClanMemberModel _) => _controller.UpdateMyClanToggle());
        ListenWhileShown(Clans, nameof(Clans.OnMemberLeft), (ClanMemberModel _) => _controller.UpdateMyClanToggle());
        var bonuses = Manager.RunningPlayer.ClanBuildingPassiveBonuses;
        ListenWhileShown(bonuses, nameof(bonuses.OnChange), _controller.UpdateMyClanToggle);
    }

    protected override void OnHide()
    {
        // Ended before the controller is hidden, so that no clan event can call Show on it
        // afterwards.
        EndListeningWhileShown();
        _controller.Hide();
    }

    protected override void OnDispose() => _controller.Dispose();
}
