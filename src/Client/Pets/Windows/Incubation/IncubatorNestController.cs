/*
 * Shows the first item of an incubator and sells the skipping of its wait. Refresh redraws the
 * nest from the workbench's present state, about four times a second while updates run, and asks
 * GetSkipPayment for the price. A click goes through GoldHandle to RequestSkipHatch, which creates
 * the pack, pays for it and then calls SkipHatch. As hatching goes on meanwhile, each of these
 * stages checks CanSkipHatch anew.
 */
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Pets;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The egg in the incubator: how far it is, the way to skip the wait for gold, and the button that opens it.</summary>
public sealed class IncubatorNestController : WorkbenchPart
{
    [Authored] private Image _egg;
    [Authored] private UiAnimator _eggAnimator;
    [Authored] private Image _progressRing;
    [Authored] private SceneObject _readyGlow;
    [Authored] private Text _hint;
    [Authored] private Text _timeLeft;
    [Authored] private Button _skipTimerButton;
    [Authored] private Text _skipPrice;
    [Authored] private WorkbenchTakeCraftResultController _takeCraftResultController;
    [Authored] private WorkbenchStopReasonController _stopReasonController;

    /// <summary>
    /// The pack id last complained about. Refresh asks for the payment several times a second, so
    /// without it the same error would flood the log.
    /// </summary>
    private string? _lastErrorSkipPackId;
    /// <summary>
    /// The clip now playing; null after hiding, so that the next Refresh starts it afresh.
    /// </summary>
    private string? _eggClip;
    private float _untilRefresh;

    protected override WorkbenchPart?[] Parts => [_takeCraftResultController, _stopReasonController];

    private IncubatorWorkbench? Incubator => Regular as IncubatorWorkbench;

    protected override void OnInit() => OnClick(_skipTimerButton, OnSkipTimerButtonClick);

    protected override void OnBind() => FollowProduction();

    protected override void OnHide() => _eggClip = null;

    protected override void OnUpdate()
    {
        if ((_untilRefresh -= Stage.Time.RealDelta) <= 0)
            Refresh();
    }

    protected override void Refresh()
    {
        // Set before the early return, so a nest without an incubator also waits a quarter of a
        // second between tries.
        _untilRefresh = 0.25f;
        if (Incubator is not { } incubator)
            return;

        var recipe = World.References.Recipes.GetValueOrDefault(incubator.GetFirstItemRecipeId() ?? "");
        var item = recipe is null ? null : World.References.InventoryStacks[recipe.ResultId];
        var (isReady, left) = (incubator.HasOutput(), incubator.GetHatchTimeToFinishSeconds());
        // A time that isn't finite has no end to count to: the ring then stays at 0 and the time
        // is blank.
        var isCounting = recipe is not null && !isReady && double.IsFinite(left);
        _egg.ShowSprite(item?.PetEggDescription?.GachaPackRewardSprite is [_, ..] picture ? picture : item?.Sprite);
        _hint.Term = isReady ? "ui_incubator_hint_ready" : recipe is null ? "ui_incubator_hint_select_egg" : "ui_incubator_hint_hatching";
        _readyGlow.SetActive(isReady);
        // With 150 of 600 seconds left the ring is at 1 - 150 / 600 = 0.75. Math.Max keeps a
        // recipe time of 0 from dividing by zero.
        _progressRing.FillAmount = isReady ? 1 : isCounting ? 1 - (float)left / Math.Max(1, incubator.GetFirstItemRecipeTime()) : 0;
        // Rounded up, so 0.4 seconds left still shows as 1 and not as 0.
        _timeLeft.SetLocalizedText(isCounting ? TextHelper.ParsTime(Math.Ceiling(left), isShort: false) : "");
        Rock(isReady ? "ready" : "warm");

        var payment = GetSkipPayment();
        _skipTimerButton.Owner.SetActive(payment is not null);
        _skipPrice.SetNumber(payment?.Coins ?? 0);
    }

    /// <summary>
    /// Restarting the clip at every Refresh would keep it at its beginning, so only a change of
    /// clip gets through.
    /// </summary>
    private void Rock(string clip)
    {
        if (clip == _eggClip)
            return;

        _eggAnimator.Stop();
        _eggAnimator.Play(_eggClip = clip);
    }

    /// <summary>A time without an end is priced as a short one.</summary>
    private static int GetSecondsLeft(IncubatorWorkbench incubator) =>
        incubator.GetHatchTimeToFinishSeconds() is var left && double.IsFinite(left) ? (int)left : int.MinValue;

    private string GetSkipPackId(IncubatorWorkbench incubator) =>
        World.References.WorkbenchSystem.GetIncubatorSkipPackId(GetSecondsLeft(incubator));

    /// <summary>Null when there is nothing to skip.</summary>
    private ShopV2CoinPaymentDescription? GetSkipPayment()
    {
        if (Incubator is not { } incubator || !incubator.CanSkipHatch())
            return null;

        var id = GetSkipPackId(incubator);
        var pack = World.References.ShopV2Packs.GetValueOrDefault(id);
        if (pack?.Payment is ShopV2CoinPaymentDescription payment)
            return payment;

        if (id != _lastErrorSkipPackId)
            Stage.Log.Error(
                $"Incubator skip pack '{id}' {(pack is null ? "is missing in shop_v2_packs" : "payment must be server_wallets_shop")}");
        _lastErrorSkipPackId = id;
        return null;
    }

    private void OnSkipTimerButtonClick()
    {
        if (GetSkipPayment() is not { } payment || Incubator is not { } incubator)
            return;

        // The player may come back from the shop to a window that shows something else.
        var (storage, packId) = (Storage, GetSkipPackId(incubator));
        // An open payment for this very pack is taken up directly, without a pass through
        // GoldHandle.
        if (World.ServerWallets.HasOpenPayment($"shop_pack/{packId}"))
        {
            RequestSkipHatch(incubator, storage, packId);
            return;
        }

        var dealer = Manager.DialogsManager.DonutDealer;
        // The id is worked out again inside the callback, as the time left may by then lead to
        // another pack.
        dealer.GoldHandle("skip_incubator_production", payment.Coins, () => RequestSkipHatch(incubator, storage, GetSkipPackId(incubator)), new()
        {
            AnalyticsVia = "coins_click", AnalyticsSubVia = "donut", Seconds = GetSecondsLeft(incubator), SkipConfirmation = true,
        });
    }

    private void RequestSkipHatch(IncubatorWorkbench incubator, StorageInventories storage, string packId)
    {
        var player = World.Player;
        if (!incubator.CanSkipHatch() || player.ShopV2Model.TryCreateAndAddNewPack(packId) is not { } pack)
            return;

        pack.Payment.Pay(new("skip_production", "incubator", pack), () =>
        {
            // The egg may have hatched while the payment ran, so SkipHatch is called only if there
            // is still a wait to skip.
            if (incubator.CanSkipHatch())
                incubator.SkipHatch(player, storage);
        });
    }
}
