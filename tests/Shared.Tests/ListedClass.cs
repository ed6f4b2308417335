namespace Murvel.Shared.Tests;

/// <summary>A class whose form others rely on, as one of the lists beside the tests describes it.</summary>
/// <param name="Members">"name:kind", in the order of writing.</param>
internal sealed record ListedClass(string Name, string? Tag, List<string> Members)
{
    public static List<ListedClass> Load(string file)
    {
        var classes = new List<ListedClass>();
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, file)))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (line.StartsWith(' '))
                classes[^1].Members.AddRange(words);
            else if (!line.StartsWith('#'))
                classes.Add(new ListedClass(words[0], words.ElementAtOrDefault(1), []));
        }

        return classes;
    }

    public static string NameOf(string member) => member[..member.IndexOf(':')];

    public static string KindOf(string member) => member[(member.IndexOf(':') + 1)..];

    /// <summary>As the list has it: the class, then its members in lines of no more than 118 characters.</summary>
    public IEnumerable<string> ToLines()
    {
        yield return Tag is null ? Name : $"{Name} {Tag}";
        string line = " ";
        foreach (string member in Members)
        {
            if (line.Length + member.Length >= 118)
            {
                yield return line;
                line = " ";
            }

            line += " " + member;
        }

        if (line.Length > 1)
            yield return line;
    }

    public override string ToString() => $"{Name} {Tag}: {string.Join(' ', Members)}";
}
