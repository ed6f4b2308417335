/*
 * Takes pictures of the effects in a studio and lays them out on one sheet, saved as a PNG.
 */
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class EffectsCommand : ICommand
{
    private const int Columns = 10;

    public string Usage => "FILE.png [PART OF AN ID]: draws the effects and material effects of the design data into one picture";

    public int Run(string[] args)
    {
        if (args.Length is not (1 or 2))
            return CommandLine.Misused;
        using var studio = new EffectStudio();
        // The list is completed before the file is touched, so a part of an id that fits nothing
        // fails without writing a picture.
        var pictures = studio.TakeAll(args.ElementAtOrDefault(1) ?? "").ToList();
        if (pictures.Count == 0)
            return CommandLine.Failed;
        var sheet = new ContactSheet(Columns, shrink: 2);
        pictures.ForEach(sheet.Add);
        Png.Save(sheet.Compose(), args[0]);
        return 0;
    }
}
