/*
 * Gives buttons a context that DialogContextManager keeps per type, in place of the one for what
 * the player stands at. Each subclass picks its context type and the button types it registers
 * under; the rest comes from the base model.
 */
using Murvel.Model.Interface;
using Murvel.Shared.Factories;

namespace Murvel.Client.Interface;

/// <summary>Leads to a family of windows that reopens where the player left it.</summary>
public abstract class PermanentRightPanelButtonModel<TContext>(RightPanelButtonDescription description)
    : RightPanelButtonModel(description) where TContext : DialogContext
{
    /// <summary>
    /// For a button of the bar, the base class finds out whether it is current by comparing this
    /// result with the open context by reference, so an override that builds a new context on each
    /// call would never count as current.
    /// </summary>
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

/// <summary>Between the windows of the chamber, which keep the murvel that was chosen in one of them.</summary>
[TypeKey<RightPanelButtonModel>("pet_leveling", "pet_merge")]
public sealed class PetLevelingLeftPanelButtonModel(RightPanelButtonDescription description)
    : PermanentRightPanelButtonModel<PetLevelingDialogContext>(description)
{
    /// <summary>
    /// Without a kept context it falls back to the base rule, which for a tab is the context of the
    /// open window.
    /// </summary>
    public override DialogContext? GetContext() => base.GetContext() ?? GetOpenContext();
}
