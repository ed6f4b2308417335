/*
 * Reads one entry of a drop table, checks it against the item it names and prepares its reward up
 * front, so that a draw only has to make the stack. The constructor fills the plain properties
 * first, then runs the checks that read them, and builds the reward from the results. During a
 * draw, EvaluateItems hands the entry to a callback, which can call MakeStack, and then enqueues
 * the linked collection as often as DrawRepeatCount says.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

public sealed partial class StackCollectionDescription
{
    /// <summary>Something to give, a link to another collection, or both.</summary>
    public sealed class Item
    {
        public Item(RawNode node, References references)
        {
            // Weight falls back to 1, so only this flag tells a written weight from a missing one;
            // the slot needs it to choose between weighted and even selection.
            WeightContains = node.ContainsKey("weight");
            Weight = node.GetInt("weight", 1);
            InventoryStackId = node.GetString("inventory_stack_id");
            NextStackCollectionId = node.GetId<StackCollectionDescription>("stack_collection_id");
            Equip = node.GetBool("equip");
            ShopInbox = node.GetBool("shop_inbox");
            InboxItemType = node.GetEnum<ShopV2InboxItemType>("inbox_item_type");
            Count = node.ContainsKey("count") ? node.GetIntList("count") : null;
            Durability = node.ContainsKey("durability") ? node.GetFloatList("durability") : null;
            node.Require(Weight != 0, "weight", "weight equals to 0. Impossible item");
            // An entry that is only a link ends here: Reward stays null, and so MakeStack returns
            // null for it.
            if (InventoryStackId.Length == 0)
                return;

            var item = references.InventoryStacks[InventoryStackId];
            CheckCount(node, item);
            CheckDurability(node);
            if (node.ContainsKey("stats"))
            {
                CheckHasStats(node, item);
                (Stats, FluctModifierAmounts) = ReadStats(node.GetNode("stats"), item);
            }

            // Comes last because CreateReward reads the stats set above.
            Reward = CreateReward(item);
        }

        public bool WeightContains { get; }
        public int Weight { get; }

        /// <summary>Empty if it gives nothing itself.</summary>
        public string InventoryStackId { get; }

        public string NextStackCollectionId { get; }
        public bool Equip { get; }
        public bool ShopInbox { get; }
        public ShopV2InboxItemType InboxItemType { get; }

        /// <summary>One number or the two ends of a range: how many items, and how often the link is followed.</summary>
        public List<int>? Count { get; }

        /// <summary>One share of the full durability or the two ends of a range.</summary>
        public List<float>? Durability { get; }

        public Dictionary<string, IAmount>? Stats { get; }
        public Dictionary<string, IAmount>? FluctModifierAmounts { get; }
        public IReward? Reward { get; }

        /// <summary>
        /// Null for a pure link and for a shop inbox reward, as neither holds an
        /// InventoryStackReward; the collection's callbacks skip those.
        /// </summary>
        internal IInventoryStack? MakeStack(World world) => (Reward as InventoryStackReward)?.MakeStack(world.Player, world);

        /// <summary>
        /// With [3] the link is followed 3 times, with [2, 5] from 2 to 5 times, or exactly 5 if
        /// greatest is set, and without a count once. The range is passed with max + 1 because
        /// EngineRange leaves out the upper end for integers.
        /// </summary>
        internal int DrawRepeatCount(RandomsModel randoms, bool greatest) => Count switch
        {
            [int count] => count,
            [int min, int max] => greatest ? max : randoms.EngineRange(min, max + 1),
            _ => 1,
        };

        private static IAmount ToAmount(List<int> count) =>
            count is [int min, int max] ? new RangeAmount(min, max) : new SingleAmount(count[0]);

        private static IAmount ToAmount(List<float> share) =>
            share is [float min, float max] ? new FloatRangeAmount(min, max) : new SingleAmount(share[0]);

        private static void CheckHasStats(RawNode node, InventoryStackDescription item)
        {
            node.Require(
                item.HasMutableStats || item.HasFluctuations,
                "stats",
                $"declared stats [{string.Join(", ", node.GetNode("stats").Keys)}]. This item does not have any stats "
                    + "and impossible to set any stats. Remove invalid stats.");
        }

        /// <summary>
        /// A stat may land in both results, in one or in neither, as count and fluct_modifier are
        /// read independently.
        /// </summary>
        private static (Dictionary<string, IAmount>, Dictionary<string, IAmount>) ReadStats(RawNode stats, InventoryStackDescription item)
        {
            Dictionary<string, IAmount> values = [], modifiers = [];
            foreach (string statId in stats.Keys)
            {
                var node = stats.GetNode(statId);
                var stat = item.Stats.GetValueOrDefault(statId);
                stats.Require(
                    stat is not null,
                    statId,
                    "declared stat is not exists in inventory stack. Impossible to set stat to this item. Remove invalid stat.");
                if (node.ContainsKey("count"))
                {
                    // The pattern also passes for a null stat, so an unknown stat is reported by
                    // the check above and not again here. Mutability matters only for count.
                    stats.Require(
                        stat is not { IsMutable: false },
                        statId,
                        "declared stat is not mutable and cannot be set by reward. Remove invalid stat.");
                    values[statId] = ToAmount(node.GetIntList("count"));
                }

                if (node.ContainsKey("fluct_modifier"))
                    modifiers[statId] = new SingleAmount(node.GetDouble("fluct_modifier"));
            }

            return (values, modifiers);
        }

        private IReward CreateReward(InventoryStackDescription item)
        {
            // An inbox reward takes one fixed count, or 1 if none is given; Single throws on a
            // range. Durability and Equip play no part in it.
            if (ShopInbox)
                return new ShopInboxReward(item, Count?.Single() ?? 1, InboxItemType, Stats, FluctModifierAmounts);

            // If the item is not a limited one, the amount stays null and Count only says how
            // often the link is followed.
            var amount = item is LimitedInventoryStackDescription && Count is not null ? ToAmount(Count) : null;
            var share = item is DurabilityInventoryStackDescription && Durability is not null ? ToAmount(Durability) : null;
            return new InventoryStackReward(item.Id, null, amount, Stats, FluctModifierAmounts, share, Equip);
        }

        private void CheckCount(RawNode node, InventoryStackDescription item)
        {
            if (Count is null)
                return;

            // Count can mean the size of an inbox reward, the size of a limited stack or the
            // repeats of a link; without any of these it is refused.
            bool isCounted = ShopInbox || item is LimitedInventoryStackDescription || NextStackCollectionId.Length > 0;
            node.Require(
                isCounted,
                "count",
                $"inventory_stack of type \"{item.Type}\" does not have property \"count\". Do not use count if reward is "
                    + $"inventory_stack and inventory_stack is {item.Type}. StackCollection reward original items as stacks.");
            node.Require(Count is not [1], "count", "count 1. Do not use count if item count 1 by default");
            // [3] and [2, 5] pass; [4, 4], [5, 2] and an empty list do not.
            node.Require(
                Count is [_] || Count is [var min, var max] && min < max,
                "count",
                $"count range are poor {string.Join('-', Count)}. Do not use count range if item count is fixed. Set only first value");
            // The last number is the upper end: with a MaxAmount of 10, [5, 12] fails on the 12.
            // Inbox rewards are exempt, and a count refused above is not reported twice.
            node.Require(ShopInbox || !isCounted || Count.LastOrDefault() <= item.MaxAmount, "count", $"a stack holds {item.MaxAmount}");
        }

        private void CheckDurability(RawNode node)
        {
            node.Require(Durability is not [1], "durability", "durability 1. Do not use durability if item full durability by default");
            // [0.25, 0.75] passes, while [0.5, 0.5] and [0.5, 1.5] fail.
            node.Require(
                Durability is null or [_] || Durability is [var min, var max] && min < max && max <= 1,
                "durability",
                $"durability range are poor {string.Join('-', Durability ?? [])}. Set durability range in [0, 1)");
        }
    }
}
