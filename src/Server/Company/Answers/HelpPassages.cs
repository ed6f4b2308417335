using System.Collections.Concurrent;
using System.Net;
using System.Text.RegularExpressions;
using Murvel.Shared.Authoring;

namespace Murvel.Server.Company;

/// <summary>Finds what the help centre's articles say about a question.</summary>
/// <param name="folder">With a folder of articles for each language.</param>
public sealed partial class HelpPassages(string? folder)
{
    /// <summary>Letters. Endings differ, and shorter words say little.</summary>
    private const int StemLength = 5;
    private const int ShortestWord = 4;

    /// <summary>Of a word that no article's question has.</summary>
    private const double UnknownWeight = 2;

    private readonly ConcurrentDictionary<string, List<Passage>> _languages = new();

    [GeneratedRegex("</(?:p|li|tr|h\\d)>")]
    private static partial Regex End { get; }

    /// <summary>Between a table's cells.</summary>
    [GeneratedRegex("</t[dh]>\\s*(?=<t[dh])")]
    private static partial Regex Cell { get; }

    /// <summary>The question that a paragraph answers.</summary>
    [GeneratedRegex(@"<b>[^<]*[?؟]</b>")]
    private static partial Regex Asked { get; }

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag { get; }

    /// <param name="words">Of the question, in small letters, without those that every question has.</param>
    /// <returns>
    /// The paragraph that has most of the question's rare words in it or in its article's title; none if that is less than half of its words.
    /// It is sure with all of them.
    /// </returns>
    public Answer? Find(string language, IEnumerable<string> words)
    {
        var passages = _languages.GetOrAdd(language, Read);
        if (passages.Count == 0)
            return null;
        var wanted = words.Where(static word => word.Length >= ShortestWord).Select(StemOf).Distinct()
            .Select(stem => (Stem: stem, Weight: Math.Log((passages.Count + 1.0) / passages.Count(passage => passage.Stems.Contains(stem))))).ToList();
        var (text, found) = passages
            .Select(passage => (passage.Text, Found: wanted.FindAll(each => passage.Stems.Contains(each.Stem))))
            .MaxBy(static passage => passage.Found.Sum(static each => each.Weight));
        return found is [_, ..] && found.Count * 2 >= wanted.Count ? new Answer(text, found.Count == wanted.Count) : null;
    }

    /// <summary>Finds the article's question that means most nearly the same, and what it is answered.</summary>
    /// <param name="asked">What the player's question is about.</param>
    /// <param name="words">All of them decide between equals: where asks for something else than why.</param>
    /// <param name="sense">Of the words in the articles' questions.</param>
    /// <returns>The answer, and the share of what both questions are about that they have in common. Rare words count for more.</returns>
    public (string? Text, double Likeness) FindAsked(string language, HashSet<string> asked, string[] words, WordSense sense)
    {
        var known = _languages.GetOrAdd(language, Read).Where(static passage => passage.Question.Length > 0)
            .Select(passage => (Passage: passage, Senses: sense.Of(passage.Question))).ToList();
        var weights = known.SelectMany(static each => each.Senses).CountBy(static word => word)
            .ToDictionary(static word => word.Key, word => Math.Log((known.Count + 1.0) / word.Value));
        return known.Select(each => ((string?)each.Passage.Text, Likeness: Compare(each.Senses, each.Passage.Question), Passage: each.Passage.Question))
            .OrderByDescending(static each => each.Likeness).ThenByDescending(each => (double)each.Passage.Intersect(words).Count() / each.Passage.Union(words).Count())
            .Select(static each => (each.Item1, each.Likeness)).FirstOrDefault();

        // "Who are you?" has nothing but small words, which then have to be the same.
        double Compare(HashSet<string> senses, string[] question) =>
            senses.Overlaps(asked) ? senses.Intersect(asked).Sum(WeightOf) / senses.Union(asked).Sum(WeightOf)
            : senses.Count + asked.Count == 0 && question.SequenceEqual(words) ? 1 : 0;

        double WeightOf(string word) => weights.GetValueOrDefault(word, UnknownWeight);
    }

    private static string StemOf(string word) => word[..Math.Min(StemLength, word.Length)];

    private List<Passage> Read(string language)
    {
        if (folder is null || Path.Combine(folder, language) is var articles && !Directory.Exists(articles))
            return [];

        return HelpLibrary.Read(articles).Articles.SelectMany(static article =>
        {
            var title = Almanac.WordsOf(article.Title).Select(StemOf).ToList();
            return End.Split(article.Body)
                .Select(static part => (Answer: TextOf(Asked.Replace(part, "")), Question: TextOf(Asked.Match(part).Value), Whole: TextOf(part)))
                .Where(static part => part.Answer.Length > 0)
                .Select(part => new Passage(
                    part.Answer, Almanac.WordsOf(part.Question), [.. Almanac.WordsOf(part.Whole).Select(StemOf), .. title]));
        }).ToList();
    }

    private static string TextOf(string html) => WebUtility.HtmlDecode(Tag.Replace(Cell.Replace(html, ": "), "")).Trim();

    /// <param name="Text">Without the question.</param>
    /// <param name="Question">The words of the question that it answers, if it names one.</param>
    /// <param name="Stems">Of all its words and the article's title.</param>
    private sealed record Passage(string Text, string[] Question, HashSet<string> Stems);
}
