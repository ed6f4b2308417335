/*
 * Shows the toggles of the ladders and the view of the chosen one. SetContext stores the wanted id
 * and OnShow builds the toggles with it. The view itself is filled only by their selection event,
 * which ends in SelectLeaderboard; that also remembers the id, so the page comes back to the same
 * ladder.
 */
using Murvel.Model.Challenges;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>The row of ladders, and the one that is chosen.</summary>
public sealed class LeaderboardMainState : LeaderboardState
{
    [Authored] private LeaderboardTogglesController _togglesController;
    [Authored] private LadderView _view;

    private string? _ladderViewId;

    public override LeaderboardDialogState StateType => LeaderboardDialogState.Main;

    public override void SetContext(string? ladderViewId) => _ladderViewId = ladderViewId;

    protected override void OnInit()
    {
        _togglesController.Init(Manager);
        _view.Init(Manager);
        Listen(_togglesController, nameof(_togglesController.OnSelectLeaderboard), SelectLeaderboard);
    }

    protected override void OnShow() => _togglesController.Build(_ladderViewId);

    protected override void OnHide() => _view.Hide();

    protected override void OnDispose()
    {
        _togglesController.Dispose();
        _view.Dispose();
    }

    private void SelectLeaderboard(LadderModel model)
    {
        _ladderViewId = model.LadderViewId;
        _view.Show(model);
    }
}
