/*
 * Offers assaults on other clans, with the price, the slots in use and the reason when none is to
 * be had. Refresh works all this out from the PvP manager and the player's model, on showing and
 * whenever a location is added or removed. Confirming hands the price and the start of the assault
 * to the donut dealer.
 */
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Company;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Client.Company;

/// <summary>The informer sells the way to another clan's grounds, a dearer one each time in a day.</summary>
[TypeKey<DialogController>(ClanPvPInformerDialogController.Id)]
public sealed class ClanPvPInformerDialogController : ModalDialogController
{
    public const string Id = "clan_pvp_informer";

    [Authored] private Text _description;
    [Authored] private Text _activeCount;
    [Authored] private Text _price;
    [Authored] private Button _closeButton;
    [Authored] private FormattedTimerController _timer;

    private ClanPvPManager PvP => _manager.ClanPvPManager;

    private ClanPvPInformerDescription Texts => _manager.References!.ClanPvPDescription.Informer;

    /// <summary>
    /// This covers the service and the daily limit only; whether all slots are taken is tested
    /// apart in Refresh.
    /// </summary>
    private bool IsAvailable => PvP is { IsMatchmakingEnabled: true, IsMatchmakingDailyLimitReached: false };

    protected override void OnInit()
    {
        Listen(_closeButton, nameof(_closeButton.Clicked), Hide);
        _timer.Init(_manager);
    }

    protected override void OnDispose() => _timer.Dispose();

    protected override void OnShow()
    {
        var model = _manager.RunningPlayer.ClanPvP;
        ListenWhileShown(model, nameof(model.OnLocationAdded), (string _) => Refresh());
        ListenWhileShown(model, nameof(model.OnLocationRemoved), (string _) => Refresh());
        Refresh();
    }

    protected override void OnHide() => _timer.StopCoroutine();

    protected override void OnConfirmButtonClick()
    {
        // Asked again at the click, since Refresh runs only on showing and on location changes. A
        // request under way keeps a second click from starting another.
        if (IsAvailable && !PvP.IsStartAssaultRequestInProgress)
        {
            _manager.DialogsManager.DonutDealer.Handle(
                "clan_pvp_assault", PvP.GetCurrentAssaultPrice().Price, PvP.RequestStartAssault, new() { ModalDialogId = Id });
        }

        base.OnConfirmButtonClick();
    }

    private void Refresh()
    {
        var model = _manager.RunningPlayer.ClanPvP;
        // Revenge assaults don't count. With 2 of 3 slots taken the button can stay; with 3 of 3
        // it goes.
        var (active, slots) = (model.GetActiveAssaultsCount(isRevenge: false), model.Description.Assault.AssaultGlobalMapLocations.Count);
        _activeCount.SetLocalizedText(Texts.CountFormat.ToLocalized().SafeFormat(active, slots));
        _activeCount.Owner.SetActive(IsAvailable);
        _description.Term = ChooseDescription(isFull: active >= slots);
        _price.Value = PvP.GetCurrentAssaultPrice().Price.Price.ToStringLookup();
        _confirmButton?.Owner.SetActive(IsAvailable && active < slots);
        var isWaiting = PvP is { IsMatchmakingEnabled: true, IsMatchmakingDailyLimitReached: true };
        // Setup is called with 0 when no reset is awaited, so that an earlier countdown isn't left
        // as it was.
        _timer.Setup(isWaiting ? (int)(PvP.GetNextResetTs() - _manager.TsNow.Now) : 0, Texts.DailyLimitResetTimerFormat);
    }

    /// <summary>
    /// The first match wins: a wrong version is named even if matchmaking is off as well, and full
    /// slots are mentioned only when nothing above them applies.
    /// </summary>
    private string ChooseDescription(bool isFull) => PvP switch
    {
        { MatchmakingState: ClanPvPMatchmakingState.WrongClientVersion } => Texts.PvPWrongVersionDescription,
        { IsMatchmakingEnabled: false } => Texts.PvPUnavailableDescription,
        { IsMatchmakingDailyLimitReached: true } => Texts.DailyLimitReachedDescription,
        _ => isFull ? Texts.LimitReachedDescription : Texts.AvailableDescription,
    };
}
