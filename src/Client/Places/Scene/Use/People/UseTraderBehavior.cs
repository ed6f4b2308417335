/*
 * Opens the trade dialog for a trader character, or lets the trader say how long the wait for new
 * goods will be. The base class brings the player there first, and Action then weighs the local
 * trader against its server counterpart, if there is one.
 */
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Trades, or hears when there will be goods again.</summary>
[TypeKey<UseBehaviorBase>("trader")]
public sealed class UseTraderBehavior(BattleController battle) : UseBehaviorBase<GameCharacterController>(battle)
{
    public override bool IsSingleTap() => false;

    public override string GetVerb(IUseTargetController target) => "ui_hud_trade";

    public override UseSprites GetPicture(IUseTargetController target) => UseSprites.TraderSprite;

    protected override void Action(GameCharacterController target)
    {
        if (World.Traders.GetOrCreateTrader(target.AvatarView.TraderId) is not { } trader)
            return;

        var server = Manager.ServerTraderManager.GetServerTraderModel(trader.Description.ServerTraderId);
        // With a server trader, both stocks must be empty to count as sold out, so either one
        // alone still opens the dialog. An unfinished transaction blocks trading even when goods
        // are left.
        var isSoldOut = server is null
            ? trader.CheckSoldOut()
            : (trader.CheckSoldOut() && server.CheckSoldOut()) || Manager.ServerTraderManager.HasUnfinishedTransactions();
        if (!isSoldOut)
        {
            TurnTo(target);
            Dialogs.ShowFullscreenDialog(new TraderDialogContext(isDovecote: false, isGoldTrader: false, target.AvatarView.Id));
        }
        else if (trader.Description.NoTradeSpeeches is { Count: > 0 } speeches)
        {
            var wait = TextHelper.ParsTime(server?.GetTimeToNextUpdate() ?? trader.GetTimeToNextUpdate(), isShort: false);
            target.Model.SayLocalized(speeches[World.Random.Next(speeches.Count)].ToLocalized(wait));
        }
    }
}
