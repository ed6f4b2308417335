using Murvel.Client.Core;
using Murvel.Client.Interface;

namespace Murvel.Client.Shop;

/// <summary>
/// Remembers, across restarts, a payment of gold that the server never confirmed and may have taken all the same. The server charges
/// each purchase once, so the player may ask for it again whatever gold is left.
/// </summary>
/// <param name="manager">The game.</param>
/// <param name="purchaseId">Names what is bought.</param>
public readonly struct UnconfirmedPayment(GameManager manager, string purchaseId)
{
    public bool Exists => manager.Stage.Preferences.GetInt(Key) != 0;

    private string Key => $"unconfirmed_{purchaseId}";

    /// <summary>The player is short of gold, but perhaps only because it was taken for this: the shop is the wrong answer.</summary>
    public bool MayExplainShortage(int price) => Exists && manager.RunningWorld.ServerWallets.GoldAmount < price;

    /// <summary>Blocks the screen until the server has answered or is given up.</summary>
    /// <param name="request">Sends it, with the callbacks for success and for failure.</param>
    /// <param name="useCase">The lock to hold meanwhile.</param>
    /// <param name="onPaid">Hands out the goods.</param>
    public void Pay(Action<Action, Action> request, object useCase, Action onPaid)
    {
        var (game, key) = (manager, Key);
        game.Stage.Preferences.Set(key, 1);
        game.Stage.Preferences.Save();
        game.IngameMaintenance.AddActionInProgress(useCase, delay: 2);
        request(
            () =>
            {
                game.IngameMaintenance.RemoveActionInProgress(useCase);
                game.Stage.Preferences.Delete(key);
                onPaid();
            },
            () =>
            {
                game.IngameMaintenance.RemoveActionInProgress(useCase);
                var notice = game.DialogsManager.Get<ShowMessageNotifyDialog>();
                notice?.SetText("ui_payment_unconfirmed_title", "ui_payment_unconfirmed_text");
                notice?.Show();
            });
    }
}
