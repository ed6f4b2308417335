/*
 * Yields at most one item for each draw: the slot's probability is tested first, then an item is
 * chosen by weight or evenly. EvaluateItems calls Draw for a normal draw and reads Items directly
 * when it wants all that could drop.
 */
using Murvel.Model.Core;
using Murvel.Shared.Selection;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

public sealed partial class StackCollectionDescription
{
    /// <summary>A chance to get one of some items.</summary>
    public sealed class ProbabilitySlot
    {
        public ProbabilitySlot(RawNode node, References references)
        {
            ProbabilityContains = node.ContainsKey("probability");
            Probability = node.GetDouble("probability", 1);
            Items = node.GetNodeList("items").ConvertAll(item => new Item(item, references));
            AnyWeightContains = Items.Exists(item => item.WeightContains);

            node.Require(Probability != 0, "probability", "probability equals to 0. Impossible collection slot");
            // Weights 1 and 3 pass, 2 and 2 do not, nor does a single item with a weight.
            node.Require(
                !AnyWeightContains || Items.Exists(item => item.Weight != Items[0].Weight),
                "items",
                "all weights are equals. Do not use weights for linear selection. Remove weights for slot, if they equals");
        }

        public bool ProbabilityContains { get; }
        public double Probability { get; }
        public bool AnyWeightContains { get; }
        public List<Item> Items { get; }

        internal Item? Draw(RandomsModel randoms)
        {
            // With a probability of 0.25 a roll of 0.6 gives nothing. Without the key no number is
            // rolled at all.
            if (Items.Count == 0 || ProbabilityContains && randoms.EngineRange(0f, 1f) > Probability)
                return null;
            if (Items.Count == 1)
                return Items[0];

            // One written weight is enough for weighted selection; items without one then count as
            // 1.
            return AnyWeightContains
                ? Items.ChoiceItem(randoms.EngineRange(0f, 1f), item => item.Weight)
                : Items[randoms.EngineRange(0, Items.Count)];
        }
    }
}
