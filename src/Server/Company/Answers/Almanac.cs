using Murvel.Server.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Server.Company;

/// <summary>
/// Looks up the item, murvel, building, person or place that a question names, and answers with the game's own text about it. Other
/// questions are answered by the help centre's articles.
/// </summary>
public sealed class Almanac(DesignData design, HelpPassages help) : IAnswerer
{
    private const string FoundTerm = "ai_quill_found";
    private const string PassageTerm = "ai_quill_passage";
    private const string RecipeTerm = "ai_quill_recipe";
    private const string HabitatsTerm = "ui_codex_habitats";

    /// <summary>A term whose text lists words that tell nothing about what is asked.</summary>
    private const string SmallWordsTerm = "ai_quill_small_words";

    /// <summary>Letters. Shorter words, such as "the", only count as part of a whole name.</summary>
    private const int ShortestTopic = 4;

    private const int ShortestStem = 3;

    private static readonly char[] Separators = [.. " \t\n.,;:!?'\"()-«»„“”’؟،"];

    public async Task<string?> AnswerAsync(Question question)
    {
        var (references, texts) = (await design.LoadAsync(), await design.LoadTextsAsync());
        var words = WordsOf(question.Text);
        var smallWords = WordsOf(texts.Find(SmallWordsTerm, question.Locale) ?? "");
        string[] telling = [.. words.Except(smallWords)];
        if (help.FindAsked(GameTexts.LanguageOf(question.Locale), telling, smallWords) is { } answer)
            return texts.Find(PassageTerm, question.Locale)?.SafeFormat(answer);

        List<string> none = [];
        var topics = references.InventoryStacks.Values.Select(item => (item.Name, item.Description, Habitats: none, item.Id))
            .Concat(references.CodexBook.CodexPets.Select(static pet => (pet.Key.GetAvatarView().Name, Description: pet.Key.SkinDescription, pet.Value.View.Habitats, Id: "")))
            .Concat(references.GlobalMapLocations.Values.Select(place => (place.Name, place.Description, Habitats: none, Id: "")))
            .Concat(references.Buildings.Values.Select(building => (building.View.Name, building.View.Description, Habitats: none, Id: "")))
            .Concat(references.AvatarsView.Values.Select(person => (person.Name, Description: person.PortraitDescription, Habitats: none, Id: "")))
            .Concat(references.ResourceViewDescriptions.Values.Select(money => (money.Name, money.Description, Habitats: none, Id: "")));
        var (name, text, habitats, itemId, likeness, isWhole) = topics
            .Select(topic => (Name: texts.Find(topic.Name, question.Locale), Text: texts.Find(topic.Description, question.Locale), topic.Habitats, topic.Id))
            .Where(static topic => topic is { Name.Length: > 0, Text.Length: > 0 })
            .Select(topic => (Topic: topic, Match: Compare(topic.Name!, words) is { IsWhole: true } whole ? whole : Compare(topic.Name!, telling)))
            .Select(static found => (found.Topic.Name, found.Topic.Text, found.Topic.Habitats, found.Topic.Id, found.Match.Likeness, found.Match.IsWhole))
            .OrderBy(static topic => WordsOf(topic.Name!).Length)
            .MaxBy(topic => (IsNamed(topic.Name!, telling), topic.Likeness));

        // A question about nothing but "murdies" means the first of them.
        var isOnlyTopic = Array.Exists(telling, IsTopic) && telling.Where(IsTopic).All(word => WordsOf(name ?? "").Any(part => Compare(part, word) > 0));
        if (!isWhole && !isOnlyTopic && help.Find(GameTexts.LanguageOf(question.Locale), telling) is { } passage)
            return texts.Find(PassageTerm, question.Locale)?.SafeFormat(passage);

        if (habitats is { Count: > 0 })
            text += $" {texts.Find(HabitatsTerm, question.Locale)}: {string.Join(", ", habitats.Select(place => texts.Find(place, question.Locale)))}.";
        if (references.Recipes.Values.FirstOrDefault(recipe => recipe.ResultId == itemId && recipe.ShowInTechnology) is { Ingredients.Count: > 0 } recipe)
        {
            var parts = recipe.Ingredients.Select(part => $"{part.Value} × {texts.Find(references.InventoryStacks[part.Key].Name, question.Locale)}");
            text += " " + texts.Find(RecipeTerm, question.Locale)?.SafeFormat(string.Join(", ", parts));
        }

        if (text is [.., var last] && !char.IsPunctuation(last))
            text += ".";
        return likeness > 0 ? texts.Find(FoundTerm, question.Locale)?.SafeFormat(name, text) : null;
    }

    /// <summary>
    /// All of it, and a word of it letter by letter: a question for Odo, "my brother", isn't one for broth, but one for "softwood planks" is one
    /// for the softwood plank.
    /// </summary>
    private static bool IsNamed(string name, string[] words) => Compare(name, words).IsWhole && WordsOf(name).Any(words.Contains);

    private static bool IsTopic(string word) => word.Length >= ShortestTopic;

    /// <summary>In small letters.</summary>
    public static string[] WordsOf(string text) => text.ToLowerInvariant().Split(Separators, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// The letters of a name that are in the question, and whether all of its words are. A word that is just the same counts for more than a
    /// similar one.
    /// </summary>
    private static (int Likeness, bool IsWhole) Compare(string name, string[] words)
    {
        var parts = WordsOf(name);
        var found = parts.Select(part => (part.Length, Likeness: words.Select(word => Compare(part, word)).DefaultIfEmpty().Max()))
            .Where(static part => part.Likeness > 0).ToList();
        var isWhole = found.Count == parts.Length;
        return (found.Where(part => isWhole || part.Length >= ShortestTopic).Sum(static part => part.Likeness), isWhole);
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
