using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Raises the player's health by what the new levels are worth.</summary>
public sealed class Migration18_PlayerHealth : Migration
{
    private const int HealthPerLevel = 10;

    public override void Run(RawNode data)
    {
        var character = data.TryGetPath("player", "character");
        var health = character.TryGetPath("stats", "health");
        health["amount"] = health.GetDouble("amount") + character.GetInt("mob_level") * HealthPerLevel;
    }
}
