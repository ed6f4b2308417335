namespace Murvel.Client.Home;

/// <summary>The row of a workbench: its queue and its augmentations.</summary>
public sealed class WorkbenchController : WorkbenchesDialogItem;
