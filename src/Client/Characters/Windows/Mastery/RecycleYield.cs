/*
 * Asks the player's token model what each pet would bring and adds the answers up by token; no
 * pets give an empty result.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

public static class RecycleYield
{
    /// <summary>The tokens that recycling all these pets would bring.</summary>
    public static Dictionary<MasteryTokenDescription, int> GetRecycleYield(this Player player, IEnumerable<PetModel> pets)
    {
        // Two pets that bring 3 and 2 of the same token make 5 in the total. The second dictionary
        // is reused for each pet, so the sum relies on its being refilled, not added to.
        Dictionary<MasteryTokenDescription, int> total = [], ofOne = [];
        foreach (var pet in pets)
        {
            player.MasteryTokens.PopulateRecycleMasteryTokens(pet.CharacterModel, ofOne);
            foreach (var (token, amount) in ofOne)
                total[token] = total.GetValueOrDefault(token) + amount;
        }
        return total;
    }
}
