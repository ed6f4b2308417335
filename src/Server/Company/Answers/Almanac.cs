using System.Globalization;
using Murvel.Model.Company;
using Murvel.Model.Items;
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

    /// <summary>Before what isn't an answer to the question itself, but has its words in it.</summary>
    private const string NearestTerm = "ai_quill_nearest";
    private const string RecipeTerm = "ai_quill_recipe";
    private const string BuildTerm = "ai_quill_build";
    private const string BuildPageTerm = "ui_recipe_required_min_player_level";
    private const string HabitatsTerm = "ui_codex_habitats";
    private const string MadeAtTerm = "ai_quill_made_at";
    private const string FoundInTerm = "ai_quill_found_in";

    /// <summary>A term whose text lists words that tell nothing about what is asked.</summary>
    private const string SmallWordsTerm = "ai_quill_small_words";

    /// <summary>Groups of words that mean the same.</summary>
    private const string SameWordsTerm = "ai_quill_same_words";

    /// <summary>Whoever uses one of these wants to have a thing, and not to hear what it is.</summary>
    private const string WantingWordsTerm = "ai_quill_wanting_words";

    /// <summary>What murvels are called in the articles' questions.</summary>
    private const string MurvelTerm = "ai_quill_murvel";

    /// <summary>Letters. Shorter words, such as "the", only count as part of a whole name.</summary>
    private const int ShortestTopic = 4;

    private const int ShortestStem = 3;

    /// <summary>How like an article's question the player's has to be, also if something is named that has a text of its own.</summary>
    private const double LikeEnough = 0.5;
    private const double Alike = 0.75;

    private static readonly char[] Separators = [.. " \t\n.,;:!?'\"()-«»„“”’؟،"];

    public async Task<Answer?> AnswerAsync(Question question)
    {
        var (references, texts) = (await design.LoadAsync(), await design.LoadTextsAsync());
        var (language, words) = (GameTexts.LanguageOf(question.Locale), WordsOf(question.Text));
        var sense = new WordSense(Find(SmallWordsTerm), Find(SameWordsTerm));
        string[] telling = [.. words.Where(word => !sense.IsSmall(word))];
        var (topic, match) = FindTopic();
        var isNamed = topic is not null && IsNamed(topic.Name, telling);

        // Whoever wants something isn't helped by what is written on it, as on money, or an egg that no place is known for.
        var isWanted = WordsOf(Find(WantingWordsTerm)).Any(words.Contains);
        var tellsEnough = isNamed && !(isWanted && (topic!.IsMoney || topic.Item is { } wanted && DescribeSources(wanted).Length == 0));

        if (help.FindAsked(language, sense.Of(words), words, sense) is ({ } answer, var likeness) && likeness >= (tellsEnough ? Alike : LikeEnough))
            return new Answer(Find(PassageTerm).SafeFormat(answer));

        // What holds for all murvels holds for the one that is named.
        if (isNamed && topic!.Habitats.Count > 0)
        {
            HashSet<string> asked = [.. sense.Of(words.Where(word => !WordsOf(topic.Name).Any(part => Compare(part, word) > 0))), sense.Of(Find(MurvelTerm))];
            if (asked.Count > 1 && help.FindAsked(language, asked, words, sense) is ({ } general, >= Alike))
                return new Answer(Find(FoundTerm).SafeFormat(topic.Name, $"{general} {DescribeHabitats(topic)}"));
        }

        // A question about nothing but "murdies" means the first of them.
        var isOnlyTopic = Array.Exists(telling, IsTopic) && telling.Where(IsTopic).All(word => WordsOf(topic?.Name ?? "").Any(part => Compare(part, word) > 0));
        if (!match.IsWhole && !isOnlyTopic && help.Find(language, telling) is { } passage)
            return passage with { Text = Find(NearestTerm).SafeFormat(passage.Text) };
        return topic is null || match.Likeness == 0 ? null
            : new Answer(Find(FoundTerm).SafeFormat(topic.Name, Describe(topic)), match.IsWhole || IsMostlyAbout(topic.Name));

        bool IsMostlyAbout(string name)
        {
            var topics = Array.FindAll(telling, IsTopic);
            return topics.Count(word => WordsOf(name).Any(part => Compare(part, word) > 0)) * 2 >= topics.Length;
        }

        string Find(string? term) => texts.Find(term, question.Locale) ?? "";

        (Topic? Topic, (int Likeness, bool IsWhole) Match) FindTopic()
        {
            List<string> none = [];
            return references.InventoryStacks.Values.Select(item => new Topic(item.Name, item.Description, none, item))
                .Concat(references.CodexBook.CodexPets.Select(static pet => new Topic(pet.Key.GetAvatarView().Name, pet.Key.SkinDescription, pet.Value.View.Habitats)))
                .Concat(references.GlobalMapLocations.Values.Select(place => new Topic(place.Name, place.Description, none)))
                .Concat(references.Buildings.Values.Select(building => new Topic(building.View.Name, building.View.Description, none, IsBuiltAtHome: building is not ClanBuildingDescription)))
                .Concat(references.AvatarsView.Values.Select(person => new Topic(person.Name, person.PortraitDescription, none)))
                .Concat(references.ResourceViewDescriptions.Values.Select(money => new Topic(money.Name, money.Description, none, IsMoney: true)))
                .Select(found => found with { Name = Find(found.Name), Text = Find(found.Text) })
                .Where(static found => found is { Name.Length: > 0, Text.Length: > 0 })
                .Select(found => (found, Compare(found.Name, words) is { IsWhole: true } whole ? whole : Compare(found.Name, telling)))
                .OrderBy(static found => WordsOf(found.found.Name).Length)
                .MaxBy(found => (IsNamed(found.found.Name, telling), found.Item2.Likeness));
        }

        string Describe(Topic about)
        {
            var sources = about.Item is { } item ? DescribeSources(item) : "";
            List<string> parts = [isWanted && sources.Length > 0 ? "" : about.Text, DescribeHabitats(about), sources, isWanted && about.IsBuiltAtHome ? DescribeBuilding(about.Name) : ""];
            return string.Join(" ", parts.Where(static part => part.Length > 0).Select(static part => char.IsPunctuation(part[^1]) ? part : part + "."));
        }

        string DescribeHabitats(Topic about) =>
            about.Habitats.Count == 0 ? "" : $"{Find(HabitatsTerm)}: {string.Join(", ", about.Habitats.Select(Find))}.";

        // The site that comes first may have a name of its own.
        string DescribeBuilding(string name)
        {
            var page = references.Buildings.Values.Where(building => Find(building.View.Name) == name)
                .SelectMany(static building => building.UpgradeList)
                .Select(building => references.Recipes.GetValueOrDefault(building.Id))
                .Where(static recipe => recipe is { ShowInTechnology: true })
                .Select(static recipe => recipe!.RequiredMinBpLevel).DefaultIfEmpty().Min();
            return page > 1 ? $"{Find(BuildTerm)} {Find(BuildPageTerm).SafeFormat(page)}" : Find(BuildTerm);
        }

        string DescribeSources(InventoryStackDescription item)
        {
            var parts = new List<string>();
            if (item.SourceLocations.Select(id => references.GlobalMapLocations[id].Name).Concat(item.SourceLocationNames).Select(Find).ToList() is [_, ..] places)
                parts.Add(Find(FoundInTerm).SafeFormat(string.Join(", ", places)));
            if (item is { ProducedAtWorkbenchBuilding: { } bench, HideSourceWbInTooltip: false })
                parts.Add(Find(MadeAtTerm).SafeFormat(Find(bench.View.Name).SafeFormat("").Trim()));
            if (references.Recipes.Values.FirstOrDefault(recipe => recipe.ResultId == item.Id && recipe.ShowInTechnology) is { Ingredients.Count: > 0 } recipe)
            {
                parts.Add(Find(RecipeTerm).SafeFormat(
                    string.Join(", ", recipe.Ingredients.Select(part => $"{part.Value} × {Find(references.InventoryStacks[part.Key].Name)}"))));
            }

            return string.Join(" ", parts);
        }
    }

    /// <summary>
    /// All of it, and a word of it letter by letter: a question for Odo, "my brother", isn't one for broth, but one for "softwood planks" is one
    /// for the softwood plank.
    /// </summary>
    private static bool IsNamed(string name, string[] words) => Compare(name, words).IsWhole && WordsOf(name).Any(words.Contains);

    private static bool IsTopic(string word) => word.Length >= ShortestTopic;

    /// <summary>In small letters, and without the marks that Arabic texts have and few people type.</summary>
    public static string[] WordsOf(string text) =>
        string.Concat(text.ToLowerInvariant().Where(static letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            .Split(Separators, StringSplitOptions.RemoveEmptyEntries);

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

    /// <param name="Name">A term at first, then its text.</param>
    /// <param name="Habitats">Terms, of a murvel's.</param>
    private sealed record Topic(
        string Name, string Text, IReadOnlyList<string> Habitats, InventoryStackDescription? Item = null, bool IsBuiltAtHome = false,
        bool IsMoney = false);
}
