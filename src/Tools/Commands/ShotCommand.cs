using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class ShotCommand : ICommand
{
    public string Usage => "ADDRESS FILE.png [WIDTH HEIGHT] [LANGUAGE]: draws a template, scene or mesh into a picture";

    public int Run(string[] args)
    {
        var (width, height) = (1280, 720);
        if (args.Length is 3 or 5 && !Photographer.TrySetLanguage(args[^1]))
            return CommandLine.Misused;
        if (args.Length is < 2 or > 5 || (args.Length >= 4 && !(int.TryParse(args[2], out width) && int.TryParse(args[3], out height))))
            return CommandLine.Misused;
        using var photographer = new Photographer(width, height);
        if (photographer.Take(args[0]) is not { } picture)
            return CommandLine.Failed;
        Png.Save(picture, args[1]);
        return 0;
    }
}
