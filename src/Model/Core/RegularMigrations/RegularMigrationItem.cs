using Murvel.Model.Story;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Resets one thing; what the player doesn't have is left alone.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class RegularMigrationItem(RawNode node)
{
    public string ItemId { get; } = node.GetString("item_id");

    public abstract void Run(Player player, World world);
}

/// <summary>Lets a conversation be had again.</summary>
[TypeKey<RegularMigrationItem>("reset_conversation")]
public sealed class ResetConversationRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world) => world.Conversations.Reset(ItemId);
}

/// <summary>Has all levels of a location generated anew.</summary>
[TypeKey<RegularMigrationItem>("reset_global_map_location")]
public sealed class ResetGlobalMapLocationRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world) => world.GlobalMap.RemoveGlobalMapLocation(ItemId);
}

/// <summary>Clears a board and its takes of the day.</summary>
[TypeKey<RegularMigrationItem>("reset_quest_pool")]
public sealed class ResetQuestPoolRegularMigrationItem : RegularMigrationItem
{
    public ResetQuestPoolRegularMigrationItem(RawNode node)
        : base(node) => node.ExpectId<QuestPoolDescription>(ItemId);

    public override void Run(Player player, World world) => player.QuestPoolCollection.GetPool(ItemId, createIfNotExist: false)?.Reset();
}

/// <summary>Cancels a quest and forgets that the player ever had it.</summary>
[TypeKey<RegularMigrationItem>("reset_quest")]
public sealed class ResetQuestRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world)
    {
        world.QuestSystem.GetActiveQuest(ItemId)?.Cancel(expire: false);
        world.QuestSystem.RemoveQuestWithData(ItemId);
    }
}

/// <summary>Sets a resource to 0.</summary>
[TypeKey<RegularMigrationItem>("reset_resource")]
public sealed class ResetResourceRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world)
    {
        if (player.Resources.TryGetValue(ItemId, out var resource))
            resource.Amount = 0;
    }
}

/// <summary>Resets a trader that the design has.</summary>
[TypeKey<RegularMigrationItem>("reset_trader")]
public sealed class ResetTraderRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world) => world.Traders.GetOrCreateTrader(ItemId)?.Reset();
}

/// <summary>Resets a wheel that the design has.</summary>
[TypeKey<RegularMigrationItem>("reset_fortune_wheel")]
public sealed class ResetFortuneWheelRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world) => player.FortuneWheels.GetModel(ItemId)?.Reset();
}

/// <summary>Resets a tab of the shop that the design has.</summary>
[TypeKey<RegularMigrationItem>("reset_shop_tab")]
public sealed class ResetShopV2TabRegularMigrationItem(RawNode node) : RegularMigrationItem(node)
{
    public override void Run(Player player, World world) => player.ShopV2Model.ResetTab(ItemId);
}
