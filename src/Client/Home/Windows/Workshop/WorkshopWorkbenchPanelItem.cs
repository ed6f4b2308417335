namespace Murvel.Client.Home;

/// <summary>The row of a workbench: its worker and its queue.</summary>
public sealed class WorkshopWorkbenchPanelItem : WorkshopPanelItem;
