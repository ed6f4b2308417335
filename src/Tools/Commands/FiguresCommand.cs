/*
 * Draws each stage of the given figures onto one contact sheet, in the order of the arguments. The
 * sheet is saved at the end, so a figure that can't be loaded leaves no file.
 */
using Murvel.Platform.Meshes;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class FiguresCommand : ICommand
{
    public string Usage => "FILE.png COLUMNS SIZE FIGURE...: draws figures such as murvels/cat side by side, in all their stages";

    public int Run(string[] args)
    {
        if (args is not [var file, _, _, _, ..] || !int.TryParse(args[1], out var columns) || !int.TryParse(args[2], out var size))
            return CommandLine.Misused;
        var assets = new Stage(GameContent.Open()).Assets;
        var sheet = new ContactSheet(columns, shrink: 1);
        foreach (var address in args[3..])
        {
            if (assets.Load<FigureSheet>(address) is not { } drawn)
                return CommandLine.Failed;
            // Stages count from 1 up to and including the last.
            for (var stage = 1; stage <= drawn.Stages; stage++)
            {
                // The picture is asked for by a formula: murvels/cat in stage 2 at size 64 gives
                // picture/figure(figure(murvels/cat, 2), size=64).
                if (assets.Load<Sprite>($"picture/figure(figure({address}, {stage}), size={size})") is not { } picture)
                    return CommandLine.Failed;
                sheet.Add(picture.Texture);
            }
        }
        Png.Save(sheet.ComposeOnPaper(), file);
        return 0;
    }
}
