using System.Text.RegularExpressions;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Checks;

/// <summary>
/// Checks the terms, sound ids and addresses that the game's code names. They are told by how they begin or by the call that
/// they are given to; a text that ends in "_" or "/" is only the beginning of a name.
/// </summary>
public sealed partial class CodeMentions(RawNode terms, RawNode sounds, Func<string, string?> checkAddress)
{
    private static readonly string[] Projects = ["Model", "Client"];

    /// <param name="root">The folder that holds <c>src</c>; a game that was installed without it has nothing to check.</param>
    public IEnumerable<ContentProblem> CheckSources(string root) => Projects
        .Select(project => Path.Combine(root, "src", project))
        .Where(Directory.Exists)
        .SelectMany(folder => Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories))
        .Select(path => (Path: path, Name: Path.GetRelativePath(root, path).Replace('\\', '/')))
        .Where(file => !file.Name.Contains("/obj/"))
        .OrderBy(file => file.Name, StringComparer.Ordinal)
        .SelectMany(file => Check(file.Name, File.ReadAllLines(file.Path)));

    public IEnumerable<ContentProblem> Check(string file, IReadOnlyList<string> lines)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            if (lines[i].AsSpan().TrimStart().StartsWith("//"))
                continue;

            foreach (Match mention in Mention().Matches(lines[i]))
            {
                var name = mention.Groups.Values.Skip(1).First(group => group.Success);
                if (name.Value[^1] is not ('_' or '/') && FindProblem(name.Name, name.Value) is { } problem)
                    yield return new ContentProblem(new Place(file, i + 1, name.Index), problem);
            }
        }
    }

    private string? FindProblem(string kind, string name) => kind switch
    {
        "term" => terms.ContainsKey(name) ? null : $"no term '{name}'{Spelling.Suggest(name, terms.Keys)}",
        "sound" => sounds.ContainsKey(name) ? null : $"no '{name}' in audio_views{Spelling.Suggest(name, sounds.Keys)}",
        _ => checkAddress(name),
    };

    [GeneratedRegex(
        """
        (?<!\.Get(?:Float|Int|Bool)\()"(?<term>ui_\w+)"
        | "(?<term>\w+)"(?=\.ToLocalized\()
        | (?<=Translation\(|Term\w*\ =>?\ |const\ string\ \w*Term\ =\ )"(?<term>\w+)"(?!\ \+)
        | "(?<sound>sounds_\w+)"
        | (?<!Recipe\(|\$)"(?<address>(?:icon|snd|mesh|mat|ui|fx)/[^"{]+)"
        | (?<=(?:Load|LoadAsync)<\w+>\(|CopyAsync\()"(?<address>[^"{]+)"(?!\ \+)
        """,
        RegexOptions.IgnorePatternWhitespace | RegexOptions.ExplicitCapture)]
    private static partial Regex Mention();
}
