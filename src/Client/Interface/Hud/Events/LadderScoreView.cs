using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>What points of a challenge are given for.</summary>
public enum CanyonScoreType
{
    KillMob,
    KillBoss,
    Timer,
}

/// <summary>
/// The running score of a challenge. The points that were gained pop up beside it, one pop at a time: those of a kind that come
/// in shortly after each other are summed up.
/// </summary>
public sealed class LadderScoreView : ControllerBase
{
    /// <summary>Seconds.</summary>
    private const float PopTime = 1.167f;
    private const float DeathPopTime = 1.1f;

    private static readonly string[] Terms =
    [
        "ui_canyon_leaderboard_additive_points_mod_killed", "ui_canyon_leaderboard_additive_points_boss_killed",
        "ui_canyon_leaderboard_additive_points_timer",
    ];

    private readonly int[] _bufferedScore = new int[Terms.Length];

    [Authored] private Text _scoreLabel;
    [Authored] private Text _additiveLabel;
    [Authored] private UiAnimator _animator;

    /// <summary>Shows that the player has died, as soon as it is its turn.</summary>
    private UiAnimator? _deathAnimator;
    private float _wait;
    private float _untilLook = PopTime;
    private int _lastKind = -1;

    /// <summary>Kinds that have been looked at since, and only wait for their turn.</summary>
    private int _due;

    [NotAuthored]
    public int Score { get; private set; }

    public void SetScore(int score)
    {
        Score = score;
        _scoreLabel.ShowNumber(score);
    }

    public void AddScore(int diff, CanyonScoreType type)
    {
        _bufferedScore[(int)type] += diff;
        SetScore(Score + diff);
    }

    /// <param name="animator">What shows it; none: the score.</param>
    public void ShowDeath(UiAnimator? animator = null) => _deathAnimator = animator ?? _animator;

    /// <summary>Lets what was gained pop up without waiting for more.</summary>
    public void Flush()
    {
        _untilLook = PopTime;
        for (var kind = 0; kind < Terms.Length; kind++)
            _due |= _bufferedScore[kind] > 0 ? 1 << kind : 0;
    }

    protected override void OnUpdate()
    {
        if ((_untilLook -= Stage.Time.Delta) <= 0)
            Flush();
        if ((_wait -= Stage.Time.Delta) > 0)
            return;
        _wait = 0;
        if (_deathAnimator is { } animator)
        {
            (_deathAnimator, _wait) = (null, DeathPopTime);
            animator.SetTrigger("PlayerDied");
            return;
        }
        // The kinds take turns, so that a stream of small kills can't hold back a boss's points.
        for (var step = 1; step <= Terms.Length && _wait == 0; step++)
            TryPop((_lastKind + step) % Terms.Length);
    }

    private void TryPop(int kind)
    {
        if ((_due & 1 << kind) == 0)
            return;
        _due &= ~(1 << kind);
        _additiveLabel.SetLocalizedText(Terms[kind].ToLocalized(_bufferedScore[kind]));
        (_bufferedScore[kind], _lastKind, _wait) = (0, kind, PopTime);
        _animator.SetTrigger(kind == (int)CanyonScoreType.Timer ? "TimeBonus" : "EnemyKilled");
    }
}
