/*
 * Base of the pages of a ladder view: it holds the ladder and the view, and sets up the header,
 * footer and history panels for the current season. Subclasses fill their lists in OnShow and then
 * call ShowCurrentSeason. Model and Container start as null and have to be set before a page is
 * shown.
 */
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>What a <see cref="LadderView"/> lists in one phase of a season.</summary>
public abstract class LadderViewState : AbstractState<LadderStateType>
{
    [NotAuthored] public LadderModel Model { get; set; } = null!;
    [NotAuthored] public LadderView Container { get; set; } = null!;

    protected LadderHistoryModel History => Manager.LadderManager.HistoryModel;

    /// <exception cref="ArgumentOutOfRangeException">A season that is over or unknown has no page.</exception>
    public static LadderStateType GetViewStateFromLadderModelState(LadderStateType ladderState) =>
        ladderState is LadderStateType.Preview or LadderStateType.Qualification or LadderStateType.Participation
            ? ladderState
            : throw new ArgumentOutOfRangeException(nameof(ladderState), ladderState, null);

    protected override void OnHide() => Container.HistoryPanel.OnHide();

    /// <summary>
    /// Without a footer the panel is given null in place of the model. Whether there is a history
    /// is asked once, as the page is shown.
    /// </summary>
    protected void ShowCurrentSeason(bool withFooter)
    {
        Container.HeaderPanel.SetModel(Model, StateType);
        Container.FooterPanel.SetModel(withFooter ? Model : null);
        Container.HistoryPanel.ShowCurrentState(
            Model, History.HasHistory(Model.LadderViewId), () => StateController!.ChangeState(LadderStateType.History));
    }
}
