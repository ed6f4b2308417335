/*
 * Puts a member on a defence slot of the clan's grounds, with the stats and look of their saved
 * character. The catalogue first awaits ReadCharacterAsync, outside the transaction, and then
 * hands its result to Assign inside it. Assign adds who the player is, lets the rules of the
 * grounds decide and stores the outcome.
 */
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using CharacterData = Murvel.Shared.Data.CharacterData;
using Defender = Murvel.Shared.Network.Clans.Building.CharacterData;

namespace Murvel.Server.Company;

/// <summary>Members take their posts, looking and fighting as in their newest save.</summary>
public sealed class DefenderRequests(ProfileStore profiles) : IClanRequests
{
    public void Register(ClanRequestCatalogue catalogue) => catalogue.Add<AssignDefenderRequest, Defender>(ReadCharacterAsync, Assign);

    private static DefenderChanged Assign(ClanWork work, AssignDefenderRequest request, Defender character)
    {
        // Membership is enough; the player need not lead the clan. They can only post themselves,
        // as uid and name come from the connection and not from the request.
        var (clan, _) = work.RequireMember();
        var (index, slotId) = (request.BuildingIndex ?? string.Empty, request.DefenceSlotId ?? string.Empty);
        (character.MemberUid, character.Name) = (work.MemberUid, work.Person.UserName);
        var grounds = ClanGrounds.Open(work, clan);
        // A refusal throws before Store, so the transaction ends with nothing changed.
        ClanRefusal.ThrowUnless(grounds.Rules.AssignDefender(index, slotId, character));
        grounds.Store(answered: index);
        return new DefenderChanged { BuildingIndex = index, DefenceSlotId = slotId, Character = character };
    }

    private async Task<Defender> ReadCharacterAsync(string uid)
    {
        var defender = new Defender();
        CharacterData saved;
        try
        {
            // Reads only the "character" part of the save. If reading or parsing fails, the player
            // can still take the post, with a blank character.
            saved = await profiles.ReadPlayerAsync(uid, static player => JsonToData.Deserealize<CharacterData>(player.TryGetNode("character")), "character");
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            saved = new CharacterData(); // The save is the player's own word, so it may hold anything.
        }

        // Only gender and the two colours are taken from the look; hair, face and beard are -1
        // whatever the save holds.
        var (stats, look) = (saved.Stats, saved.Customization);
        // A stat missing from the save counts as 0. Strength holds its points one level deeper
        // than the others.
        defender.Stats["stamina"] = stats.Stamina?.HardPoints ?? 0;
        defender.Stats["strength"] = stats.Strength.HardPoints?.HardPoints ?? 0;
        defender.Stats["dexterity"] = stats.Dexterity?.HardPoints ?? 0;
        defender.Stats["wisdom"] = stats.Wisdom?.HardPoints ?? 0;
        (defender.Customization.Gender, defender.Customization.SkinColor, defender.Customization.HairColor) = (look.Gender, look.SkinColor, look.HairColor);
        (defender.Customization.Hair, defender.Customization.Face, defender.Customization.Beard) = (-1, -1, -1);
        return defender;
    }
}
