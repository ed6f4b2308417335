/*
 * Runs one wheel over its description and saved data. The currency mode follows from whether the
 * description names a token item, and the costs follow from the mode. Callers pay first, with
 * ConsumeSpinCurrencyTokens for tokens, and then call RollReward or MultiRollReward, which draw
 * and award without checking payment. Spins for an advert have a cooldown of their own, measured
 * from the saved time of the last one.
 */
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Shared.Data;

namespace Murvel.Model.Shop;

public enum FortuneWheelMode
{
    Token,
    Donut,
}

/// <summary>Prices and draws the spins of one wheel. Its draws are saved, so a restart doesn't change the next.</summary>
public sealed class FortuneWheelModel(FortuneWheelDescription description, FortuneWheelData data, World world)
{
    private const string AnalyticsName = "roulette";

    public FortuneWheelDescription Description => description;
    public string Id => description.Id;
    public IReadOnlyList<FortuneWheelItemDescription> Items => description.Items;
    public FortuneWheelMode Mode => description.SpinStackItemId.Length == 0 ? FortuneWheelMode.Donut : FortuneWheelMode.Token;
    public int SpinCost => Mode == FortuneWheelMode.Token ? description.SpinCost : description.SpinPrice?.Price ?? 0;
    public bool MultiSpinEnabled => description.MultiSpinPrice is not null;
    public int MultiSpinCount => description.MultiSpinCount;

    /// <summary>Several spins at once can't be paid in tokens.</summary>
    public int MultiSpinCost => Mode == FortuneWheelMode.Donut ? description.MultiSpinPrice?.Price ?? 0 : 0;

    public int CurrentSpinsCount => data.SpinCount;

    /// <summary>Of the last spin for an advert.</summary>
    public double LastSpinTs => data.LastSpinTs;

    /// <summary>
    /// Negative once the wait is over: a last spin at 1000 with a cooldown of 300 leaves 100 at
    /// time 1200 and -50 at 1350.
    /// </summary>
    public double AdsCooldownLeft => LastSpinTs + description.AdsSpinCooldown - world.TsNow.Now;
    /// <summary>
    /// A stored time of 0 means no advert spin yet, so the first needs no wait.
    /// </summary>
    public bool GotAdsSpin => LastSpinTs == 0 || AdsCooldownLeft <= 0;

    public string? GetIdleTip() => Choose(description.IdleTips);

    public string? GetWinTip() => Choose(description.WinTips);

    public void SetLastSpinTs(double ts) => data.LastSpinTs = ts;

    public int GetSpinStackAmount() =>
        Mode == FortuneWheelMode.Token ? world.Player.Character.Inventories.StackAmount(description.SpinStackItemId) : 0;

    public bool CanSpinForTokens() => GetSpinStackAmount() >= SpinCost;

    public void ConsumeSpinCurrencyTokens()
    {
        // The balance is read on both sides of the removal, so analytics gets what really left the
        // inventory rather than the nominal cost.
        int before = GetSpinStackAmount();
        world.Player.Character.Inventories.RemoveStackAmount(description.SpinStackItemId, SpinCost);
        int spent = before - GetSpinStackAmount();
        world.Providers.Analytics.SendResourceSpend(description.SpinStackItemId, AnalyticsName, spent, AnalyticsName, Id, "");
        description.TransactionReward?.Award(world.Player, world);
    }

    /// <summary>One spin, which has been paid for.</summary>
    public FortuneWheelItemDescription RollReward()
    {
        data.SpinCount++;
        // Pick walks the running sum of weights: with weights 1 and 3, a roll of 0.2 gives the
        // first field and 0.5 the second.
        var item = description.Pick(world.Randoms.Randoms[description.RandomId].NextDouble());
        if (item.Reward is { } prize)
        {
            var won = QuestRewardsHelper.Award(world, prize, ShopV2InboxItemType.Fortune_wheel);
            world.Providers.Analytics.SendResourceGained(won, AnalyticsName, Id);
        }

        // Outside the check above, so a blank field still earns the quest reward.
        description.QuestSpinReward?.Award(world.Player, world);
        world.WorldEventBus.SendFortuneWheelSpin(1);
        return item;
    }

    public List<FortuneWheelItemDescription> MultiRollReward() => [.. Enumerable.Range(0, MultiSpinCount).Select(_ => RollReward())];

    public void Reset() => (data.SpinCount, data.LastSpinTs) = (0, 0);

    private string? Choose(IReadOnlyList<string> tips) => tips.Count > 0 ? tips[world.Randoms.EngineRange(0, tips.Count)] : null;
}
