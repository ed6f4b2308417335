/*
 * Lists the past season of the same ladder view with the headings and records of its base, and
 * passes the footer no model.
 */
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>The ranking of the season before.</summary>
public sealed class HistoryState : ParticipationState
{
    public override LadderStateType StateType => LadderStateType.History;

    protected override void OnShow()
    {
        var past = History.GetHistoryModel(Model.LadderViewId)!;
        ShowRecords(past);
        Container.HeaderPanel.SetModel(past, StateType);
        Container.FooterPanel.SetModel(null);
        // The phase is read when the callback runs, so a season that has moved on meanwhile opens
        // the page of its new phase.
        Container.HistoryPanel.ShowHistoryState(() => StateController!.ChangeState(GetViewStateFromLadderModelState(Model.State.StateType)));
    }
}
