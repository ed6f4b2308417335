/*
 * Snaps a level bar to the player's standing, or fills it up from what it shows now.
 * FetchCurrentPlayerExp has to come first, as it sets the level and bar value from which
 * AnimateToCurrentPlayerExp sets out. Fill then goes level by level, and FillTo does the moving
 * and fading within one level.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The player's experience, which runs up to what a purchase has added.</summary>
public sealed class ShopV2ExpProgressBar : ControllerBase
{
    [Authored] private ProgressBar _bar;

    /// <summary>Lies over the bar while it fills.</summary>
    [Authored] private Image _prediction;
    [Authored] private Text _levelLabel;
    [Authored] private UiAnimator _levelUpAnimation;

    /// <summary>Seconds to fill a whole level.</summary>
    [Authored] private float _time = 1.2f;

    /// <summary>Seconds.</summary>
    [Authored] private float _crossFadeAlphaTime = 0.5f;

    /// <summary>
    /// The level on the label, which trails the player's own while Fill runs.
    /// </summary>
    private int _level;

    public void FetchCurrentPlayerExp(Player player)
    {
        StopAll();
        _levelLabel.SetNumber(_level = player.Level);
        _bar.Value = player.CurrentLevelProgression;
        _prediction.Owner.SetActive(false);
    }

    public void AnimateToCurrentPlayerExp(Player player) => Run(Fill(player.Level, player.CurrentLevelProgression));

    /// <summary>
    /// From level 3 at 0.6 to level 5 at 0.2, the bar fills to 1, resets, fills to 1 again, resets
    /// and stops at 0.2.
    /// </summary>
    private IEnumerator Fill(int level, float progress)
    {
        while (_level < level)
        {
            yield return FillTo(1);
            _levelLabel.SetNumber(++_level);
            _levelUpAnimation.Play("level_up");
            while (_levelUpAnimation.IsPlaying)
                yield return null;
            _bar.Value = 0;
        }

        yield return FillTo(Math.Min(progress, 1));
    }

    private IEnumerator FillTo(float target)
    {
        _prediction.Owner.SetActive(true);
        _prediction.SetAlpha(1);
        _prediction.FillAmount = _bar.Value;
        while (_bar.Value < target)
        {
            // Capped at the target, so that the loop ends exactly there. At 1.2 seconds a level,
            // 0.6 to 1 takes about half a second.
            _prediction.FillAmount = _bar.Value = Math.Min(target, _bar.Value + Stage.Time.Delta / _time);
            yield return null;
        }

        for (var left = _crossFadeAlphaTime; left > 0; left -= Stage.Time.Delta)
        {
            _prediction.SetAlpha(left / _crossFadeAlphaTime);
            yield return null;
        }

        _prediction.Owner.SetActive(false);
    }
}
