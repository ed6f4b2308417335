/*
 * Lists a season's records under the headings that its ladder asks for. The page of the past
 * season inherits the list's set-up and clearing from here and calls ShowRecords with another
 * model, which is why that takes the ladder as a parameter instead of reading Model.
 */
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>The ranking of the running season.</summary>
public class ParticipationState : LadderViewState
{
    [Authored] protected LadderScrollHeaderPanelController _scrollHeader;
    [Authored] protected LadderRecordsScrollListAdapter _records;

    public override LadderStateType StateType => LadderStateType.Participation;

    protected override void OnInit() => _records.Init(Manager);

    protected override void OnShow()
    {
        ShowRecords(Model);
        ShowCurrentSeason(withFooter: true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _records.OnHide();
    }

    protected void ShowRecords(LadderModel ladder)
    {
        _scrollHeader.Init(ladder);
        _records.SetModel(ladder);
    }
}
