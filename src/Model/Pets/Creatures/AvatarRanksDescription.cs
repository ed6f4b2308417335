/*
 * Joins the DNA images of a creature type to the rank ladder of its rarity, which several types
 * can share. Min, Max and GetRank forward to that ladder, with GetRank adding tolerance for ranks
 * outside it.
 */
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The ranks of a creature type, and the look of its DNA.</summary>
public sealed class AvatarRanksDescription(string id, RawNode node, References references) : Description(id)
{
    public string DnaIcon { get; } = node.GetAddress("dna_icon");
    public string TooltipDnaIcon { get; } = node.GetAddress("tooltip_dna_icon");
    public string TooltipRarityBackground { get; } = node.GetAddress("tooltip_rarity_background");

    public AvatarRankRaritiesDescription AvatarRankRarity { get; } = references.AvatarRankRarities[node.GetString("avatar_rank_rarity_id")];

    public AvatarRankDescription Min => AvatarRankRarity.Min;
    public AvatarRankDescription Max => AvatarRankRarity.Max;

    /// <summary>
    /// Ask this first when a rank outside the ladder is an expected case, since GetRank reports it
    /// as an error.
    /// </summary>
    public bool IsInRange(int rank) => rank >= Min.Rank && rank <= Max.Rank;

    /// <summary>Outside the range it logs an error and gives the nearest end.</summary>
    public AvatarRankDescription GetRank(int rank)
    {
        if (rank < Min.Rank)
            GameLog.Error($"Trying to get evolution rank below minimum. rank: {rank} | min: {Min.Rank}");
        else if (rank > Max.Rank)
            GameLog.Error($"Trying to get evolution rank above maximum. rank: {rank} | max: {Max.Rank}");
        // The clamped rank is certain to be found, because the ladder refuses gaps when it is
        // built. With ranks 1 to 5, asking for 7 logs an error and gives rank 5.
        return AvatarRankRarity.GetRank(Math.Clamp(rank, Min.Rank, Max.Rank));
    }
}
