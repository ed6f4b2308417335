/*
 * Builds an ordered, gapless ladder of ranks from a list of nodes and offers lookup by rank
 * number, with the lowest and highest at hand. Validate is a separate pass that collects range
 * errors instead of throwing.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The ladder of ranks that the creature types of one rarity share.</summary>
public sealed class AvatarRankRaritiesDescription : Description
{
    private readonly Dictionary<int, AvatarRankDescription> _ranks;

    public AvatarRankRaritiesDescription(string id, List<RawNode> nodes)
        : base(id)
    {
        RankList = [.. nodes.Select(node => new AvatarRankDescription(node)).OrderBy(rank => rank.Rank)];
        // Throws if two nodes have the same rank, which the gap check below relies on.
        _ranks = RankList.ToDictionary(rank => rank.Rank);
        // First and Last depend on the sorting above and throw if there are no ranks.
        Min = RankList.First();
        Max = RankList.Last();
        // With unique ranks, a count equal to the span proves that none is missing: 1, 2 and 4 are
        // three ranks over a span of four, so they are rejected.
        nodes[0].Require(RankList.Count == Max.Rank - Min.Rank + 1, "rank", $"the ranks of '{id}' have a gap");
    }

    /// <summary>The lowest first.</summary>
    public List<AvatarRankDescription> RankList { get; }

    public AvatarRankDescription Min { get; }
    public AvatarRankDescription Max { get; }

    /// <summary>
    /// Expects a rank from Min to Max; another number throws. AvatarRanksDescription.GetRank clamps
    /// first.
    /// </summary>
    public AvatarRankDescription GetRank(int rank) => _ranks[rank];

    public void Validate(List<string> errors) => errors.AddRange(
        from rank in RankList
        where rank.StatFluctMax < rank.StatFluctMin
        select $"Invalid fluctuation range: {rank.StatFluctMin} > {rank.StatFluctMax} | Id - {Id}, Rank - {rank.Rank}");
}
