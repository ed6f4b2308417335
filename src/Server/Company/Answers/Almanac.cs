using Murvel.Server.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Server.Company;

/// <summary>Looks up the item, murvel, building, person or place that a question names, and answers with the game's own text about it.</summary>
public sealed class Almanac(DesignData design) : IAnswerer
{
    private const string FoundTerm = "ai_quill_found";
    private const string HabitatsTerm = "ui_codex_habitats";

    /// <summary>Letters. Shorter words, such as "the", only count as part of a whole name.</summary>
    private const int ShortestTopic = 4;

    private const int ShortestStem = 3;

    private static readonly char[] Separators = [.. " \t\n.,;:!?'\"()-«»„“”’؟،"];

    public async Task<string?> AnswerAsync(Question question)
    {
        var (references, texts) = (await design.LoadAsync(), await design.LoadTextsAsync());
        var words = question.Text.ToLowerInvariant().Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        List<string> none = [];
        var topics = references.InventoryStacks.Values.Select(item => (item.Name, item.Description, Habitats: none))
            .Concat(references.CodexBook.CodexPets.Select(static pet => (pet.Key.GetAvatarView().Name, Description: pet.Key.SkinDescription, pet.Value.View.Habitats)))
            .Concat(references.GlobalMapLocations.Values.Select(place => (place.Name, place.Description, Habitats: none)))
            .Concat(references.Buildings.Values.Select(building => (building.View.Name, building.View.Description, Habitats: none)))
            .Concat(references.AvatarsView.Values.Select(person => (person.Name, Description: person.PortraitDescription, Habitats: none)));
        var (name, text, habitats, likeness) = topics
            .Select(topic => (Name: texts.Find(topic.Name, question.Locale), Text: texts.Find(topic.Description, question.Locale), topic.Habitats))
            .Where(static topic => topic is { Name.Length: > 0, Text.Length: > 0 })
            .Select(topic => (topic.Name, topic.Text, topic.Habitats, Likeness: Compare(topic.Name!, words)))
            .OrderBy(static topic => topic.Name!.Length)
            .MaxBy(static topic => topic.Likeness);
        if (habitats is { Count: > 0 })
            text += $" {texts.Find(HabitatsTerm, question.Locale)}: {string.Join(", ", habitats.Select(place => texts.Find(place, question.Locale)))}.";
        if (text is [.., var last] && !char.IsPunctuation(last))
            text += ".";
        return likeness > 0 ? texts.Find(FoundTerm, question.Locale)?.SafeFormat(name, text) : null;
    }

    /// <summary>The letters of a name that are in the question. A word that is just the same counts for more than a similar one.</summary>
    private static int Compare(string name, string[] words)
    {
        var parts = name.ToLowerInvariant().Split(Separators, StringSplitOptions.RemoveEmptyEntries);
        var found = parts.Select(part => (part.Length, Likeness: words.Select(word => Compare(part, word)).DefaultIfEmpty().Max()))
            .Where(static part => part.Likeness > 0).ToList();
        return found.Where(part => found.Count == parts.Length || part.Length >= ShortestTopic).Sum(static part => part.Likeness);
    }

    /// <summary>The ends may differ, as in "axes" and in other languages' cases.</summary>
    private static int Compare(string part, string word)
    {
        var same = part.AsSpan().CommonPrefixLength(word);
        return part == word ? same + 1
            : same >= ShortestStem && same * 3 >= Math.Max(part.Length, word.Length) * 2 ? same
            : 0;
    }
}
