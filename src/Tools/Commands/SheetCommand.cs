using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class SheetCommand : ICommand
{
    private const int Columns = 4;

    public string Usage => "FILE.png [LANGUAGE]: draws all windows into one picture, those without a template as drafts";

    public int Run(string[] args)
    {
        if (args is not [var file, .. var language] || language.Length > 1 || (language.Length == 1 && !Photographer.TrySetLanguage(language[0])))
            return CommandLine.Misused;
        using var photographer = new Photographer(1280, 720);
        var sheet = new ContactSheet(Columns, shrink: 2);
        var count = 0;
        var assets = photographer.Stage.Assets;
        foreach (var window in WindowList.Find(assets).Concat(WindowList.FindDrafts(assets)).ToList())
        {
            if (photographer.Take(window, window) is not { } picture)
                continue;
            sheet.Add(picture);
            count++;
        }
        Console.WriteLine($"{count} windows, {assets.Drafts.Count} of them drafts");
        if (count > 0)
            Png.Save(sheet.Compose(), file);
        return 0;
    }
}
