/*
 * Generates a location without a window and draws its plan, one picture per seed on a shared
 * sheet. Run reads the design data, finds the location and calls Draw for each seed; Draw
 * generates twice, once for the layout and once with placers, and LocationPlan puts both into one
 * picture. Statistics are printed along the way, and the key to the picture at the end.
 */
using Murvel.Model.Core;
using Murvel.Model.Generation;
using Murvel.Model.Locations;
using Murvel.Platform.Textures;
using Murvel.Shared.Authoring;
using Murvel.Shared.Packages;
using Murvel.Tools.Browsing;
using Murvel.Tools.Plans;

namespace Murvel.Tools.Commands;

public sealed class PlanCommand : ICommand
{
    private const int PixelsPerMetre = 6;

    public string Usage => "LOCATION FILE.png [SEED...]: draws a location's layout from above, without a window";

    /// <summary>By its id, or by the name of its layout.</summary>
    private static LocationDescription? Find(References references, string name) => references.LocationsHistories.Values
        .Select(history => history.LastVersionLocation)
        .FirstOrDefault(location => location?.Id == name || location?.GenRootNode?.Name == name);

    public int Run(string[] args)
    {
        // Each seed is tested here, so the parsing further down can't fail.
        if (args.Length < 2 || !args.Skip(2).All(seed => int.TryParse(seed, out _)))
            return CommandLine.Misused;

        var content = new AuthoredContent(ReferencesRepository.AssetsRootPath);
        var tables = content.ReadTables();
        // References are loaded only from content without problems; otherwise this throws.
        content.ThrowProblems();
        var references = References.Load(tables);
        if (Find(references, args[0]) is not { } location)
        {
            Console.Error.WriteLine($"There is no location '{args[0]}', only {string.Join(", ", references.LocationsHistories.Keys)}.");
            return CommandLine.Failed;
        }

        // Without seeds a single plan is drawn, for seed 1.
        int[] seeds = args.Length > 2 ? [.. args.Skip(2).Select(int.Parse)] : [1];
        // The sheet is kept about square: 5 seeds have a root of 2.24, which makes 3 columns.
        // Several plans are shrunk, while a single one keeps its full size.
        var sheet = new ContactSheet(columns: (int)Math.Ceiling(Math.Sqrt(seeds.Length)), shrink: seeds.Length > 1 ? 2 : 1);
        // The given number isn't used as it is: the location's own function turns it into the seed
        // that generation gets.
        foreach (var seed in seeds)
            sheet.Add(Draw(location, references, LocationDescription.GetGenerationSeedVariant(seed)));
        Png.Save(sheet.Compose(), args[1]);
        Console.WriteLine(PlanPalette.Key);
        return 0;
    }

    private static Texture Draw(LocationDescription location, References references, int seed)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(seed);
        conditions.SetLocationConstProperties(location.ConstProperties);
        // The plan shows the first difficulty; a location without any passes null.
        conditions.SetDifficultyConstProperties(location.Difficulties.FirstOrDefault()?.ConstProperties);
        conditions.SetGeneratePlacers(generatePlacers: false, additionalNormalGeneration: true);
        var layout = location.Generate(conditions, references, forTools: true);
        // The buildings are validated before the statistics are read and the plan is drawn.
        location.ValidateBuildings(layout);
        foreach (var (kind, counts) in layout.Statistics)
            Console.WriteLine($"{kind}: {string.Join(", ", counts.Select(count => $"{count.Value.Placed} {count.Key}"))}");

        // The second run starts from the conditions of the first, so that seed and constant
        // properties carry over and only the settings for placers change. Dropping the seed here
        // could put the items on a different layout from the one drawn.
        conditions = new GenConditionValues(conditions);
        conditions.SetGeneratePlacers(generatePlacers: true, additionalNormalGeneration: false);
        var live = location.Generate(conditions, references).Result.ItemsList;
        return new LocationPlan(layout, live, PlanPalette.Ground(location.LocationTier), PixelsPerMetre).Picture;
    }
}
