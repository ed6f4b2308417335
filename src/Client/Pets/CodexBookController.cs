using Murvel.Client.Places;

namespace Murvel.Client.Pets;

/// <summary>Brings the codex up to date with the murvels that the player knows, when a location begins.</summary>
public sealed class CodexBookController : IBattlePart
{
    public void Init(BattleController battle) => battle.Player.Codex.Pets.EnsurePetsDiscovered();
}
