/*
 * Holds the settings shared by the scenarios that travel, and turns them into the list of layouts
 * to visit. GetAllLocationCombinations filters the known locations, joins their requirements and
 * gives one layout for each fitting seed. ToJson writes back the same keys that the constructor
 * reads.
 */
using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Goes through locations, each with one layout or with all.</summary>
[TypeKey<BenchmarkScenarioDescription>("load_locations", "load_steps")]
public class LocationsBenchmarkScenarioDescription(string id, RawNode node) : BenchmarkScenarioDescription(id, node)
{
    private const int LastSeed = 100;

    /// <summary>
    /// Empty lets all known locations in.
    /// </summary>
    private readonly List<string> _includeLocationIds = node.GetStringList("include_locations");
    private readonly List<string> _excludeLocationIds = node.GetStringList("exclude_locations");

    /// <summary>From 1 to 100; 0 takes all of them in turn.</summary>
    public int Seed { get; } = node.GetInt("location_seed");

    /// <summary>Seconds.</summary>
    public float WaitAfterLoad { get; } = node.GetFloat("wait_after_load");

    /// <summary>
    /// The scenario treats anything below 1 as one round.
    /// </summary>
    public int RunCount { get; } = node.GetInt("run_count");

    /// <summary>
    /// Apply to every location; those for a single location are added to them.
    /// </summary>
    public IReadOnlyList<string> Requirements { get; } = node.GetStringList("location_requirements");

    /// <summary>
    /// By location id.
    /// </summary>
    public IReadOnlyDictionary<string, List<string>> LocationSpecificRequirements { get; } =
        node.TryGetNode("location_specific_requirements") is var own ? own.Keys.ToDictionary(key => key, own.GetStringList) : [];

    public override RawNode ToJson()
    {
        var (json, own) = (base.ToJson(), new RawNode());
        foreach (var (locationId, requirements) in LocationSpecificRequirements)
            own[locationId] = new RawList(requirements);
        json["location_seed"] = Seed;
        json["wait_after_load"] = WaitAfterLoad;
        json["run_count"] = RunCount;
        json["location_requirements"] = new RawList(Requirements);
        json["location_specific_requirements"] = own;
        json["include_locations"] = new RawList(_includeLocationIds);
        json["exclude_locations"] = new RawList(_excludeLocationIds);
        return json;
    }

    /// <summary>
    /// Locations come in the order of the references, and the seeds of each in rising order.
    /// StartFromIteration counts along this order, so a change to it makes an earlier run's index
    /// point to another layout.
    /// </summary>
    public IEnumerable<BenchmarkScenarioLocationGenerationContext> GetAllLocationCombinations(References references)
    {
        foreach (var locationId in references.LocationsHistories.Keys)
        {
            // Exclusion wins: a location on both lists is left out.
            if ((_includeLocationIds.Count > 0 && !_includeLocationIds.Contains(locationId)) || _excludeLocationIds.Contains(locationId))
                continue;

            List<string> requirements = [.. Requirements, .. LocationSpecificRequirements.GetValueOrDefault(locationId) ?? []];
            for (var seed = 1; seed <= LastSeed; seed++)
            {
                // With Seed 0 each location gives 100 layouts, so two locations give 200; with
                // Seed 7 each gives just one. Only in the first case does the layout's text name
                // the seed, as it is then what tells the layouts apart.
                if (Seed < 1 || Seed == seed)
                    yield return new BenchmarkScenarioLocationGenerationContext(locationId, seed, requirements, SeedIsVariable: Seed < 1);
            }
        }
    }
}
