/*
 * Shows the report of an absence and sells the doubling of what was mined.
 * WelcomeBackDialogPresenter fills Afk.WelcomeBack and the tips before this dialog reads them in
 * OnShow, which sets up both rows, the timers and the tip. A click on the x2 button goes through
 * the DonutDealer with RequestBuyX2 as its callback, which sends the wallet request. Only the paid
 * callback doubles the report and starts the count in the mined row. The rows and timers must pass
 * through OnInit first, because a row's cell list is created there.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Home;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>What the workers did while the player was away, and the offer to double what they gathered.</summary>
[TypeKey<DialogController>(WelcomeBackDialog.Id)]
public sealed class WelcomeBackDialog : ModalDialogController
{
    public const string Id = "welcome_back";

    /// <summary>Seconds until the player sees that the game waits.</summary>
    private const float WaitDelay = 2;

    [Authored] private Text _timeOfflineLabel;
    [Authored] private Toggle _dialogShowToggle;
    [Authored] private SceneObject _x2MultipliedLabelPanel;
    [Authored] private Button _x2Button;
    [Authored] private Text _x2Label;
    [Authored] private SceneObject _tip;
    [Authored] private Image _tipIcon;
    [Authored] private Text _tipDescription;
    [Authored] private DayNightTimerController _dayNightTimer;
    [Authored] private RoundTimerController _afkTimer;
    [Authored] private RoundTimerController _feedTimer;
    [Authored] private VipTagController _afkVipTag;
    [Authored] private VipTagController _feederVipTag;
    [Authored] private WelcomeBackRow _mined;
    [Authored] private WelcomeBackRow _finished;

    /// <summary>
    /// Looked up through the manager on each use, so nothing here holds on to a player's model
    /// between shows.
    /// </summary>
    private AfkModel Afk => _manager.RunningPlayer.Afk;
    private int Price => Afk.WelcomeBack.Description.GoldPriceForX2Afk;

    /// <summary>Workbenches first and bare constructions last; among equals what is becoming a workbench or a house.</summary>
    public static IEnumerable<AfkItemInfo> OrderFinished(IEnumerable<AfkItemInfo> finished) => finished
        .OrderBy(static entry => entry.Building?.Type switch { "workbench" => 0, "construction" => 2, _ => 1 })
        .ThenByDescending(static entry => (entry.Building?.NextTier ?? entry.Building) switch
        {
            WorkbenchBuildingDescription or MurvelHouseBuildingDescription => 2,
            WarehouseBuildingDescription or ContainerBuildingDescription or ConstructionBuildingDescription => 0,
            _ => 1,
        })
        .ThenByDescending(static entry => entry.Amount);

    protected override void OnInit()
    {
        _afkVipTag.Init(_manager);
        _feederVipTag.Init(_manager);
        _dayNightTimer.Init(_manager);
        _afkTimer.Init(_manager);
        _feedTimer.Init(_manager);
        _mined.Init(_manager);
        _finished.Init(_manager);
        Listen(_x2Button, nameof(Button.Clicked), OnX2ButtonClicked);
        Listen(_dialogShowToggle, nameof(Toggle.Changed), OnToggleValueChanged);
    }

    protected override void OnDispose()
    {
        _dayNightTimer.Dispose();
        _afkTimer.Dispose();
        _feedTimer.Dispose();
    }

    /// <summary>
    /// Sets again whatever a purchase during an earlier show may have changed: the multiplied label
    /// goes off, and the button and the empty cells come back if there is something to double.
    /// </summary>
    protected override void OnShow()
    {
        var report = Afk.WelcomeBack;
        _timeOfflineLabel.SetTimePeriod(report.AfkTimeAmount, "mur_welcome_back_window_gone_away");
        _mined.Show([.. report.MinedItems.OrderByDescending(static entry => entry.Amount)]);
        // One row holds two groups, each with its own order. Finished entries come first, so a
        // crafted stack of 500 still stands after a finished entry with an amount of 1.
        _finished.Show([.. OrderFinished(report.Finished), .. report.CraftedItems.OrderByDescending(static entry => entry.Amount)]);
        // A set that raised Changed would run OnToggleValueChanged, which plays the click sound
        // and writes the setting back.
        _dialogShowToggle.SetSilently(Afk.Simulation.CanBeShownPeriodically);
        _x2MultipliedLabelPanel.SetActive(false);
        // The purchase doubles mined items alone, so an absence that yielded only crafts or
        // buildings gets no offer.
        SetX2ButtonActive(report.MinedItems.Count > 0);
        _x2Label.SetNumber(Price);
        ShowTimers(report.AfkTimeAmount);
        SetupTip(Afk.Wizard.ChosenTip?.Description);
    }

    protected override void OnHide()
    {
        _dayNightTimer.Hide();
        _afkTimer.Hide();
        _feedTimer.Hide();
        _afkVipTag.Hide();
        _feederVipTag.Hide();
    }

    // A stray key or click must not throw the offer away.
    protected override void OnBackgroundButtonClick()
    {
    }

    protected override void OnNativeReturn()
    {
    }

    /// <summary>
    /// Each show builds new strategies, because the time away differs from one report to the next.
    /// They are set before the timers are shown.
    /// </summary>
    private void ShowTimers(double secondsAway)
    {
        _afkTimer.SetStrategy(new AfkPetConsoleRoundTimeStrategy(_manager.RunningWorld, secondsAway));
        _feedTimer.SetStrategy(new FeedTimerPetConsoleRoundTimeStrategy(_manager.RunningWorld));
        _dayNightTimer.Show();
        _afkTimer.Show();
        _feedTimer.Show();
        _afkVipTag.SetupForAfk();
        _afkVipTag.Show();
        _feederVipTag.SetupForFeeder();
        _feederVipTag.Show();
    }

    /// <summary>
    /// Without a tip the panel is hidden, and the null runs on through the icon, the term and the
    /// colour, where it fails the Alert comparison and gives "ink".
    /// </summary>
    private void SetupTip(AfkWizardTipDescription? tip)
    {
        _tip.SetActive(tip is not null);
        _tipIcon.ShowSprite(tip?.Icon);
        _tipDescription.SetTerm(tip?.Description);
        _tipDescription.Color = Stage.Ui.Theme.Color(tip?.Category == AfkWizardTipCategory.Alert ? "alert" : "ink");
    }

    /// <summary>
    /// The button and the empty cells go together: the cells stand for what the purchase would add,
    /// so they leave with the offer.
    /// </summary>
    private void SetX2ButtonActive(bool value)
    {
        _x2Button.Owner.SetActive(value);
        _mined.ShowEmptyCells(value);
    }

    private void OnToggleValueChanged(bool value)
    {
        _manager.SoundManager.PlayClickSound();
        Afk.Simulation.SetCanBeShownPeriodically(value);
    }

    private void OnX2ButtonClicked() => _manager.DialogsManager.DonutDealer.GoldHandle("x2_afk", Price, RequestBuyX2, new()
    {
        ModalDialogId = Id,
        AnalyticsVia = "coins_click",
        AnalyticsSubVia = "donut",
        OnRedirectCallback = Hide,
    });

    /// <summary>
    /// Marks the action as in progress until the wallet answers. Both answers have to end in
    /// Release, or the action would stay registered.
    /// </summary>
    private void RequestBuyX2()
    {
        // The report is taken before the request, so OnPaid doubles the one that was on offer even
        // if the model holds another by the time the answer comes.
        var (maintenance, report) = (_manager.IngameMaintenance, Afk.WelcomeBack);
        maintenance.AddActionInProgress(maintenance.UseCases.AfkX2, WaitDelay);
        _manager.GoldShopManager.ServerWallets.RequestBuyX2Afk($"{(long)_manager.TsNow.Now}", Price, OnPaid, Release);

        void Release() => maintenance.RemoveActionInProgress(maintenance.UseCases.AfkX2);

        // Runs only on success. A failed request calls Release alone, which leaves the button in
        // place for another try.
        void OnPaid()
        {
            Release();
            report.ApplyDoubleMinedItemsReward();
            _x2MultipliedLabelPanel.SetActive(true);
            SetX2ButtonActive(false);
            _mined.AnimateDoubling();
        }
    }
}
