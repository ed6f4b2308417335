using System.Text.RegularExpressions;

namespace Murvel.Tools.Tests.Guide;

/// <summary>Does what the guide asks its readers to do.</summary>
internal static partial class GuideExamples
{
    /// <param name="project">Where the files that the guide changes are taken from.</param>
    /// <param name="root">Where all is written, with a copy of the content.</param>
    /// <returns>The new files of code.</returns>
    public static List<string> Apply(string guide, string project, string root)
    {
        var code = new List<string>();
        foreach (Match block in Block().Matches(guide))
        {
            var path = Path.Combine(root, block.Groups["file"].Value);
            var lines = block.Groups["lines"].Value.Split('\n')[..^1];
            if (block.Groups["kind"].Value == "diff")
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                if (!File.Exists(path))
                    File.Copy(Path.Combine(project, block.Groups["file"].Value), path);
                Change(path, lines);
                continue;
            }

            Assert.False(File.Exists(path), $"{path} is new in the guide, but exists");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllLines(path, lines);
            if (path.EndsWith(".cs", StringComparison.Ordinal))
                code.Add(path);
        }

        return code;
    }

    /// <summary>An unmarked line or one to remove is looked for; lines to add follow it.</summary>
    private static void Change(string path, string[] change)
    {
        var lines = File.ReadAllLines(path).ToList();
        var at = -1;
        foreach (var line in change)
        {
            if (line[0] == '+')
            {
                lines.Insert(++at, line[1..]);
                continue;
            }

            Assert.True(lines.Count(other => other == line[1..]) == 1, $"{path} has to have this line once: {line[1..]}");
            at = lines.IndexOf(line[1..]);
            if (line[0] == '-')
                lines.RemoveAt(at--);
        }

        File.WriteAllLines(path, lines);
    }

    [GeneratedRegex(@"^```(?<kind>\w+) (?<file>\S+)\n(?<lines>.*?)^```", RegexOptions.Singleline | RegexOptions.Multiline | RegexOptions.ExplicitCapture)]
    private static partial Regex Block();
}
