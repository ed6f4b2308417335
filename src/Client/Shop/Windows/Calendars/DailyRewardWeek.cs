/*
 * Switches between two backgrounds and label colours, so that exactly one background is active for
 * a row.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The ground of a row of the old calendar. The present one stands out.</summary>
public sealed class DailyRewardWeek : ControllerBase, IInstantiableUiElement
{
    [Authored] private SceneObject _bgDefault;
    [Authored] private SceneObject _bgCurrent;
    [Authored] private Text _label;
    [Authored] private Color _colorDefault;
    [Authored] private Color _colorCurrent;

    /// <summary>
    /// The week counts from 1, as it is put into the label; DailyRewardsDialog adds 1 to its
    /// zero-based row index.
    /// </summary>
    public void Setup(int week, bool isCurrent)
    {
        _bgDefault.SetActive(!isCurrent);
        _bgCurrent.SetActive(isCurrent);
        _label.SetLocalizedText("ui_daily_rewards_week_number".ToLocalized(week));
        _label.Color = isCurrent ? _colorCurrent : _colorDefault;
    }
}
