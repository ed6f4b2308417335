/*
 * Photographs the windows whose names match a pattern. Run strips the optional arguments from the
 * end and selects the visits; a target that ends in a separator then gets a PNG for each window,
 * and any other target is one file with all of them on a contact sheet.
 */
using System.Text.RegularExpressions;
using Murvel.Platform.Textures;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class SheetCommand : ICommand
{
    public string Usage =>
        "FILE.png|FOLDER/ [PATTERN] [LANGUAGE]: draws all windows, or those whose name matches, as they are in mid-game";

    public int Run(string[] args)
    {
        if (args is not [var file, .. var rest])
            return CommandLine.Misused;
        // The last argument is tried as a language first, so a pattern that is also a language is
        // taken for the language.
        if (rest.Length > 0 && Photographer.TrySetLanguage(rest[^1]))
            rest = rest[..^1];
        if (rest.Length > 1)
            return CommandLine.Misused;

        var isFolder = Path.EndsInDirectorySeparator(file);
        using var photographer = isFolder ? new WindowPhotographer(1920, 1080) : new WindowPhotographer(1280, 720);
        // A match anywhere in the name is enough, and without a pattern the empty one matches all
        // names.
        var visits = photographer.Visits.FindAll(visit => Regex.IsMatch(visit.Name, rest.FirstOrDefault() ?? ""));
        Console.WriteLine($"{visits.Count} windows: {string.Join(' ', visits.Select(visit => visit.Name))}");
        if (visits.Count == 0)
            return CommandLine.Failed;

        if (isFolder)
        {
            Directory.CreateDirectory(file);
            foreach (var visit in visits)
                Png.Save(photographer.Take(visit), $"{file}{visit.Name}.png");
            return 0;
        }

        // Examples: 4 windows give (2, shrink 1), 12 give (3, shrink 2) and 13 give (4, shrink 2).
        var sheet = visits.Count <= 4 ? new ContactSheet(2, shrink: 1) : new ContactSheet(visits.Count <= 12 ? 3 : 4, shrink: 2);
        foreach (var visit in visits)
            sheet.Add(photographer.Take(visit));
        Png.Save(sheet.Compose(), file);
        return 0;
    }
}
