/*
 * Reads the grades and finds the one for an item's score by walking them in ascending order of
 * their upper limits.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>All grades of quality.</summary>
public sealed class InventoryStackRatingsDescription
{
    public InventoryStackRatingsDescription(RawNode node)
    {
        foreach (string id in node.Keys)
            Ratings.Add(id, new InventoryStackRatingDescription(id, node.GetNode(id)));
        // GetRating returns the first match, so it depends on this order.
        OrderedRatings = [.. Ratings.Values.OrderBy(rating => rating.Score)];
    }

    public Descriptions<InventoryStackRatingDescription> Ratings { get; } = new() { CollectionName = "inventory_stack_ratings" };

    /// <summary>From the worst to the best.</summary>
    public InventoryStackRatingDescription[] OrderedRatings { get; }

    /// <summary>Null for a score above the best rating's.</summary>
    public InventoryStackRatingDescription? GetRating(double score)
    {
        foreach (var rating in OrderedRatings)
        {
            // The limit is inclusive: with limits 0.1 and 0.3, a score of 0.1 gets the first grade
            // and 0.2 the second.
            if (rating.Score >= score)
                return rating;
        }

        return null;
    }
}
