/*
 * Reads keys.txt, where an unindented line holds a record's name and optional tag, and the
 * indented lines below it hold its keys.
 */
namespace Murvel.Shared.Tests.Data;

/// <summary>What keys.txt says of one record.</summary>
/// <param name="Keys">"key:kind", in the order of writing.</param>
internal sealed record SavedKeys(string Name, string? Tag, List<string> Keys)
{
    public static List<SavedKeys> Load()
    {
        var records = new List<SavedKeys>();
        foreach (string line in File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Data", "keys.txt")))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // An indented line belongs to the record read last, so one must come before it. Lines
            // starting with # are skipped.
            if (line.StartsWith(' '))
                records[^1].Keys.AddRange(words);
            else if (!line.StartsWith('#'))
                records.Add(new SavedKeys(words[0], words.ElementAtOrDefault(1), []));
        }

        return records;
    }

    public override string ToString() => $"{Name} {Tag}: {string.Join(' ', Keys)}";
}
