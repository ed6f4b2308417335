using System.Text.Json;
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

/// <summary>
/// Layouts are made again from the seed at every load, so whatever changes one moves the ground under saved objects. If that is
/// meant, write the file anew with MURVEL_FREEZE_LAYOUTS=1. A location that players have been given needs a new version as well.
/// </summary>
public sealed class FrozenLayoutTests
{
    /// <summary>A draw more or less shifts everything after it, so a sample of the items is as telling as all of them.</summary>
    private const int SampleSize = 8;

    private static readonly (string Name, int Seed)[] Frozen =
        [("home_v3", 7), ("forest", 12), ("lake", 33), ("plateau", 58), ("cave", 71), ("island", 99), ("home", 7)];

    private static readonly string FilePath = Path.Combine(
        TestContent.Folder, "..", "tests", "Model.Tests", "Places", "Generation", "frozen-layouts.json");

    [Fact]
    public void LayoutsAreWhereSavesLeftThem()
    {
        var actual = new LocationGenResultsForTest([.. Frozen.Select(layout => Sample(layout.Name, layout.Seed))]);
        if (Environment.GetEnvironmentVariable("MURVEL_FREEZE_LAYOUTS") == "1")
            File.WriteAllText(FilePath, JsonSerializer.Serialize(actual.ToDict()).Replace("{\"Postion", "\n{\"Postion") + "\n");

        var expected = new LocationGenResultsForTest(Trees.Parse(File.ReadAllText(FilePath)));

        Assert.Equal(expected.Results.Count, actual.Results.Count);
        Assert.Empty(expected.Results.Zip(actual.Results)
            .Where(pair => !pair.First.Result.EqualsForTest(pair.Second.Result))
            .Select(pair => pair.First.LocationId));
    }

    private static LocationGenResultForTest Sample(string name, int seed)
    {
        var location = Layout.Find(name);
        var layout = new Layout(location, seed);
        var sample = new LocationGenResult();
        foreach (var (run, items) in new[] { ("", layout.Items), ("live ", layout.Live.ItemsList) })
            foreach (var item in items.Where((_, index) => (items.Count - 1 - index) % (items.Count / SampleSize + 1) == 0))
            {
                var id = $"{run}{item.GenerationId} {item.GenItem.Node.Name}";
                sample.AddItem(new ItemGenResult(item.GenItem, item.Postion, item.Rotation, item.Scale, id));
            }

        return new LocationGenResultForTest(location.Id, seed, [], sample);
    }
}
