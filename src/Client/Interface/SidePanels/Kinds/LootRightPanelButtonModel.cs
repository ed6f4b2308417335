/*
 * Finds the loot container that belongs to the open workbench and offers it as the next window.
 * Away from a workbench it stands for the loot window in TemporaryContext, if that is one. Icon
 * and visibility both follow from GetContext.
 */
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads from a workbench to the container that takes its products.</summary>
[TypeKey<RightPanelButtonModel>("loot")]
public sealed class LootRightPanelButtonModel(RightPanelButtonDescription description) : RightPanelButtonModel(description)
{
    public override DialogContext? GetContext()
    {
        if (Contexts.Current is not WorkbenchCraftDialogContext craft)
            return Contexts.TemporaryContext as LootDialogContext;
        // Null when the workbench has no container, which makes CanReachStore fail and so hides
        // the button.
        return craft.TryGetContainerForWorkbench(out var container) ? LootDialogContext.ForWorkbench("loot", container, craft) : null;
    }

    public override string GetIcon() => TypeIconOf(GetContext());

    protected override bool CheckIsVisible() => CanReachStore() && base.CheckIsVisible();
}
