/*
 * Requests the completion of an objective by sending an event on the world bus; the objective
 * itself is not changed here. The quest must be active, contain the subject, and not have it
 * completed already.
 */
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Completes an objective that is left to trees.</summary>
public sealed class BrkCompleteQuestSubject : InstantAction
{
    public SharedString questId = new();
    public SharedString questSubjectId = new();

    protected override bool Try()
    {
        var (quest, subject) = (questId.Text(), questSubjectId.Text());
        // A known quest that is not active simply fails; only an id missing from the references is
        // reported. The subject lookup below works the same way.
        if (Context.World.QuestSystem.GetActiveQuest(quest) is not { } active)
            return !Context.References.QuestDescriptions.ContainsKey(quest)
                && this.Reject($"BehaviorDesigner: invalid parameter, quest '{quest}' is not exist");
        if (active.GetSubject(subject) is not { } model)
        {
            return !Context.References.QuestSubjectDescriptions.ContainsKey(subject)
                && this.Reject($"BehaviorDesigner: invalid parameter, quest subject '{subject}' is not exist");
        }

        // An objective that is already complete fails, so no second request is sent for it.
        if (model.IsComplete)
            return false;
        if (model.Description.Objective is not BehaviorDesignerObjective)
        {
            this.Reject(
                $"BehaviorDesigner: quest:'{quest}' subject:'{subject}' subject type:'{model.Description.Type}' " +
                "type is not 'behavior_designer', quest subject can't be completed by behaviors");
        }

        // Success means that the request was sent, not that the objective was completed.
        Context.World.WorldEventBus.SendBehaviorCompleteSubjectRequested(quest, subject);
        return true;
    }
}
