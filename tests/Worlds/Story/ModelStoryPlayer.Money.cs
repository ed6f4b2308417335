using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Model.Story;
using Murvel.Shared.Serialization;

namespace Murvel.Worlds.Story;

/// <content>
/// What play earns. There is no server here, so the player keeps a ledger of what it would ask for; a real server books the same when
/// a chapter's save is written.
/// </content>
public sealed partial class ModelStoryPlayer
{
    private readonly List<GoldEntry> _ledger = [];

    public IReadOnlyList<GoldEntry> Ledger => _ledger;

    /// <summary>The player spends none.</summary>
    public int Donuts => (int)Player.Donut.Amount;

    protected override int Gold => World.ServerWallets.GoldAmount;

    private static bool HoldsDonuts(InventoryStackDescription item) => item.Id == "mur_donut_tin_1";

    /// <summary>Leaves nothing that the player's ledger wouldn't know of.</summary>
    public void ClaimAll()
    {
        for (var page = 0; page < 5; page++)
        {
            CollectPassRewards();
            World.BattlepassSystem.Update();
        }
    }

    private void CollectPassRewards()
    {
        foreach (var pass in World.BattlepassSystem.Battlepasses.Battlepasses.Values.Where(pass => pass.GetNotifyCount() > 0).ToList())
        {
            pass.CollectAllTaskScores();
            List<BattlepassReward> claims = [];
            pass.Levels.CollectRewards(claims, onlyServerRewards: true, preview: true);
            if (claims.Count > 0)
                Book(new GoldEntry.Claim(claims));
            if (claims.Sum(static claim => claim.GetDescriptionOrNull()!.Reward.VipDays) is > 0 and var days)
                Test.SetVip(Player.Vips.Global.Time!.RemainingTime + TimeSpan.FromDays(days).TotalSeconds);
            pass.Levels.CollectRewards(null, onlyServerRewards: false, preview: false);
        }
    }

    private void OpenTins()
    {
        while (Bag.Cells.FirstOrDefault(cell => cell.Stack is { } stack && HoldsDonuts(stack.GetDescription())) is { Stack: { } tin } cell)
            new ItemUse(Hero, Bag, cell, tin).TakeReward(World);
    }

    private void Pay(int price, string entityType, string item, RawNode request)
    {
        if (price > 0)
            Book(new GoldEntry.Payment(price, entityType, $"{item}_{_ledger.Count}", request));
    }

    private void Book(GoldEntry entry)
    {
        if (Gold + entry.Gold < 0)
            throw Stuck($"{Gold} gold is not enough for {entry}");
        _ledger.Add(entry);
        World.ServerWallets.UpdateGold(Gold + entry.Gold);
    }
}
