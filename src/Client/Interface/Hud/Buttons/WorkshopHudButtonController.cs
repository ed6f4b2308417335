using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Interface;

/// <summary>At home, opens the list of all workbenches.</summary>
public sealed class WorkshopHudButtonController : HudButtonController
{
    protected override void UpdateState() => SetWanted(Battle.IsHome && !IsUnderAttack);

    protected override DialogContext CreateDialogContext() => new WorkshopDialogContext(Battle.Location, WorkshopTab.Workbenches);
}
