using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>Forgets how far the simulation of the player's absence had come; it begins anew.</summary>
public sealed class Migration22_Afk2 : Migration
{
    public override void Run(RawNode data) => data.TryGetPath("player", "afk_simulation").Remove("state");
}
