/*
 * Keeps count of the player's tokens in the shared data object, keyed by token id, and answers
 * what can be paid for with them. GetAmount is the base of the other checks: CanWithdraw compares
 * against it, and both Withdraw and IsEnoughCurrencyForLevel go through CanWithdraw. Costs,
 * recycling yields and shop packs come from the mastering system description, while gold and
 * ability levels are read from the world at the moment of the call.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>The player's mastery tokens.</summary>
public sealed class MasteryTokensModel(MasteryTokensData data, World world)
{
    private readonly MasteringSystemDescription _systemDescription = world.References.MasteringSystem;

    public int GetAmount(MasteryTokenDescription token) => data.Tokens.GetValueOrDefault(token.Id)?.Amount ?? 0;

    /// <summary>
    /// A token spent down to 0 keeps its entry, so it is still listed, with amount 0; one without
    /// an entry is left out.
    /// </summary>
    public Dictionary<MasteryTokenDescription, int> GetTokens() =>
        world.References.MasteryTokens.Values.Where(token => data.Tokens.ContainsKey(token.Id)).ToDictionary(token => token, GetAmount);

    public void Add(MasteryTokenDescription token, int amount)
    {
        if (amount <= 0)
            return;
        // Stored before the event is sent, so a listener that calls GetAmount sees the new total:
        // 3 held plus 2 added reads as 5. A token without an entry starts from 0.
        data.Tokens[token.Id] = new MasteryTokenData { Amount = GetAmount(token) + amount };
        world.WorldEventBus.SendMasteryTokenAdded(token, amount);
    }

    /// <summary>
    /// An amount of 0 is refused as well, so Withdraw changes nothing for it.
    /// </summary>
    public bool CanWithdraw(MasteryTokenDescription token, int amount) => amount > 0 && GetAmount(token) >= amount;

    /// <summary>All or nothing.</summary>
    public void Withdraw(MasteryTokenDescription token, int amount)
    {
        if (CanWithdraw(token, amount))
            data.Tokens[token.Id].Amount -= amount;
    }

    /// <summary>Whether tokens and gold pay for all levels after the first up to the second.</summary>
    public bool IsEnoughCurrencyForLevel(MasteryAbilityDescription ability, int levelFrom, int levelTo)
    {
        var cost = new MasteryAbilityLevelUpCost();
        // Going from level 2 to 4 sums the costs of levels 3 and 4. If levelTo is not above
        // levelFrom, the cost stays empty and the answer is true.
        for (int level = levelFrom + 1; level <= levelTo; level++)
            _systemDescription.AddCost(cost, ability, level);
        return (cost.GoldCost == 0 || world.ServerWallets.GoldAmount >= cost.GoldCost)
            && cost.Tokens.All(price => CanWithdraw(price.Key, price.Value));
    }

    /// <summary>Fills the map with what recycling the pet would give.</summary>
    public void PopulateRecycleMasteryTokens(CharacterModel character, Dictionary<MasteryTokenDescription, int> tokens)
    {
        // Cleared before the rank is looked up, so a reused map doesn't keep the previous pet's
        // tokens when this one has no rank data.
        tokens.Clear();
        if (character.AvatarDescription.Ranks?.GetRank(character.Rank) is not { } rank)
            return;

        _systemDescription.AddTokens(
            tokens,
            character.AvatarDescription.Element,
            rank.CommonMasteryTokenAmount,
            rank.RareMasteryTokenAmount,
            rank.EpicMasteryTokenAmount,
            rank.MythicMasteryTokenAmount);
    }

    /// <summary>The smallest pack that pays for the ability's next level.</summary>
    public MasteryTokenPackDescription? GetTokenPack(MasteryAbilityDescription ability)
    {
        var abilities = world.Player.MasteryAbilities;
        // Without a description for the next level there is nothing to sell, as at the top level.
        if (_systemDescription.GetAbilityLevel(abilities.GetAbilityLevel(ability) + 1) is not { } next)
            return null;

        int total = _systemDescription.ElementAbilities[_systemDescription.AbilityElements[ability]].Sum(abilities.GetAbilityLevel);
        // Find returns the first match, so the smallest pack is found only if TokenPacks is
        // ordered from small to large. With a total of 12, a pack limited to 10 is skipped; a pack
        // without a limit is compared with the total itself and passes.
        return _systemDescription.TokenPacks.Find(pack => pack.IsEnoughCurrency(next) && (pack.TotalAbilitiesLevelMax ?? total) >= total);
    }
}
