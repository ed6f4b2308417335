/*
 * Shows a text with the questions left, or a countdown to the next daily reset. Show subscribes to
 * the model's limit changes, UpdateView writes the counter on each change, and OnUpdate replaces
 * it with the countdown while the model waits for new limits.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Company;

/// <summary>Shows how many questions the player has left today, or else when there will be new ones.</summary>
public sealed class AIChatLimitsController : ControllerBase
{
    private const string CounterTerm = "brk2_bk_day_23_request_limit_counter";
    private const string TimerTerm = "brk2_bk_day_23_request_limit_timer";

    [Authored] private Text _text;

    private GameManager? _manager;

    private AIChatModel? Model => _manager?.Player?.AIChat;

    public void Show(GameManager manager)
    {
        _manager = manager;
        // Drops the subscription of an earlier Show, so that repeated calls don't leave several
        // listeners behind.
        EndListening();
        Listen(Model, nameof(AIChatModel.OnLimitsChanged), (AIChatLimits? _) => UpdateView());
        UpdateView();
    }

    public void Hide()
    {
        EndListening();
        Owner.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (Model is { Limits: { } limits } model && model.IsWaitingForLimitUpdate())
            _text.SetTimePeriod(Math.Max(0, limits.NextDailyLimitResetTs - _manager!.TsNow.Now), TimerTerm);
    }

    private void UpdateView()
    {
        Owner.SetActive(Model?.Limits is not null);
        // The smaller remainder counts: with 2 of 5 used today and 11 of 12 in total, min(3, 1)
        // shows 1 of 5. Overdrawn limits show 0.
        if (Model?.Limits is { } limits)
            _text.SetLocalizedText(CounterTerm.ToLocalized(
                Math.Max(0, Math.Min(limits.DailyLimit - limits.DailyAmount, limits.TotalLimit - limits.TotalAmount)), limits.DailyLimit));
    }
}
