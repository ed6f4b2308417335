/*
 * Puts the player into a clan as a plain member, with one open request for resources, one assault
 * under way and twelve finished ones. Fill writes straight into the sample's player, and Clan
 * makes up the opposing clan for each assault.
 */
using Murvel.Shared.Data;

namespace Murvel.Samples;

/// <summary>A clan with its base, and its assaults on others.</summary>
internal static class ClanSample
{
    public static void Fill(Sample sample)
    {
        var player = sample.Player;
        // Must be set before the stash request below, which copies it as its ClanId.
        player.ClanData.ClanUid = sample.NextGuid();
        player.ClanData.ClanState = (int)PlayerClanState.InClan;
        player.ClanData.Role = (int)ClanRole.Member;
        player.BuildingPassiveBonuses.ExpMod = 0.15f;
        // One above the index of the request added next, 40.
        player.RequestStashSystem.Index = 41;
        player.RequestStashSystem.RequestStashes.Add(new ModuleCollectionStashRequestData
        {
            Index = 40,
            ClanId = player.ClanData.ClanUid,
            BuildingServerInstanceId = "7",
            SlotId = "module_1",
            Resources = { ["mur_resourse_secondary_plank_2"] = 20 },
        });

        // Began 900 seconds, or 15 minutes, before the sample's present.
        var assault = new AssaultData { Id = sample.NextGuid(), AssaultStartTs = Sample.Now - 900, ClanInfo = Clan(sample) };
        player.ClanPvPData.ActiveAssaults[assault.Id] = assault;
        // Each new id is both the key in the map and the record's own Id.
        player.ClanPvPData.FinishedAssaults = Sample.Map(
            Sample.List(12, _ => sample.NextGuid()),
            id => new AssaultRecordData
            {
                Id = id,
                AssaultEndTs = sample.Past(30),
                ClanInfo = Clan(sample),
                CharacterDamage = { [sample.NextGuid()] = new CharacterDamageData { Damage = 120, IsKilled = true } },
                StolenResources = { ["mur_resourse_secondary_block_2"] = sample.Between(1, 90) },
            });
    }

    /// <summary>
    /// Draws a new ClanUid per call, so assaults share the clan's name but not its identity.
    /// </summary>
    private static ClanInfoData Clan(Sample sample) => new()
    {
        ClanName = AccountSample.Text("Les Étoiles"),
        WelcomeMessage = AccountSample.Text("Bienvenue!\nPas de \"spam\"."),
        ClanUid = sample.NextGuid(),
        Language = "fr",
        MembersCount = sample.Between(5, 30),
        MaxMembersCount = 30,
    };
}
