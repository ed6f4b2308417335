using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using Defender = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Shared.Data;

/// <summary>The grounds of a clan, as their server keeps them. What is on them is kept as it is sent.</summary>
public class ClanGroundsData
{
    /// <summary>By the index that the client gave them.</summary>
    [JsonName("buildings")] public Dictionary<string, BuildingState> Buildings = [];

    /// <summary>Those who left their post, by member uid; they take their equipment along to the next.</summary>
    [JsonName("defenders")] public Dictionary<string, Defender> Defenders = [];

    /// <summary>A word for each column of the site, with a bit for each row.</summary>
    [JsonName("cells_without_decor")] public List<long> CellsWithoutDecors = [];

    [JsonName("location_seed")] public int LocationSeed;
    [JsonName("site_revision")] public int SiteRevision;

    /// <summary>Up to when the mine's yield is booked, in seconds.</summary>
    [JsonName("mine_ts")] public double MineTs;

    /// <summary>Up to when its gold was carried to the safe, in seconds.</summary>
    [JsonName("carried_ts")] public double CarriedTs;

    public StateResponse ToMessage() => new()
    {
        LocationSeed = LocationSeed, CellsWithoutDecors = ToMask(CellsWithoutDecors), Buildings = Buildings, SiteRevision = SiteRevision,
    };

    /// <summary>The words by their column.</summary>
    public static IEnumerable<KeyValuePair<byte, long>> ToMask(List<long> words) =>
        words.Select((word, column) => KeyValuePair.Create((byte)column, word)).ToList();
}
