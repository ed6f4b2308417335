using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Textures;
using Murvel.Shared.Authoring;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Plans;

/// <summary>Generates a location of the content for some seeds and draws its plans side by side, without a window.</summary>
public static class PlanSheet
{
    /// <summary>A plan's address is this, then the location's id or the name of its layout.</summary>
    public const string AddressPrefix = "plan/";

    private const int PixelsPerMetre = 6;

    /// <summary>Null, after saying so, if there is no such location.</summary>
    public static Texture? Draw(string name, IReadOnlyList<int> seeds)
    {
        var content = new AuthoredContent(LocalPath.AssetsPath);
        var tables = content.ReadTables();
        content.ThrowProblems();
        var references = References.Load(tables);
        if (Find(references, name) is not { } location)
        {
            Console.Error.WriteLine($"There is no location '{name}', only {string.Join(", ", references.LocationsHistories.Keys)}.");
            return null;
        }

        var sheet = new ContactSheet(columns: (int)Math.Ceiling(Math.Sqrt(seeds.Count)), shrink: seeds.Count > 1 ? 2 : 1);
        foreach (var seed in seeds)
            sheet.Add(Draw(location, references, LocationDescription.GetGenerationSeedVariant(seed)));
        Console.WriteLine(PlanPalette.Key);
        return sheet.Compose();
    }

    private static LocationDescription? Find(References references, string name) => references.LocationsHistories.Values
        .Select(history => history.LastVersionLocation)
        .FirstOrDefault(location => location?.Id == name || location?.GenRootNode?.Name == name);

    private static Texture Draw(LocationDescription location, References references, int seed)
    {
        var plan = LocationPlan.Generate(location, references, seed, PixelsPerMetre);
        location.ValidateBuildings(plan.Layout);
        foreach (var (kind, counts) in plan.Layout.Statistics)
            Console.WriteLine($"{kind}: {string.Join(", ", counts.Select(count => $"{count.Value.Placed} {count.Key}"))}");
        return plan.Picture;
    }
}
