/*
 * Listens for completed quest subjects and battle pass tasks, and when one is the subject or task
 * set in the review description, asks the review manager to show the prompt.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Model.Support;

namespace Murvel.Client.Support;

/// <summary>Asks what the player thinks of the game once they have come to a certain place in the story.</summary>
public sealed class PlayerOpenRateUsBehaviour : PlayerBehaviour
{
    private readonly ReviewDialogDescription _description;

    public PlayerOpenRateUsBehaviour(BattleController battle) : base(battle)
    {
        // References and World must be there before this is constructed.
        _description = Manager.References!.ReviewDialog;
        Listen(Manager.World!.QuestSystem, nameof(QuestSystem.OnSubjectCompleted), (Quest _, QuestSubjectModel subject) =>
            AskAfter(subject.Description == _description.QuestSubject));
        Listen(Manager.World.BattlepassSystem, nameof(BattlepassSystem.OnTaskCompleted), (BattlepassTaskModel task) =>
            AskAfter(task.Description == _description.BattlepassTask));
    }

    private void AskAfter(bool isThere)
    {
        if (!isThere)
            return;
        // The id comes before TryShow, because the dialog reads its ReviewId from the review
        // manager.
        Manager.ReviewManager.SetCustomReviewId(_description.ReviewId);
        Manager.ReviewManager.TryShow();
    }
}
