/*
 * Builds lookups from the reference tables, so that an element, a rarity or a level leads straight
 * to its tokens, abilities or prices. The constructor fills them all but TokenPacks, which stays
 * empty until CacheDependencies is called. AddCost joins them: the level gives the amounts, the
 * ability gives the element, and AddTokens finds that element's token for each rarity.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>Indexes the mastery abilities, their levels and the tokens by element.</summary>
public sealed class MasteringSystemDescription
{
    private const string Common = "common";
    private const string Rare = "rare";
    private const string Epic = "epic";
    private const string Mythic = "mythic";

    private readonly Dictionary<int, MasteryAbilityLevelDescription> _abilityLevels;

    public MasteringSystemDescription(References references)
    {
        var tokens = references.MasteryTokens.Values;
        // Looks at all tokens together, not at each element. An element may therefore still lack a
        // rarity, for which GetToken returns null.
        if (Rarities.Except(tokens.Select(token => token.Rarity)).FirstOrDefault() is { } missing)
            throw new ApplicationException($"References: no mastery token is {missing}");

        // Level numbers must be unique, and the table must not be empty, or construction throws
        // here or at the next line.
        _abilityLevels = references.MasteryAbilityLevels.Values.ToDictionary(level => level.Level);
        MaxAbilityLevel = _abilityLevels[_abilityLevels.Keys.Max()];
        ElementTokens = tokens.GroupBy(token => token.Element).ToDictionary(group => group.Key, group => group.ToList());
        // Elements are added in sorted order because ElementAbilities keeps the order of
        // insertion.
        foreach (var element in references.Elements.Values.OrderBy(element => element.View.MasteryTreeSortingOrder))
        {
            // An element without abilities gets no key, so look it up with care.
            if (element.MasteryAbilities.Count > 0)
                ElementAbilities[element] = [.. element.MasteryAbilities.OrderBy(ability => ability.MasteryTreeSortingOrder)];
            foreach (var ability in element.MasteryAbilities)
                AbilityElements[ability] = element;
        }
    }

    public static IReadOnlyList<string> Rarities { get; } = [Common, Rare, Epic, Mythic];

    /// <summary>By which windows sort tokens.</summary>
    public Dictionary<string, int> RarityOrder { get; } = new() { [Common] = 0, [Rare] = 2, [Epic] = 3, [Mythic] = 4 };

    public MasteryAbilityLevelDescription MaxAbilityLevel { get; }

    /// <summary>Both in the order of the mastery tree.</summary>
    public OrderedDictionary<ElementDescription, List<MasteryAbilityDescription>> ElementAbilities { get; } = [];

    public Dictionary<ElementDescription, List<MasteryTokenDescription>> ElementTokens { get; }
    public Dictionary<MasteryAbilityDescription, ElementDescription> AbilityElements { get; } = [];

    /// <summary>The smallest first.</summary>
    public List<MasteryTokenPackDescription> TokenPacks { get; private set; } = [];

    public MasteryTokenDescription? GetCommonToken(ElementDescription? element) => GetToken(element, Common);

    public MasteryTokenDescription? GetRareToken(ElementDescription? element) => GetToken(element, Rare);

    public MasteryTokenDescription? GetEpicToken(ElementDescription? element) => GetToken(element, Epic);

    public MasteryTokenDescription? GetMythicToken(ElementDescription? element) => GetToken(element, Mythic);

    public MasteryAbilityLevelDescription? GetAbilityLevel(int level) => _abilityLevels.GetValueOrDefault(level);

    /// <summary>Adds the amounts above 0 of those rarities that the element has tokens of.</summary>
    public void AddTokens(
        Dictionary<MasteryTokenDescription, int> tokens, ElementDescription? element, int common, int rare, int epic, int mythic)
    {
        // Pairs by position, so the amounts must stand in the order of Rarities. Amounts of 5, 0,
        // 2, 0 add 5 common and 2 epic tokens.
        foreach (var (rarity, amount) in Rarities.Zip([common, rare, epic, mythic]))
        {
            if (amount > 0 && GetToken(element, rarity) is { } token)
                tokens[token] = tokens.GetValueOrDefault(token) + amount;
        }
    }

    /// <summary>Adds what one level of an ability costs.</summary>
    public void AddCost(MasteryAbilityLevelUpCost cost, MasteryAbilityDescription ability, int level)
    {
        // A level beyond the table adds nothing, which is what leaves the cost empty for an
        // ability at the highest level.
        if (GetAbilityLevel(level) is not { } next)
            return;

        // Adds to what the cost already holds, so a caller can total several levels; a negative
        // price counts as 0.
        cost.GoldCost += Math.Max(0, next.GoldCost);
        // The ability must belong to an element, as the indexer throws for an unknown key.
        AddTokens(
            cost.Tokens, AbilityElements[ability], next.CommonTokensCost, next.RareTokensCost, next.EpicTokensCost, next.MythicTokensCost);
    }

    /// <summary>
    /// The tuple compares from left to right: 5 common and 0 rare comes before 5 common and 1 rare,
    /// and gold decides only when all tokens are equal. A pack without gold counts as -1 and so
    /// precedes one with 0. Among equals the higher level limit comes first and a pack without one
    /// last.
    /// </summary>
    public void CacheDependencies(References references) => TokenPacks =
    [
        .. references.MasteryTokenPacks.Values
            .OrderBy(pack => (pack.TokenCommon, pack.TokenRare, pack.TokenEpic, pack.TokenMythic, pack.GoldAmount ?? -1))
            .ThenByDescending(pack => pack.TotalAbilitiesLevelMax ?? -1),
    ];

    /// <summary>
    /// If an element has several tokens of one rarity, the first in the table's order is taken.
    /// </summary>
    private MasteryTokenDescription? GetToken(ElementDescription? element, string rarity) =>
        element is null ? null : ElementTokens.GetValueOrDefault(element)?.Find(token => token.Rarity == rarity);
}
