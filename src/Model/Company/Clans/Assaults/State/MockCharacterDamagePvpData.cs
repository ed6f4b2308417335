/*
 * Carries one attacker's damage and whether he was killed between JSON and the network type, with
 * both JSON directions using the same two keys.
 */
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>What an attacker went through.</summary>
public sealed class MockCharacterDamagePvpData
{
    public MockCharacterDamagePvpData()
    {
    }

    public MockCharacterDamagePvpData(RawNode json) => (Damage, IsKilled) = (json.GetInt("damage"), json.GetBool("is_killed"));

    public int Damage { get; set; }

    public bool IsKilled { get; set; }

    public RawNode ToJson() => new() { ["damage"] = Damage, ["is_killed"] = IsKilled };

    public CharacterDamagePvpData ToData() => new() { Damage = Damage, IsKilled = IsKilled };
}
