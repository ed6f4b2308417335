/*
 * Sets two offers of a pass side by side: the primary line on the left and a better deal on the
 * right. Callers either pass both lines to Show or let TryShowUpgrade work them out;
 * TryShowRequestedOffer does the latter for seasons that asked for it. Whether the other line is
 * already bought decides if the right card sells both lines or the primary one with a bonus. Both
 * cards buy through Buy, which pays, closes the window and opens the dialog context that Show
 * prepared.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Model.Story;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Story;

/// <summary>Sells one of a pass's paid lines, beside the better deal: both lines, or the last one with a bonus.</summary>
[TypeKey<DialogController>("battlepass_double_dialog")]
public sealed class BattlepassDoubleDialog : ModalDialogController
{
    private const string Terms = "ui_bp_premium_window_";
    private const string Premium = BattlepassLineDescription.Premium;
    private const string Elite = BattlepassLineDescription.Elite;

    [Authored] private Text _passName;
    [Authored] private Image _background;
    [Authored] private TimerCoroutineController _timer;
    [Authored] private BattlepassOfferCard _left;
    [Authored] private BattlepassOfferCard _right;

    private BattlepassDialogContext? _afterPurchase;
    /// <summary>
    /// Saved in OnInit and put back in OnHide, so a pass without a background of its own doesn't
    /// inherit the last one.
    /// </summary>
    private Sprite? _defaultBackground;

    private World World => _manager.RunningWorld;

    public static string GetBattlepassShortName(string battlepassId) =>
        Array.Find(["bp_cyclic_", "bp_story_"], prefix => battlepassId.StartsWith(prefix, StringComparison.Ordinal)) is { } found
            ? battlepassId[found.Length..]
            : battlepassId;

    /// <summary>A season asks for the offer when its own tasks are all done.</summary>
    public static void TryShowRequestedOffer(GameManager manager)
    {
        if (manager.World is not { } world)
            return;

        foreach (var cyclic in world.BattlepassSystem.BattlepassCyclics.Battlepasses.Values)
        {
            if (cyclic.BattlepassModel is not { RequestDoubleOfferDialogShow: true } pass)
                continue;

            // Cleared before the attempt, so a request that can't be met isn't tried again on the
            // next call.
            pass.RequestDoubleOfferDialogShow = false;
            // Stops at the first dialog that opens; requests of later seasons keep their flag for
            // another call.
            if (manager.DialogsManager.Get<BattlepassDoubleDialog>()?.TryShowUpgrade(pass, 1) == true)
                return;
        }
    }

    /// <summary>Offers the line that the player lacks at a level.</summary>
    /// <returns>False if there are no two lines to show.</returns>
    public bool TryShowUpgrade(BattlepassModel pass, int level)
    {
        // Both parts must be present; otherwise nothing is opened.
        if (pass.FindLineUpgrade(level) is not ({ } missing, { } other))
            return false;

        var tier = pass.Levels.GetLevel(level).GetBattlepassStoryTier();
        // The other line gets no pack, since Show reads only its Line and creates the pack for the
        // right card itself.
        Show(pass, BattlepassLevelRewardLineParameters.ForSale(pass, missing, tier, World), new(other, tier, null));
        return true;
    }

    public void Show(BattlepassModel battlepass, BattlepassLevelRewardLineParameters primary, BattlepassLevelRewardLineParameters secondary)
    {
        Show();
        // Cleared here too, so that opening the dialog by another way also settles a waiting
        // request.
        battlepass.RequestDoubleOfferDialogShow = false;
        var (view, lineId) = (battlepass.Description.View, primary.Line.Id);
        _afterPurchase = new BattlepassDialogContext(battlepass.Description.Id, primary.Tier?.MinLevel);
        _passName.Term = view.Name;
        if (view.Background.Length > 0)
            _background.SetSprite(view.Background);
        _timer.ShowEndOf(battlepass);

        // A pass without tiers is checked at level 1.
        var level = primary.Tier?.MinLevel ?? 1;
        var hasOther = battlepass.LevelRewards.IsLevelRewardLinePurchased(level, secondary.Line.Id);
        _left.ShowTexts(TrackName(lineId), Stem(battlepass, lineId), view.LineIcons.GetValueOrDefault(lineId));
        _left.ShowGoods(battlepass, primary, null);
        ShowBetterDeal(battlepass, primary, secondary, hasOther);
        // Once the other line is owned, the bonus offer is put forward; until then it is the
        // single line.
        Emphasise(hasOther ? _right : _left);
    }

    protected override void OnInit()
    {
        _defaultBackground = _background.Sprite;
        _left.Init(_manager, Buy, () => Emphasise(_left));
        _right.Init(_manager, Buy, () => Emphasise(_right));
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
        _timer.StopTimer();
        _background.Sprite = _defaultBackground;
    }

    private static string TrackName(string track) => $"{Terms}{track}_track_name".ToLocalized();

    /// <summary>
    /// For the pass "bp_story_x" and the offer "premium_and_elite" this gives
    /// "ui_bp_premium_window_x_premium_and_elite".
    /// </summary>
    private static string Stem(BattlepassModel pass, string offer) => $"{Terms}{GetBattlepassShortName(pass.Description.Id)}_{offer}";

    private void Emphasise(BattlepassOfferCard card)
    {
        _left.SetEmphasised(card == _left);
        _right.SetEmphasised(card == _right);
    }

    private void ShowBetterDeal(
        BattlepassModel pass, BattlepassLevelRewardLineParameters primary, BattlepassLevelRewardLineParameters secondary, bool withBonus)
    {
        var (passId, lineId, icons) = (pass.Description.Id, primary.Line.Id, pass.Description.View.LineIcons);
        // Both lines can't be offered when one is already owned, so the bonus kind of the primary
        // line takes their place.
        var kind = withBonus ? $"{lineId}_bonus" : ShopV2BattlepassPremiumItemModel.LineIdBoth;
        var pack = World.Player.ShopV2Model.CreateBattlepassPremiumPack(passId, kind, primary.Tier?.Tier);
        if (withBonus)
        {
            _right.ShowTexts(
                $"{TrackName(lineId)} {TrackName("plus_bonus")}", Stem(pass, $"{lineId}_and_bonus"), icons.GetValueOrDefault(lineId));
        }
        else
        {
            _right.ShowTexts(
                $"{TrackName(Premium)} {TrackName("plus_elite")}", Stem(pass, "premium_and_elite"),
                icons.GetValueOrDefault(Premium), icons.GetValueOrDefault(Elite));
        }

        var bonus = withBonus ? ShopV2BattlepassPremiumItemModel.GetBonusReward(passId, kind, primary.Tier?.Tier, World) : null;
        // Without a bonus the right card lists the secondary line, as the left one already shows
        // the primary.
        _right.ShowGoods(pass, new(withBonus ? primary.Line : secondary.Line, primary.Tier, pack), bonus);
        // The card is filled even without a pack, but only a pack that exists is reported as
        // opened.
        if (pack is null)
            return;

        var content = withBonus ? "battle_pass_double_bonus" : "battle_pass_double_premium";
        _manager.AnalyticsManager.SendOpenShopProductCard(pack.TransactionId, new("operator_event", passId, pack, content));
    }

    private void Buy(ShopV2PackModel pack)
    {
        // Taken before paying, because the callback may run later, when another Show could have
        // replaced the field.
        var (manager, next) = (_manager, _afterPurchase!);
        pack.Payment.Pay(new ShopV2AnalyticsContext("", "", pack), () =>
        {
            // Runs only from the payment's callback. The packs are rebuilt and this window is
            // hidden before the next dialog opens.
            manager.RunningPlayer.ShopV2Model.PopulatePacks();
            manager.SoundManager.PlaySound(UiSounds.Ding);
            Hide();
            manager.DialogsManager.ShowFullscreenDialog(next);
        });
    }
}
