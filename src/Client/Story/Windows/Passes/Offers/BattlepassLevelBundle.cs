/*
 * Sums up what several battle pass levels would give, shows their price and carries out the
 * purchase. The constructor settles how they are paid for: a price in coins leaves the pack null,
 * and otherwise a shop pack is created from the price. ShowPrice tests the coins and Buy tests the
 * pack, which comes to the same choice. A pack is handed to its own payment, while coins pass
 * through GoldHandle to Withdraw, where the levels are gained only in the success callback of the
 * server request.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

/// <summary>Some levels of a season that can be bought, and what they would give on the player's lines.</summary>
public sealed class BattlepassLevelBundle
{
    /// <summary>Seconds until the player sees that the game waits.</summary>
    private const float WaitDelay = 2;

    private readonly GameManager _manager;
    private readonly BattlepassModel _pass;
    private readonly ShopV2BattlepassLevelupDescription _price;
    private readonly ShopV2PackModel? _pack;

    public BattlepassLevelBundle(GameManager manager, BattlepassModel pass, ShopV2BattlepassLevelupDescription price)
    {
        (_manager, _pass, _price) = (manager, pass, price);
        // Levels reads _price, so the fields have to be assigned before this. At level 10 with 5
        // levels for sale, the range covers levels 11 to 15.
        var lines = Enumerable.Range(pass.Level + 1, Levels).SelectMany(level => pass.Levels.GetLevel(level).Lines.Values).ToList();
        HasRewards = lines.Exists(static line => line.Rewards.Count > 0);
        Rewards = lines.Where(static line => line.IsUnlocked).SelectMany(static line => line.Rewards).Summed();
        if (price.Coins > 0)
            return;
        if (price.ShopPackId.Length == 0)
            throw new InvalidOperationException($"BattlepassLevelupPriceDescription [{price.Id}] has no price");
        _pack = manager.RunningPlayer.ShopV2Model.CreateBattlepassBuyLevelPack(pass.Description.Id, Levels, price.ShopPackId);
    }

    public int Levels => _price.LevelupLevels;

    /// <summary>On any line, the player's or not.</summary>
    public bool HasRewards { get; }
    public List<(RewardDescription Reward, int Count)> Rewards { get; }

    public void ShowPrice(CombinedPriceButton button)
    {
        if (_price.Coins > 0)
            button.SetupCoins(_price.Coins);
        else
            button.SetupIap(_pack);
    }

    public void Buy()
    {
        if (_pack is not null)
        {
            _pack.Payment.Pay(new ShopV2AnalyticsContext("", "", _pack), () => _manager.SoundManager.PlaySound(UiSounds.Ding));
            CloseOffer();
            return;
        }

        var options = new ShopV2DonutOptions { AnalyticsVia = "coins_click", AnalyticsSubVia = "donut", OnRedirectCallback = CloseOffer };
        _manager.DialogsManager.DonutDealer.GoldHandle("battlepass_buy_levels", _price.Coins, Withdraw, options);
    }

    private void Withdraw()
    {
        var (maintenance, passId) = (_manager.IngameMaintenance, _pass.Description.Id);
        // The action counts as in progress from here until Release, which both the success and the
        // failure callback call; an outcome without it would leave the action in progress.
        maintenance.AddActionInProgress(maintenance.UseCases.BattlepassBuyLevel, WaitDelay);
        _manager.GoldShopManager.ServerWallets.RequestBuyBattlepassLevelup(_pass.Level, Levels, passId, OnPaid, Release);

        void Release() => maintenance.RemoveActionInProgress(maintenance.UseCases.BattlepassBuyLevel);

        void OnPaid()
        {
            // Sent before GainLevel, so the event carries the level that the player bought from.
            _manager.AnalyticsManager.SendBattlepassLevelSkip(passId, _pass.Level, _price.Coins, Levels);
            Release();
            _pass.GainLevel(Levels, new BattlepassAnalyticsSource("buy", _price.Id));
            CloseOffer();
        }
    }

    private void CloseOffer() => _manager.DialogsManager.Find<BattlepassBuyLevelDialog>()?.Hide();
}
