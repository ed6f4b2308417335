using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>A piece of a window that follows the food and the stock of one shed.</summary>
public abstract class ShedPart : WorkbenchPart
{
    protected ShedWorkbench? Shed => Building?.Workbench as ShedWorkbench;

    protected override void OnBind()
    {
        Follow(Shed, nameof(ShedWorkbench.StatusChanged), (ShedWorkbenchStatus _) => Refresh());
        Follow(Shed, nameof(ShedWorkbench.Changed), (BaseWorkbench _) => Refresh());
        Follow(Shed, nameof(ShedWorkbench.FeederUpdated), Refresh);
    }
}
