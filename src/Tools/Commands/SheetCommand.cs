using Murvel.Platform.Objects;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed class SheetCommand : ICommand
{
    private const int Columns = 4;

    public string Usage => "FILE.png: draws all windows into one picture, those without a template as drafts";

    public int Run(string[] args)
    {
        if (args is not [var file])
            return CommandLine.Misused;
        using var photographer = new Photographer(1280, 720);
        var sheet = new ContactSheet(Columns, shrink: 2);
        var count = 0;
        foreach (var window in FindWindows(photographer.Stage.Assets))
        {
            if (photographer.Take(window, window) is not { } picture)
                continue;
            sheet.Add(picture);
            count++;
        }
        Console.WriteLine($"{count} windows, {photographer.Stage.Assets.Drafts.Count} of them drafts");
        if (count > 0)
            Png.Save(sheet.Compose(), file);
        return 0;
    }

    /// <summary>Interface templates that fill a screen or can be hidden and shown, and the classes of windows that have no template yet.</summary>
    private static IEnumerable<string> FindWindows(Platform.Assets.AssetStore assets)
    {
        var files = assets.TemplateAddresses.Where(address =>
            assets.Load<SceneObject>(address) is { Transform: Rect } root
            && (root.Get<Canvas>() is not null || root.Children.Any(static child => child.Name == "root"))).ToList();
        var named = files.Select(static address => Path.GetFileName(address)).ToHashSet();
        return files.Concat(assets.Content.ComponentNames.Where(name => name.EndsWith("Dialog") && !named.Contains(name))).Order();
    }
}
