using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>A piece of a window that follows the crop of one field.</summary>
public abstract class FieldPart : WorkbenchPart
{
    protected FieldWorkbench? Field => Building?.Workbench as FieldWorkbench;

    protected bool IsGrowing => Field is { FieldWorkbenchStatus: FieldWorkbenchStatus.JustSown or FieldWorkbenchStatus.Growing };

    protected bool IsRipe => Field?.HasAvailableToTakeItem() == true;

    protected override void OnBind()
    {
        FollowProduction();
        Follow(Field, nameof(FieldWorkbench.StatusChanged), (FieldWorkbenchStatus _) => Refresh());
    }
}
