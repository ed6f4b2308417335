/*
 * Draws a list of children, in which a kind may repeat, with chances in proportion to their
 * weights.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A child that its layer draws by weight.</summary>
public abstract class WeightedGenLayerChild(RawNode descrNode, GenNode node) : GenLayerChild(node)
{
    /// <summary>
    /// Zero or less keeps the child out of the draw.
    /// </summary>
    public float Weight { get; } = descrNode.GetFloat("weight");

    /// <summary>Drawn once at most.</summary>
    public bool UniqueItem { get; } = descrNode.GetBool("unique_item");

    /// <summary>Makes from <paramref name="min"/> to <paramref name="max"/> draws among the children that have a weight.</summary>
    public static List<T> GetItemsPool<T>(LocationGenContext ctx, IEnumerable<T> children, int min, int max)
        where T : WeightedGenLayerChild
    {
        List<T> pool = [];
        var kinds = children.Where(child => child.Weight > 0).ToList();
        if (kinds.Count == 0)
            return pool;

        var total = kinds.Sum(kind => kind.Weight);
        // A min of 2 and a max of 4 give 2, 3 or 4 draws.
        for (var draws = ctx.Random.Range(min, max + 1); draws > 0 && kinds.Count > 0; draws--)
        {
            // Rounding can leave the sum just short of the draw, which is then spent without a
            // result.
            if (Pick(kinds, total, ctx.Random.value) is not { } kind)
                continue;

            pool.Add(kind);
            if (kind.UniqueItem)
            {
                kinds.Remove(kind);
                // Keeps the shares of the remaining kinds adding up to 1.
                total -= kind.Weight;
            }
        }

        return pool;
    }

    private static T? Pick<T>(List<T> kinds, float total, float draw)
        where T : WeightedGenLayerChild
    {
        var sum = 0f;
        foreach (var kind in kinds)
        {
            // Weights 1 and 3 give the limits 0.25 and 1: a draw of 0.25 takes the first, 0.3 the
            // second.
            sum += kind.Weight / total;
            if (draw <= sum)
                return kind;
        }

        return null;
    }
}
