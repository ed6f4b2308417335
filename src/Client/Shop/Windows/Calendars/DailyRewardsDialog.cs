/*
 * Shows the thirty-day calendar from a model and a design that Show stores before the dialog
 * opens. Refresh draws everything from the model. TryCollect gives the reward at once and marks
 * the cells, while Celebrate waits for the animation and then refreshes to the next state. The
 * collect button, a click on the background and the native return all go through TryCollect; the
 * last two also close the dialog, at once if nothing is due, otherwise after the celebration.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The old calendar of thirty days. Closing it while a reward is due collects that first.</summary>
[TypeKey<DialogController>("daily_rewards")]
public sealed class DailyRewardsDialog : ModalDialogController
{
    private const int DaysInWeek = 7;

    [Authored] private SceneObject _weeksRoot;
    [Authored] private DailyRewardWeek _weekTemplate;
    [Authored] private SceneObject _cellsRoot;
    [Authored] private DailyRewardCell _cellTemplate;
    [Authored] private Text _hintLabel;
    [Authored] private Text _descriptionCurrent;
    [Authored] private Text _descriptionNext;
    [Authored] private Text _currentDayCount;
    [Authored] private Image _currentIcon;
    [Authored] private Image _nextIcon;
    [Authored] private TimerCoroutineController _availableIn;
    [Authored] private Button _collectButton;

    /// <summary>Goes over from today's reward to the next one.</summary>
    [Authored] private UiAnimator _infoPanelAnimator;

    private InstantiableUiList<DailyRewardWeek> _weeks = null!;
    private InstantiableUiList<DailyRewardCell> _cells = null!;
    private DailyRewardsModel? _model;
    private DailyRewardsDescription _design = null!;

    public void Show(bool withSound, DailyRewardsModel model, DailyRewardsDescription design)
    {
        if (withSound)
            _manager.SoundManager.PlaySound(UiSounds.Finish28Day);
        (_model, _design) = (model, design);
        // Must follow the assignment, because OnShow draws from _model.
        Show();
    }

    protected override void OnInit()
    {
        _weeks = new(_weekTemplate, _weeksRoot, _manager);
        _cells = new(_cellTemplate, _cellsRoot, _manager);
        Listen(_collectButton, nameof(Button.Clicked), () => { TryCollect(closeAfterwards: false); });
    }

    protected override void OnShow()
    {
        if (_model is not null)
            Refresh(_model);
    }

    /// <summary>
    /// Keeps a celebration that is still waiting from going on after the dialog has closed.
    /// </summary>
    protected override void OnHide() => StopAll();

    protected override void OnBackgroundButtonClick()
    {
        // When a reward was collected, Celebrate hides the dialog later, so the base handler is
        // skipped to leave time for the animation.
        if (!TryCollect(closeAfterwards: true))
            base.OnBackgroundButtonClick();
    }

    protected override void OnNativeReturn() => OnBackgroundButtonClick();

    private void Refresh(DailyRewardsModel model)
    {
        var (world, current, next) = (_manager.RunningWorld, model.GetCurrentDayReward(), model.GetNextDayReward());
        // Today's reward if one is due, otherwise the next one, and day 1 if there is neither.
        var shownDay = (current ?? next)?.Day ?? 1;
        var days = _design.GetDescriptions(model.Version) ?? [];
        // Rounds up to whole weeks: 30 days give 36 / 7 = 5 rows, 28 give 34 / 7 = 4. Day 7
        // belongs to row 0 and day 8 to row 1, hence the subtraction of 1.
        _weeks.Fill(Enumerable.Range(0, (days.Count + DaysInWeek - 1) / DaysInWeek),
            (row, week) => row.Setup(week + 1, week == (shownDay - 1) / DaysInWeek));
        _cells.Fill(days, (cell, day) =>
        {
            var amount = day.Amount > 1 ? day.Amount.ToStringLookup() : "";
            cell.Setup(day.Day, day.Icon, amount, day.Rarity, () =>
                TooltipModel.BuildFromTermText(day.Header.Or(day.Name), day.Description, world));
            cell.SetDay(day.Day, shownDay, isHighlighted: true);
        });
        _hintLabel.SetLocalizedText("ui_daily_reward_window_text".ToLocalized(model.GetRemainingDays()));
        _descriptionCurrent.SetLocalizedText(Describe(current));
        _descriptionNext.SetLocalizedText(Describe(next));
        _currentDayCount.SetNumber(model.LastRewardDay + 1);
        _currentIcon.SetSprite(current?.Icon);
        _nextIcon.SetSprite(next?.Icon);
        _availableIn.Setup(world.Player.DailyRewards.GetTimeTillNextReward().TotalSeconds, "ui_daily_rewards_next_day");
        _collectButton.SetBlocked(current is null ? "ui_daily_rewards_come_back".ToLocalized() : null);
        _infoPanelAnimator.SetBool("reward_taken", current is null);
    }

    /// <summary>
    /// A missing day gives an empty text. A bonus is added on a second line only if it has a name.
    /// </summary>
    private string Describe(DailyRewardDescription? day) => day is null
        ? ""
        : _design.NameFormat.ToLocalized(day.Amount, day.Name.ToLocalized())
          + (day.BonusName.Length > 0 ? "\n" + _design.BonusFormat.ToLocalized(day.BonusAmount, day.BonusName.ToLocalized()) : "");

    /// <summary>
    /// Returns false, without having done anything, when no reward is due; the background click
    /// relies on that to close normally.
    /// </summary>
    private bool TryCollect(bool closeAfterwards)
    {
        if (_model?.GetCurrentDayReward() is null)
            return false;
        _manager.SoundManager.PlayClickSound();
        _model.GiveReward();
        _collectButton.SetBlocked("ui_daily_rewards_come_back".ToLocalized());
        _infoPanelAnimator.SetBool("reward_taken", true);
        // Read after GiveReward, so it is the day after the one just taken. Once day 5 is taken it
        // is 6, and cells 1 to 5 get the mark.
        var next = _model.GetNextDayReward()?.Day ?? 1;
        // A next day of 1 means that the cycle starts over. Passing 1 on would clear all marks
        // during the celebration, so the last day of the cycle is passed instead. Cell i stands
        // for day i + 1, which needs the descriptions in day order.
        for (var i = 0; i < _cells.Count; i++)
            _cells[i].SetDay(i + 1, next == 1 ? DailyRewardsModel.RewardCycleDays : next, isHighlighted: false);
        Run(Celebrate(_model, closeAfterwards));
        return true;
    }

    private IEnumerator Celebrate(DailyRewardsModel model, bool closeAfterwards)
    {
        yield return Wait.Seconds(1);
        _manager.SoundManager.PlaySound(UiSounds.ItemToStorage);
        yield return Wait.Seconds(1.75f);
        // Happens 2.75 seconds after the collection. Only now does a finished cycle appear as a
        // fresh calendar with day 1 shown.
        Refresh(model);
        if (model.GetNextDayReward() is { Day: 1 })
            _manager.SoundManager.PlaySound(UiSounds.Finish28Day);
        if (closeAfterwards)
            Hide();
    }
}
