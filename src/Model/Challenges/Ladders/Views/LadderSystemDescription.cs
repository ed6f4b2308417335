using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>What holds for all ladders.</summary>
public sealed class LadderSystemDescription(RawNode node, References references)
{
    public string ClanLadderViewId { get; } = node.GetId<LadderViewDescription>("clan_ladder_view_id");

    public string CanyonLadderViewId { get; } = node.GetId<LadderViewDescription>("canyon_ladder_view_id");

    public string SpiritCaveLadderViewId { get; } = node.GetId<LadderViewDescription>("spirit_cave_ladder_view_id");

    /// <summary>The locations of the global map in which the server is asked about ladders.</summary>
    public IReadOnlySet<string> AllowPollingLocations { get; } =
        node.GetIds<GlobalMapLocationDescription>("allow_polling_locations").ToHashSet();

    /// <summary>Seconds; each client waits a time between this and the next before it takes a phase to be over.</summary>
    public int MinEndTsDelay { get; } = node.GetInt("min_end_ts_delay");

    public int MaxEndTsDelay { get; } = node.GetInt("max_end_ts_delay");

    public IRequirement FeatureActiveRequirement { get; } =
        references.Requirements[node.GetString("feature_active_requirement_id")].Requirement;

    /// <summary>How often the requirement is checked until it holds.</summary>
    public double UpdateRateInSeconds { get; } = node.GetDouble("update_rate_in_seconds");
}
