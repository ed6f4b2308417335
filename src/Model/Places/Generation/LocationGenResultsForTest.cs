using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Frozen layouts, which tell when a change to the generator would move the ground under saved objects.</summary>
public sealed record LocationGenResultsForTest(List<LocationGenResultForTest> Results)
{
    public LocationGenResultsForTest(RawNode node)
        : this(node.GetNodeList("Results").ConvertAll(result => new LocationGenResultForTest(result)))
    {
    }

    public RawNode ToDict() => new() { ["Results"] = new RawList(Results.Select(result => result.ToDict())) };
}

/// <summary>What a location is expected to look like for a seed and a set of requirements.</summary>
public sealed record LocationGenResultForTest(string LocationId, int Seed, Dictionary<string, bool> Requirements, LocationGenResult Result)
{
    public LocationGenResultForTest(RawNode node)
        : this(
            node.GetString("LocationId"), node.GetInt("Seed"), ReadRequirements(node.GetNode("Requirements")),
            new LocationGenResult(node.GetNode("Result")))
    {
    }

    public RawNode ToDict()
    {
        var requirements = new RawNode();
        foreach (var (id, isMet) in Requirements)
            requirements[id] = isMet;
        return new RawNode { ["LocationId"] = LocationId, ["Seed"] = Seed, ["Requirements"] = requirements, ["Result"] = Result.ToDict() };
    }

    private static Dictionary<string, bool> ReadRequirements(RawNode node) => node.Keys.ToDictionary(id => id, id => node.GetBool(id));
}
