using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>What a HUD over a workbench shows.</summary>
public abstract class WorkbenchHudPanel : ControllerBase
{
    /// <summary>Called ten times a second.</summary>
    public abstract void UpdateView(WorkbenchBuildingModel building, BattleController battle);
}

/// <summary>Floats over a workbench. A click sends the player to take what is ready.</summary>
public sealed class CraftTimerHudController : BuildingHud
{
    [Authored] private WorkbenchHudPanel _panel;

    public void UpdateTimer()
    {
        if (BuildingController is { Building: WorkbenchBuildingModel building } view)
            _panel.UpdateView(building, view.BattleController);
    }

    protected override void OnInit(BuildingController building) => UpdateTimer();

    protected override void OnButtonClicked(BuildingController view)
    {
        view.Manager.AnalyticsManager.SendButtonClick("resource_collection", view.Building.Description.Id);
        view.BattleController.PlayerCharacter.Command.QuickCraftGather(
            view, view.Building as WorkbenchBuildingModel, isPlayer: true, ownerLock: null);
    }
}
