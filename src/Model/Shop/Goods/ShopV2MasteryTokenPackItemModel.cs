/*
 * Gives the player a bundle of mastery tokens tied to one mastery ability. Generate makes the
 * data, ValidateAndBuild checks the entries, and Apply adds the tokens that GetMasteryTokens
 * resolves.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Shop;

/// <summary>The tokens for the next level of a mastery ability.</summary>
public sealed class ShopV2MasteryTokenPackItemModel(ShopV2MasteryTokenPackItemData data, World world) : ShopV2ItemModel(data, world)
{
    /// <summary>
    /// The null id is replaced because a dictionary throws on a null key. An id that isn't found
    /// gives null.
    /// </summary>
    public MasteryAbilityDescription? MasteryAbility => World.References.MasteryAbilities.GetValueOrDefault(data.MasteryAbilityId ?? "");

    public static ShopV2MasteryTokenPackItemModel? ValidateAndBuild(ShopV2MasteryTokenPackItemData data, World world)
    {
        // A pack without a token list passes, as there is nothing to check.
        foreach (var (id, amount) in data.Tokens ?? [])
        {
            // One bad entry rejects the whole pack: with amounts 3 and 0, the first reaches
            // continue, while the second is logged and falls through to return null.
            if (!world.References.MasteryTokens.ContainsKey(id))
                GameLog.Error($"ShopV2MasteryTokenPackItemModel: MasteryTokenId not found in References.MasteryTokens: [{(id, amount)}]");
            else if (amount < 1)
                GameLog.Error($"ShopV2MasteryTokenPackItemModel: Invalid amount for MasteryTokenId '{id}': {amount}");
            else
                continue;
            return null;
        }
        return new(data, world);
    }

    public static List<ShopV2ItemData> Generate(string abilityId, Dictionary<string, int> masteryTokens) =>
        [new ShopV2MasteryTokenPackItemData { MasteryAbilityId = abilityId, Tokens = masteryTokens }];

    /// <summary>
    /// Looks the ids up by indexer, relying on ValidateAndBuild having checked them.
    /// </summary>
    public Dictionary<MasteryTokenDescription, int> GetMasteryTokens() =>
        data.Tokens?.ToDictionary(token => World.References.MasteryTokens[token.Key], token => token.Value) ?? [];

    public override void Apply(ShopV2PackDescription? pack)
    {
        foreach (var (token, amount) in GetMasteryTokens())
            World.Player.MasteryTokens.Add(token, amount);
    }
}
