/*
 * Collects the picture addresses that stand in the chosen design tables, loads each once and draws
 * them as equal tiles on a sheet. The texts are found by walking the tables' values to any depth,
 * whatever key they stand under.
 */
using System.Text.RegularExpressions;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;

namespace Murvel.Tools.Commands;

public sealed partial class IconsCommand : ICommand
{
    private const int Size = 160;
    private const int Columns = 12;

    public string Usage => "FILE.png TABLE...: draws the icons and pictures that tables of the design data name, each once";

    public int Run(string[] args)
    {
        if (args is not [var file, _, ..])
            return CommandLine.Misused;

        var assets = new Stage(GameContent.Open()).Assets;
        var tables = new AuthoredContent(assets.Content.Folder!).ReadTables();
        // A table that doesn't exist yields null, which TextsIn turns into no texts, so a mistyped
        // name is passed over.
        var addresses = args[1..].SelectMany(table => TextsIn(tables.GetValueOrDefault(table))).Where(text => Picture().IsMatch(text));
        // Addresses that load nothing are dropped; the command fails only if no sprite is left.
        var sprites = addresses.Distinct().Select(assets.Load<Sprite>).OfType<Sprite>().ToList();
        if (sprites.Count == 0)
            return CommandLine.Failed;

        var sheet = new ContactSheet(Columns, shrink: 1);
        foreach (var sprite in sprites)
            sheet.Add(Cut(sprite));
        Png.Save(sheet.ComposeOnPaper(), file);
        return 0;
    }

    private static IEnumerable<string> TextsIn(object? value) => value switch
    {
        string text => [text],
        RawNode node => node.Values.SelectMany(TextsIn),
        IEnumerable<object> list => list.SelectMany(TextsIn),
        _ => [],
    };

    /// <summary>
    /// Copies the sprite's part of its texture into a square tile by taking the nearest lower
    /// pixel. For a sprite 80 wide, x = 100 reads column 50 from its left edge. Sprites that aren't
    /// square are stretched.
    /// </summary>
    private static Texture Cut(Sprite sprite)
    {
        var tile = new Texture(Size, Size);
        var (left, lower) = (sprite.UvMin.X * sprite.Texture.Width, sprite.UvMin.Y * sprite.Texture.Height);
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
                tile[x, y] = sprite.Texture[(int)(left + x * sprite.Width / Size), (int)(lower + y * sprite.Height / Size)];
        }

        return tile;
    }

    /// <summary>
    /// The word has to be followed by a slash or a bracket, so "icon/sword" and "icon(sword)" match
    /// but "icons/sword" doesn't.
    /// </summary>
    [GeneratedRegex("^(icon|picture|portrait)[/(]")]
    private static partial Regex Picture();
}
