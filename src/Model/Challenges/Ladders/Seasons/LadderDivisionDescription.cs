/*
 * Reads one division's server rules and ties each prize to a tier of the matching division in the
 * view. Places are thus defined once, in the view, and GetPrize only asks the tiers whether they
 * hold the place.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>What it takes to be ranked in a division, to leave it, and what its places win.</summary>
public sealed class LadderDivisionDescription(int number, RawNode node, LadderViewDescription view)
{
    public int Number { get; } = number;

    public int QualificationScore { get; } = node.GetInt("qualification_score");

    public LadderDivisionChangeModel Promotion { get; } = ReadRule(node.TryGetNode("promote"));

    public LadderDivisionChangeModel Demotion { get; } = ReadRule(node.TryGetNode("demote"));

    /// <summary>
    /// A tier id unknown to the view stops loading with an exception, so a prize always has a tier.
    /// </summary>
    public IReadOnlyList<LadderPrizeDescription> Prizes { get; } =
        node.GetNodeList("prizes").ConvertAll(prize => new LadderPrizeDescription(
        view.GetDivisionDescription(number)?.GetTierDescription(prize.GetString("tier_id"))
            ?? throw new InvalidDataException($"Division {number} of the view has no tier '{prize.GetString("tier_id")}'."),
        prize.GetInt("gold"),
        prize.GetIds<RewardContainer>("reward_ids")));

    /// <summary>
    /// The first match in listed order wins if tiers overlap; null means that the place wins
    /// nothing.
    /// </summary>
    public LadderPrizeDescription? GetPrize(int place) => Prizes.FirstOrDefault(prize => prize.Tier.IsInBounds(place));

    private static LadderDivisionChangeModel ReadRule(RawNode rule) =>
        new(rule.GetInt("score"), rule.GetInt("capacity"), rule.GetInt("place"), rule.GetInt("latest_players_amount"));
}

/// <summary>What the places of a tier win.</summary>
public sealed record LadderPrizeDescription(LadderTierViewDescription Tier, int Gold, List<string> RewardIds);
