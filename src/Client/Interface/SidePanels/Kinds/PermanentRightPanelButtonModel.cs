using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads to a family of windows that reopens where the player left it.</summary>
public abstract class PermanentRightPanelButtonModel<TContext>(RightPanelButtonDescription description)
    : RightPanelButtonModel(description) where TContext : DialogContext
{
    public override DialogContext? GetContext() => Contexts.GetPermanentContext<TContext>();
}

[TypeKey<RightPanelButtonModel>("craft")]
public sealed class CraftRightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<CraftDialogContext>(description);

[TypeKey<RightPanelButtonModel>("workbenches")]
public sealed class WorkbenchesRightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<WorkbenchesDialogContext>(description);

[TypeKey<RightPanelButtonModel>("incubator")]
public sealed class IncubatorRightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<IncubatorDialogContext>(description);

[TypeKey<RightPanelButtonModel>("quests")]
public sealed class QuestsRightPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<QuestBookDialogContext>(description);
