/*
 * Holds the four ids that make up a clan's flag and converts them from and to both JSON and the
 * network's ClanIconData.
 */
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The flag of <see cref="MockClanInfoData"/>.</summary>
public sealed class MockClanIconData
{
    public MockClanIconData()
    {
    }

    /// <summary>
    /// The tuples are matched by position and all four values are ints, so the compiler would not
    /// notice two that were swapped. An added id needs the same place on both sides.
    /// </summary>
    public MockClanIconData(RawNode json) => (FlagId, FlagColorId, EmblemId, EmblemColorId) =
        (json.GetInt("flag_id"), json.GetInt("flag_color_id"), json.GetInt("emblem_id"), json.GetInt("emblem_color_id"));

    public MockClanIconData(ClanIconData data) =>
        (FlagId, FlagColorId, EmblemId, EmblemColorId) = (data.FlagId, data.FlagColorId, data.EmblemId, data.EmblemColorId);

    public int FlagId { get; set; }

    public int FlagColorId { get; set; }

    public int EmblemId { get; set; }

    public int EmblemColorId { get; set; }

    public RawNode ToJson() => new()
    {
        ["flag_id"] = FlagId, ["flag_color_id"] = FlagColorId, ["emblem_id"] = EmblemId, ["emblem_color_id"] = EmblemColorId,
    };

    public ClanIconData ToData() => new() { FlagId = FlagId, FlagColorId = FlagColorId, EmblemId = EmblemId, EmblemColorId = EmblemColorId };
}
