/*
 * Drops the saved "behaviour" from the character_data of each owned pet and leaves the rest of the
 * pet alone.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The design alone says how pets behave.</summary>
public sealed class Migration62_PetBehaviours : Migration
{
    public override void Run(RawNode data)
    {
        var ownedPets = data.TryGetPath("player", "pets", "owned_pets");
        foreach (string key in ownedPets.Keys)
            ownedPets.TryGetPath(key, "character_data").Remove("behaviour");
    }
}
