using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Interface;

/// <summary>At home, opens the list of all workbenches.</summary>
public sealed class WorkshopHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Battle.IsHome && !IsUnderAttack);

    /// <summary>Whatever the player's character is doing.</summary>
    protected override void OnButtonClick() =>
        Manager.DialogsManager.ShowFullscreenDialog(new WorkshopDialogContext(Battle.Location, WorkshopTab.Workbenches));
}
