/*
 * Shows a calendar model as a grid and leads from a collected day to the result dialog. There are
 * two ways there: Show may be told of a day that was collected before opening, which is stamped
 * and followed by the result after a delay, or the player clicks a day that is due, which is
 * taken, stamped and reported at once. Show draws everything itself because its data comes as
 * arguments; that is why OnShow is empty.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A daily calendar of 14 or 28 days. A click on the day that is due collects it.</summary>
[TypeKey<DialogController>("daily_rewards_v2")]
public sealed class DailyRewardsV2Dialog : ModalDialogController
{
    private const float ResultDialogAppearDelay = 2.25f;

    [Authored] private SceneObject _icon14Days;
    [Authored] private SceneObject _icon28Days;
    [Authored] private Text _dailyRewardsName;
    [Authored] private Text _dailyRewardsNameLabel;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private SceneObject _cellsRoot;
    [Authored] private DailyRewardCell _cellTemplate;

    private InstantiableUiList<DailyRewardCell> _cells = null!;

    /// <param name="rewardDay">The day that has just been collected; -1 if the player only looks.</param>
    public void Show(DailyRewardsV2Model model, int rewardDay, IRewardInfo? collectedRewardInfo)
    {
        // Comes first, since the cell list is created in OnInit and has to exist before Fill.
        Show();
        _icon14Days.SetActive(model.Description.Type == DailyRewardsCalendarType.Days_14);
        _icon28Days.SetActive(model.Description.Type == DailyRewardsCalendarType.Days_28);
        _dailyRewardsName.SetTerm(model.Description.Name);
        _dailyRewardsNameLabel.ShowTerm(model.Description.NameLabel);
        _timer.Setup(_manager.RunningPlayer.DailyRewards.GetTimeTillNextReward().TotalSeconds, "ui_daily_rewards_next_day");
        _cells.Fill(model.DailyRewards.Values, ShowDay);
        // Needs both a positive day and a reward, so the -1 of a mere look starts nothing.
        if (rewardDay > 0 && collectedRewardInfo is not null)
            Run(ShowResultLater(rewardDay, collectedRewardInfo));
    }

    protected override void OnInit() => _cells = new(_cellTemplate, _cellsRoot, _manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        // Keeps a result that is still waiting for its delay from opening after this dialog has
        // closed.
        StopAll();
        _timer.Hide();
    }

    private void ShowDay(DailyRewardCell cell, DailyRewardV2 day)
    {
        // Only the first entry of the reward supplies the icon, amount and rarity that the design
        // leaves open. It may be null, and the rarity is then Unknown.
        var (design, first) = (day.Description, day.GetRewardInfo().GetInfo().FirstOrDefault());
        // The design's own text comes first. Otherwise an amount of 5 is shown formatted, while an
        // amount of 1 is left out.
        var amount = design.AmountText.Or(first is { Amount: > 1 } ? first.GetFormattedAmount() : null);
        cell.Setup(day.Day, design.Icon.Or(first?.SpriteId), amount, first?.Rarity ?? Rarity.Unknown, Describe, Take);
        // Has to follow Setup, which would otherwise put the rarity back on a collected day.
        cell.SetState(day.IsCollected);

        // A mouse may rest on what can be taken, or on what has just been taken, below the window that tells of it.
        ITooltipModel? Describe() =>
            day.CanTakeReward() || _manager.DialogsManager.GetTopmostModalDialog() != this ? null
            : design.Name.Length > 0 ? TooltipModel.BuildFromTermText(design.Name, design.Description, _manager.RunningWorld)
            : first is null ? null
            : TooltipModel.BuildFromSingleRewardInfo(first, _manager.RunningWorld);

        // TakeReward decides whether the day can be had. If it refuses, a click changes nothing,
        // so each cell can carry this action whatever its state.
        void Take()
        {
            if (!day.TakeReward())
                return;
            cell.Stamp();
            ShowResult(day.Day, day.GetRewardInfo());
        }
    }

    private IEnumerator ShowResultLater(int day, IRewardInfo reward)
    {
        // Day 1 is cell 0, so the model's values must come in day order without gaps. The stamp is
        // immediate; only the result dialog waits, so that the mark can be seen first.
        _cells[day - 1].Stamp();
        yield return Wait.Seconds(ResultDialogAppearDelay);
        ShowResult(day, reward);
    }

    private void ShowResult(int day, IRewardInfo reward) =>
        _manager.DialogsManager.Get<DailyRewardsV2ResulDialogController>()?.Show(day, reward);
}
