using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The time that is left of a wave's time bonus.</summary>
public sealed class LadderCanyonChallengeTimerController : HudPart
{
    /// <summary>"WaveActive" while there is a bonus to be had.</summary>
    [Authored] private UiAnimator _animator;
    [Authored] private Text _timerLabel;
    [Authored] private SceneObject _noTimeBonusText;

    private LadderCanyonChallengeTimerModel? _timerModel;

    /// <summary>It also shows that the player has died.</summary>
    public UiAnimator Animator => _animator;

    /// <param name="timerModel">None stops it.</param>
    public void SetTimer(LadderCanyonChallengeTimerModel? timerModel)
    {
        _timerModel = timerModel;
        _noTimeBonusText.SetActive(timerModel is null);
        _animator.SetBool("WaveActive", timerModel is not null);
    }

    protected override void OnInit()
    {
        SetTimer(null);
        SetTimerLabel(0);
    }

    protected override void OnUpdate()
    {
        if (!IsInited || _timerModel?.GetRemainingTimeInSec(Now) is not { } seconds)
            return;
        SetTimerLabel(seconds);
        if (seconds <= 0)
            SetTimer(null);
    }

    private void SetTimerLabel(double seconds)
    {
        Span<char> letters = stackalloc char[5];
        TimeSpan.FromSeconds(seconds).TryFormat(letters, out var length, @"mm\:ss");
        _timerLabel.SetText(letters[..length]);
    }
}
