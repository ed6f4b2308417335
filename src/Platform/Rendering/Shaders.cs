/*
 * Finds the shaders among the assembly's embedded resources and tells which properties each one
 * reads. Names and aliases go through FamilyOf to the family whose fragment file draws for them.
 * Reads then looks in that family's set of uniforms, collected from the shared vertex shader and
 * the fragment with their includes put in.
 */
using System.Collections.Frozen;
using System.Text.RegularExpressions;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Rendering;

/// <summary>The shaders of <c>content/shaders</c>: which there are, their other names, and the properties that they read.</summary>
public static partial class Shaders
{
    private const string Folder = "shaders/";
    private const string Extension = ".frag";

    /// <summary>
    /// Must stay above Properties, whose initializer uses it: static fields are set in the order of
    /// the text.
    /// </summary>
    private static readonly FrozenDictionary<string, string> Families = ReadFamilies();

    /// <summary>
    /// Aliases share one set, and a family's files are read only when it is first asked about.
    /// </summary>
    private static readonly FrozenDictionary<string, Lazy<FrozenSet<PropertyId>>> Properties =
        Families.Values.Distinct().ToFrozenDictionary(static family => family, static family => new Lazy<FrozenSet<PropertyId>>(() =>
            Uniform().Matches(Read("mesh.vert") + FragmentOf(family)).Select(match => (PropertyId)match.Groups[1].Value).ToFrozenSet()));

    /// <summary>The file that draws for a name, without its extension.</summary>
    /// <exception cref="FormatException">No shader has that name.</exception>
    public static string FamilyOf(string name) => Families.TryGetValue(name, out var family)
        ? family
        : throw new FormatException($"no shader '{name}'{Spelling.Suggest(name, Families.Keys)}");

    public static bool Reads(string shader, PropertyId property) => Properties[FamilyOf(shader)].Value.Contains(property);

    internal static string FragmentOf(string family) => Read(family + Extension);

    /// <summary>The text of a file with all that it includes.</summary>
    internal static string Read(string file)
    {
        using var stream = typeof(Shaders).Assembly.GetManifestResourceStream(Folder + file) ?? throw new FileNotFoundException(file);
        var lines = new StreamReader(stream).ReadToEnd().Split('\n');
        // An include gives way to the whole text of the file between its quotes, looked up from
        // the shader folder.
        return string.Join(
            '\n', lines.Select(line => line.StartsWith("#include", StringComparison.Ordinal) ? Read(line.Split('"')[1]) : line));
    }

    private static FrozenDictionary<string, string> ReadFamilies()
    {
        var families = typeof(Shaders).Assembly.GetManifestResourceNames()
            .Where(static file => file.StartsWith(Folder, StringComparison.Ordinal) && file.EndsWith(Extension, StringComparison.Ordinal))
            .Select(static file => file[Folder.Length..^Extension.Length])
            .ToDictionary(static family => family);
        foreach (var line in Read("families.txt").Split('\n'))
        {
            // A line "a = b" makes a an alias of b, which must be a file's name or an alias from
            // an earlier line. A name given twice throws.
            if (!line.StartsWith('#') && line.Split(" = ") is [var name, var family])
                families.Add(name, families[family.Trim()]);
        }
        return families.ToFrozenDictionary();
    }

    [GeneratedRegex(@"^uniform \w+ (\w+)", RegexOptions.Multiline)]
    private static partial Regex Uniform();
}
