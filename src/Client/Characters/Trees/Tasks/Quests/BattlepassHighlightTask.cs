/*
 * Finds the pass to point at and leaves the pointing to subclasses. The sealed Highlight resolves
 * battlepassId and forwards the pass to the abstract overload. Subclasses reach the open dialog
 * through Window and turn their highlight into a status with WaitForTouch.
 */
using Murvel.Client.Story;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at something in the window of a pass: the story, unless a season is named.</summary>
public abstract class BattlepassHighlightTask : HighlightTask
{
    public SharedString battlepassId = new();
    public TextPosition textPosition;

    /// <summary>Null unless it is open on a pass.</summary>
    protected BattlepassDialog? Window =>
        Context.GameManager.DialogsManager.GetFullscreenDialog() is BattlepassDialog { Battlepass: not null } window ? window : null;

    /// <summary>
    /// Running lasts only while the highlight is shown and untouched, so one that is switched off
    /// also ends in success.
    /// </summary>
    protected static BehaviorStatus WaitForTouch(TutorialUiHighlight highlight) =>
        highlight is { IsHighlighted: true, WasTouch: false } ? BehaviorStatus.Running : BehaviorStatus.Success;

    protected sealed override BehaviorStatus Highlight(string? icon)
    {
        var passes = Context.World.BattlepassSystem;
        // A named id is searched for among the cyclic passes only; if it is missing there, the
        // null leads to the rejection below.
        var pass = battlepassId.IsEmpty()
            ? passes.BattlepassStory.BattlepassModel
            : passes.BattlepassCyclics.Battlepasses.GetValueOrDefault(battlepassId.Text())?.BattlepassModel;
        if (pass is not null)
            return Highlight(pass, icon);
        this.Reject($"BehaviorDesigner: {GetType().Name} battlepass {battlepassId.Value} is not active. Check status before use it");
        return BehaviorStatus.Failure;
    }

    protected abstract BehaviorStatus Highlight(BattlepassModel pass, string? icon);
}
