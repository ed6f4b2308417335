using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>One rank of a creature type: what it costs, allows and yields.</summary>
public sealed class AvatarRankDescription(RawNode node)
{
    public int Rank { get; } = node.GetInt("rank");

    /// <summary>DNA that unlocks the rank in the codex.</summary>
    public int DnaPoints { get; } = node.GetInt("dna_points");

    public int LevelCapacity { get; } = node.GetInt("level_capacity");

    /// <summary>Gold that raises a pet to the rank.</summary>
    public int RankUpPrice { get; } = node.GetInt("rank_up_price");

    public double DnaPrice { get; } = node.GetDouble("dna_price");
    public double DnaPriceMin { get; } = node.GetDouble("dna_price_min");

    /// <summary>Percent by which one creature may exceed its kind.</summary>
    public int StatFluctMin { get; } = node.GetInt("stat_fluct_min");

    public int StatFluctMax { get; } = node.GetInt("stat_fluct_max");

    /// <summary>Added to the experience for defeating a creature.</summary>
    public int Experience { get; } = node.GetInt("experience");

    /// <summary>For recycling a pet, as are the rarer ones.</summary>
    public int CommonMasteryTokenAmount { get; } = node.GetInt("token_common");

    public int RareMasteryTokenAmount { get; } = node.GetInt("token_rare");
    public int EpicMasteryTokenAmount { get; } = node.GetInt("token_epic");
    public int MythicMasteryTokenAmount { get; } = node.GetInt("token_mythic");
}
