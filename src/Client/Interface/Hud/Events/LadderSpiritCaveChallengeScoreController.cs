/*
 * Shows the score and the kills of a spirit cave room, hidden until OnRoomStart. Follow holds the
 * OnKill subscription for the current room until it finishes or this is disposed of. OnKill counts
 * the combo and adds the points, while OnUpdate lets the combo lapse and turns it into the colour
 * and size of the kill count.
 */
using System.Numerics;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Formulas;

namespace Murvel.Client.Interface;

/// <summary>The score and the kills of a room of the spirit cave. Kills that follow each other quickly make the count swell.</summary>
public sealed class LadderSpiritCaveChallengeScoreController : HudPart
{
    [Authored] private LadderScoreView _score;
    [Authored] private Text _killsText;
    [Authored] private UiAnimator _comboAnimator;
    [Authored] private Color[] _comboGradient;
    [Authored] private float _secondsAfterKillForCombo = 2;
    [Authored] private int _killsForMaxCombo = 5;

    /// <summary>The growth with each kill of a combo.</summary>
    [Authored] private float _comboScaleDiff = 1.1f;
    [Authored] private float _comboScaleChangeSpeed = 5;

    private LadderSpiritCaveChallengeRoomModel? _room;
    private int _roomMobsAmount;
    /// <summary>
    /// Counts the kills after the first of a streak: the first leaves it at 0, so a maximum of 5
    /// takes six kills.
    /// </summary>
    private int _currentCombo;
    private double _lastKillTs;
    private bool _isMaxCombo;

    private LadderSpiritCaveChallengeModel Challenge => Manager.LadderManager.SpiritCaveLadderManager.Model;

    protected override void OnInit()
    {
        Listen(Challenge, nameof(Challenge.OnChallengeFinish), () => SetWanted(false));
        Listen(Challenge, nameof(Challenge.OnRoomStart), OnRoomStart);
        Listen(Challenge, nameof(Challenge.OnRoomFinish), OnRoomFinish);
        SetWanted(false);
    }

    protected override void OnDispose() => Follow(null);

    protected override void OnUpdate()
    {
        if (!IsInited)
            return;
        // OnKill resets the combo only when another kill comes; without this the count would stay
        // swollen after the last one.
        if (Now - _lastKillTs > _secondsAfterKillForCombo)
            _currentCombo = 0;
        SetMaxCombo(_currentCombo >= _killsForMaxCombo);
        _killsText.Color = _comboGradient.At((float)_currentCombo / _killsForMaxCombo);
        // The size aimed at grows by a factor per kill up to the maximum: with 1.1 and 5, a combo
        // of 3 gives 1.331, and one of 8 gives 1.1 to the fifth, about 1.61.
        var (scale, target) = (_killsText.Transform.LocalScale.X, MathF.Pow(_comboScaleDiff, Math.Min(_currentCombo, _killsForMaxCombo)));
        // Covers a share of the remaining gap each frame: at speed 5, a frame of 0.02 s covers a
        // tenth. The cap at 1 keeps a frame longer than 0.2 s from overshooting.
        _killsText.Transform.LocalScale = new Vector3(float.Lerp(scale, target, Math.Min(1, Stage.Time.Delta * _comboScaleChangeSpeed)));
    }

    private void Follow(LadderSpiritCaveChallengeRoomModel? room)
    {
        _room?.OnKill -= OnKill;
        _room = room;
        _room?.OnKill += OnKill;
    }

    private void OnRoomStart(LadderSpiritCaveChallengeRoomModel room)
    {
        Follow(room);
        SetWanted(Challenge.IsChallengeStarted
            && World.GlobalMapMovement.GlobalMapLocationDescription.Id == References.SpiritCave.GlobalMapLocationId);
        _score.SetScore(Challenge.Score);
        // Summed once for each room, since OnKill shows its count against the same total.
        _roomMobsAmount = Player.SpiritCaveModel.CurrentRoomMobWaves.Sum(static wave => wave.Amount);
        _killsText.ShowFraction(room.KillsAmount, _roomMobsAmount);
    }

    private void OnKill(LadderSpiritCaveChallengeKillStateData kill, bool isBoss)
    {
        _killsText.ShowFraction(_room?.KillsAmount ?? 0, _roomMobsAmount);
        // Must run before _lastKillTs is overwritten. With a window of 2 s, kills at 10, 11 and
        // 12.5 s give 0, 1 and 2; one at 14.5 s is no longer within it and starts again at 0.
        _currentCombo = Now - _lastKillTs < _secondsAfterKillForCombo ? _currentCombo + 1 : 0;
        _lastKillTs = Now;
        if (Challenge.Config is { } config)
            _score.AddScore(SpiritCaveLadderScoreCalculator.GetMobScore(config.GetMobConfig(), Challenge.Division),
                CanyonScoreType.KillMob);
    }

    private void OnRoomFinish(LadderSpiritCaveChallengeRoomModel room)
    {
        Follow(null);
        if (!room.IsComplete)
            _score.ShowDeath();
        _score.Flush();
    }

    private void SetMaxCombo(bool isMax)
    {
        // OnUpdate calls this every frame; leaving when nothing has changed lets the trigger fire
        // once for each time the maximum is reached.
        if (_isMaxCombo == isMax)
            return;
        _isMaxCombo = isMax;
        if (isMax)
            _comboAnimator.SetTrigger("ComboMaxActivate");
        _comboAnimator.SetBool("ComboMax", isMax);
    }
}
