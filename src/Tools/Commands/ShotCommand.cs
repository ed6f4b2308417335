/*
 * Draws what one address stands for into a PNG. Run tells the kinds apart by the start of the
 * address: plans go to DrawPlans, the map and the windows to WindowPhotographer, and the rest to a
 * plain Photographer. All of them end in Save, which makes the exit code.
 */
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;
using Murvel.Tools.Plans;

namespace Murvel.Tools.Commands;

public sealed class ShotCommand : ICommand
{
    public string Usage => "ADDRESS FILE.png [WIDTH HEIGHT] [LANGUAGE]: draws a template, scene or mesh into a picture\n"
        + $"  shot {WindowPhotographer.AddressPrefix}NAME FILE.png [WIDTH HEIGHT] [LANGUAGE]: draws a window as it is in mid-game\n"
        + $"  shot {WindowPhotographer.WorldMap} FILE.png [WIDTH HEIGHT] [LANGUAGE]: draws the map on which developers travel\n"
        + $"  shot {PlanSheet.AddressPrefix}LOCATION FILE.png [SEED...]: draws a location's layouts from above, without a window";

    public int Run(string[] args)
    {
        // Must come before the checks below, since what follows the file here are seeds, which
        // would otherwise be read as a size or a language.
        if (args is [var address, var file, .. var seeds] && address.StartsWith(PlanSheet.AddressPrefix, StringComparison.Ordinal))
            return DrawPlans(address[PlanSheet.AddressPrefix.Length..], file, seeds);

        var (width, height) = (1280, 720);
        // A language makes the number of arguments odd: 3 is address, file and language, and 5 has
        // the size in between.
        if (args.Length is 3 or 5 && !Photographer.TrySetLanguage(args[^1]))
            return CommandLine.Misused;
        // With 2 or 3 arguments nothing is parsed, so the size stays 1280 by 720.
        if (args.Length is < 2 or > 5 || (args.Length >= 4 && !(int.TryParse(args[2], out width) && int.TryParse(args[3], out height))))
            return CommandLine.Misused;
        if (args[0] == WindowPhotographer.WorldMap)
            return Save(WindowPhotographer.TakeWorldMap(width, height), args[1]);
        if (args[0].StartsWith(WindowPhotographer.AddressPrefix, StringComparison.Ordinal))
        {
            using var inGame = new WindowPhotographer(width, height);
            return Save(inGame.Take(args[0][WindowPhotographer.AddressPrefix.Length..]), args[1]);
        }

        using var photographer = new Photographer(width, height);
        return Save(photographer.Take(args[0]), args[1]);
    }

    /// <summary>
    /// All seeds are tested first, so int.Parse doesn't fail halfway. Without seeds the test holds
    /// too, and seed 1 is drawn.
    /// </summary>
    private static int DrawPlans(string location, string file, string[] seeds) => seeds.All(seed => int.TryParse(seed, out _))
        ? Save(PlanSheet.Draw(location, seeds.Length > 0 ? Array.ConvertAll(seeds, int.Parse) : [1]), file)
        : CommandLine.Misused;

    /// <summary>
    /// A null picture means failure, and no file is written.
    /// </summary>
    private static int Save(Texture? picture, string file)
    {
        if (picture is null)
            return CommandLine.Failed;
        Png.Save(picture, file);
        return 0;
    }
}
