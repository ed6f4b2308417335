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
    [Authored] private Text _levelLabel;
    [Authored] private UiAnimator _levelUpAnimation;

    /// <summary>Seconds to fill a whole level.</summary>
    [Authored] private float _time = 1.2f;

    private int _level;

    public void FetchCurrentPlayerExp(Player player)
    {
        StopAll();
        _levelLabel.SetNumber(_level = player.Level);
        _bar.Value = player.CurrentLevelProgression;
    }

    public void AnimateToCurrentPlayerExp(Player player) => Run(Fill(player.Level, player.CurrentLevelProgression));

    private IEnumerator Fill(int level, float progress)
    {
        while (_level < level)
        {
            yield return FillTo(1);
            _levelLabel.SetNumber(++_level);
            _levelUpAnimation.Play("level_up");
            _bar.Value = 0;
        }

        yield return FillTo(Math.Min(progress, 1));
    }

    private IEnumerator FillTo(float target)
    {
        while (_bar.Value < target)
        {
            _bar.Value = Math.Min(target, _bar.Value + Stage.Time.Delta / _time);
            yield return null;
        }
    }
}
