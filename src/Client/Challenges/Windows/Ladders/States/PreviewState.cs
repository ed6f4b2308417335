using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Challenges;

/// <summary>Before the season: what there is to win.</summary>
public class PreviewState : LadderViewState
{
    [Authored] protected LadderRewardsScrollListAdapter _scrollListAdapter;

    public override LadderStateType StateType => LadderStateType.Preview;

    protected override void OnInit() => _scrollListAdapter.Init(Manager);

    protected override void OnShow()
    {
        _scrollListAdapter.SetModel(Model.DivisionTiers?.Tiers ?? []);
        ShowCurrentSeason(withFooter: false);
    }
}

/// <summary>The same, until the player is ranked.</summary>
public sealed class QualificationState : PreviewState
{
    public override LadderStateType StateType => LadderStateType.Qualification;
}
