/*
 * Narrows CraftQueueCompleteNotification to workbenches that are fields; this class adds no timing
 * or text of its own.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Support;

/// <summary>A field can be harvested.</summary>
public sealed class FieldGrowthCompleteNotification(string id, GameManager manager, string titleKey, string textKey)
    : CraftQueueCompleteNotification(id, manager, titleKey, textKey)
{
    protected override bool FilterBuilding(BaseWorkbench workbench) => workbench is FieldWorkbench;
}
