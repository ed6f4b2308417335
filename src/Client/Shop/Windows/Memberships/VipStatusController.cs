/*
 * Keeps the membership badge up to date and picks its animations. Events about the shop, the
 * invasion or the membership call Refresh, which looks up the offered pack again and then redraws;
 * OnUpdate redraws about once a second for the countdown and lets Animate decide on a movement.
 * Both paths meet in UpdateState, which also notices a lengthened membership by comparing its end
 * with the stored one.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The badge that tells how long the player stays a VIP, or offers it. Now and then it stirs, if there is news.</summary>
public sealed class VipStatusController : HudPart
{
    // Seconds.
    private const double VipEndThreshold = 43200;
    /// <summary>
    /// A free offer stirs twice as often as a membership that is ending.
    /// </summary>
    private const float FreeAnimationCooldown = 15;
    private const float EndAnimationCooldown = 30;

    [Authored] private Button _rootButton;
    [Authored] private UiAnimator _animator;
    [Authored] private Image _icon;
    [Authored] private Text _timerLabel;
    [Authored] private SceneObject _notifyRoot;
    [Authored] private HoverName _hint;

    private ShopV2PackModel? _vipPack;
    private float _updateTick;
    private float _animationTimer;
    private bool _showBuyAnimation;
    private double _endTs;
    private double _offeredTime;

    private VipModel Vip => Player.Vips.Global;

    /// <summary>
    /// An active membership hides the free offer, even if the pack can be had for nothing or for an
    /// ad.
    /// </summary>
    private bool HasFreeOffer => !Vip.IsActive && _vipPack is { Description.Payment.IsFreeOrAds: true };

    protected override void OnInit()
    {
        var shop = Player.ShopV2Model;
        Listen(_rootButton, nameof(Button.Clicked), OnClick);
        Listen(Player.Invasion, nameof(InvasionModel.OnStateChanged), Refresh);
        Listen(shop, nameof(shop.OnPopulated), Refresh);
        Listen(shop, nameof(shop.OnSold), OnPackSold);
        Listen(Vip, nameof(VipModel.OnActiveChanged), Refresh);
        // Taken before the first Refresh, so that a membership which already runs isn't mistaken
        // for a new purchase.
        _endTs = Vip.Time?.EndTs ?? 0;
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (!IsInited || (_updateTick += Stage.Time.Delta) < 1)
            return;
        // Passes the time that really went by, which is a little over a second, so the cooldowns
        // don't lag behind.
        Animate(_updateTick);
        _updateTick = 0;
        UpdateState();
    }

    private void Refresh()
    {
        _vipPack = Player.ShopV2Model.GetVipPack(skipFree: false);
        _offeredTime = _vipPack is { } pack ? ShopV2VipPeriodController.GetSeconds(pack, References) : 0;
        SetWanted(!Player.Invasion.IsUnderAttack);
        UpdateState();
    }

    private void UpdateState()
    {
        var endTs = Vip.Time?.EndTs ?? 0;
        // A later end means that time was bought or given. The flag is only ever raised here and
        // stays up until Animate has played it.
        _showBuyAnimation |= endTs > _endTs;
        _endTs = endTs;

        // Before the first ticket nobody knows what it is good for.
        _hint.Term = endTs > 0 ? "resource_vip_hint" : "resource_vip_later";
        _icon.SetAlpha(Vip.IsActive || HasFreeOffer ? 1 : 0.45f);
        _notifyRoot.SetActive(HasFreeOffer);
        _timerLabel.Owner.SetActive(Vip.IsActive || HasFreeOffer);
        _timerLabel.SetTimePeriod(HasFreeOffer ? _offeredTime : Vip.Time?.GetRemainingTimeForUi() ?? 0, isShort: true);
    }

    private void Animate(float elapsed)
    {
        if (_showBuyAnimation)
        {
            // The flag takes the value of HasDialogs: while a dialog is open it stays set and
            // nothing plays, and once none is left it clears and the animation runs.
            if (!(_showBuyAnimation = Manager.DialogsManager.HasDialogs))
                _animator.Play("buy");
            return;
        }

        // True without an active membership, or with at most 43200 seconds, twelve hours, left.
        var isEnding = Vip is { IsActive: false } or { Time.RemainingTime: <= VipEndThreshold };
        // The timer only advances while there is something to tell, because the second operand is
        // skipped otherwise. A free offer goes before the ending, both in cooldown and in
        // animation.
        if ((HasFreeOffer || isEnding) && (_animationTimer += elapsed) >= (HasFreeOffer ? FreeAnimationCooldown : EndAnimationCooldown))
        {
            _animationTimer = 0;
            _animator.Play(HasFreeOffer ? "free" : "end");
        }
    }

    private void OnPackSold(ShopV2PackModel pack)
    {
        // The offered pack is gone, so the shop is populated again; its OnPopulated then leads to
        // Refresh and the next pack.
        if (pack == _vipPack)
            Player.ShopV2Model.PopulatePacks();
    }

    private void OnClick()
    {
        Manager.SoundManager.PlayClickSound();
        Manager.AnalyticsManager.SendVipClickedInGameUi();
        // Looks up the pack again, so that the click opens the current one.
        Refresh();
        Manager.ShowPack(_vipPack, "vip_promo", "vip_badge_click");
    }
}
