/*
 * Runs the arena's interface as the owner of its smaller parts. OnInit starts them and OnDispose
 * ends them, while OnUpdate decides about once a second whether the ladder information is shown. A
 * click on the next wave button asks the ladder manager to start a challenge, and only its answer
 * starts the countdown.
 */
using Murvel.Client.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The score of a run, the call for the next wave, and what is said when waves begin and end.</summary>
public sealed class ArenaHudController : BattleHudPart
{
    [Authored] private LadderCanyonChallengeScoreController _scoreController;
    [Authored] private CanyonNextWaveButtonController _nextWaveButton;
    [Authored] private ArenaWaveIndicatorController _arenaWaveIndicator;
    [Authored] private CanyonChallengeLadderInfoController _ladderInfo;

    /// <summary>
    /// Seconds to the next look at the ladder information; it begins at 0, so the first update
    /// looks at once.
    /// </summary>
    private float _untilInfo;

    protected override void OnInit()
    {
        _scoreController.Init(Manager);
        _nextWaveButton.Init(Manager, Battle);
        _arenaWaveIndicator.Init(Manager, Battle);
        Listen(_nextWaveButton, nameof(_nextWaveButton.OnNextWaveButtonClicked), NextWaveButtonClickHandler);
    }

    protected override void OnDispose()
    {
        _scoreController.Dispose();
        _nextWaveButton.Dispose();
        _arenaWaveIndicator.Dispose();
    }

    protected override void OnUpdate()
    {
        if (!IsInited || (_untilInfo -= Stage.Time.Delta) > 0)
            return;

        _untilInfo = 1;
        if (Player.CanyonChallengeModel.IsWaveActiveOrReserved)
            _ladderInfo.Owner.SetActive(false);
        else
            _ladderInfo.Show(Manager);
    }

    private void NextWaveButtonClickHandler()
    {
        if (!Battle.CanyonChallengeController.CanStartNextWave())
            return;

        Manager.LadderManager.CanyonLadderManager.StartChallenge(success =>
        {
            // The failure message does not depend on this part, so it comes even if the HUD has
            // gone by the time of the answer.
            if (!success)
                Manager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowCanyonStartFail(0);
            // The answer may come after disposal, so the battle and the button are touched only
            // while this part is inited.
            if (IsInited && success)
                Battle.CanyonChallengeController.StartWaveAfterCountdown();
            else if (IsInited)
                _nextWaveButton.Refresh();
        });
    }
}
